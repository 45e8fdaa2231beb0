import type { Answer } from "../json-service";
import type { GitHosting } from "./git-hosting";
import type { Surface } from "./github";
import { type Account, asOwner } from "./rest";

/** What the REST interface tells of the token's owner and their repositories, and makes for them. */
export const createAccountSurface = (hosting: GitHosting): Surface =>
  asOwner(/^\/user(?:\/\w+)?$|^\/orgs\/[^/]+\/repos$/, ({ method, path, query, body }, owner) => {
    const { login, orgs = [] } = owner;
    if (method === "POST" && path.endsWith("/repos")) {
      const [, , org = ""] = path.split("/");
      const isOwn = path === "/user/repos";
      if (!isOwn && !orgs.includes(org)) return { status: 404, json: { message: "Not Found" } };
      return createRepository(hosting, isOwn ? login : org, body);
    }
    if (method !== "GET") return null;
    if (path === "/user") return { json: { login, id: 583231, name: null, type: "User" } };
    if (path === "/user/orgs") return { json: orgs.map((org) => ({ login: org, id: 1 })) };
    if (path === "/user/repos") return { json: pageOf(owner, query) };
    return null;
  });

function createRepository(hosting: GitHosting, owner: string, body: unknown): Answer {
  const { name } = body as { name: string };
  if (hosting.exists(`${owner}/${name}`)) {
    const errors = [{ resource: "Repository", message: "name already exists on this account" }];
    return { status: 422, json: { message: "Repository creation failed.", errors } };
  }
  hosting.create(`${owner}/${name}`);
  return { status: 201, json: describe(owner, name) };
}

function pageOf({ login, repos }: Account, query: URLSearchParams) {
  const page = Number(query.get("page"));
  const size = Number(query.get("per_page"));
  return repos.slice((page - 1) * size, page * size).map((repository) => {
    const [name = "", owner = login] = repository.split("/").reverse();
    return describe(owner, name);
  });
}

const describe = (login: string, name: string) => ({
  id: 1296269,
  name,
  full_name: `${login}/${name}`,
  owner: { login },
  private: true,
  default_branch: "main",
});

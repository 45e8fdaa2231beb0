import type { Surface } from "./github";

/** What the REST interface tells of the token's owner. */
export const account: Surface = ({ method, path, query, headers }, github) => {
  if (method !== "GET" || !path.startsWith("/user")) return null;
  if (headers["x-github-api-version"] !== "2022-11-28") {
    return { status: 400, json: { message: "No version" } };
  }
  const token = headers.authorization?.replace(/^Bearer /, "") ?? "";
  const owner = github.accounts.find(({ tokens }) => tokens.includes(token));
  if (!owner) return { status: 401, json: { message: "Bad credentials", status: "401" } };

  const { login } = owner;
  if (path === "/user") return { json: { login, id: 583231, name: null, type: "User" } };
  if (path !== "/user/repos") return null;
  const page = Number(query.get("page"));
  const size = Number(query.get("per_page"));
  const repos = owner.repos.slice((page - 1) * size, page * size).map((name) => ({
    id: 1296269,
    name,
    full_name: `${login}/${name}`,
    owner: { login },
    private: true,
    default_branch: "main",
  }));
  return { json: repos };
};

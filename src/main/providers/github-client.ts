import { z } from "zod";
import type { GithubRepoEntry } from "../../../shared/contract/accounts";
import type { HttpClient } from "./http-client";

const VERSION = { "x-github-api-version": "2022-11-28" };
const REPOS_A_PAGE = 100;
const MOST_REPO_PAGES = 5;

const accountSchema = z.object({ id: z.int(), login: z.string(), name: z.string().nullish() });
export type GithubAccount = z.infer<typeof accountSchema>;

const repoSchema = z
  .object({
    owner: z.object({ login: z.string() }),
    name: z.string(),
    full_name: z.string(),
    private: z.boolean(),
    default_branch: z.string(),
  })
  .transform(
    (repo): GithubRepoEntry => ({
      owner: repo.owner.login,
      name: repo.name,
      fullName: repo.full_name,
      isPrivate: repo.private,
      defaultBranch: repo.default_branch,
    }),
  );

type Needs = {
  http: HttpClient;
  /** Where GitHub's REST interface answers. */
  api: string;
  /** Asked before every operation. */
  getToken: () => Promise<string>;
};
export type GithubClient = ReturnType<typeof createGithubClient>;

export function createGithubClient({ http, api, getToken }: Needs) {
  /** Whose token it is. */
  async function validateToken(): Promise<GithubAccount> {
    const token = await getToken();
    return http.json({ url: `${api}/user`, answer: accountSchema, headers: VERSION, token });
  }

  /** The newest come first; a long list is cut. */
  async function listRepos(): Promise<GithubRepoEntry[]> {
    const token = await getToken();
    const repos: GithubRepoEntry[] = [];
    for (let page = 1; page <= MOST_REPO_PAGES; page++) {
      const url = `${api}/user/repos?per_page=${REPOS_A_PAGE}&page=${page}&sort=updated&affiliation=owner,collaborator,organization_member`;
      const found = await http.json({ url, answer: repoSchema.array(), headers: VERSION, token });
      repos.push(...found);
      if (found.length < REPOS_A_PAGE) break;
    }
    return repos;
  }

  return { validateToken, listRepos };
}

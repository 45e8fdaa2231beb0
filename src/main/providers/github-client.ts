import { z } from "zod";
import type { GithubRepoEntry } from "../../../shared/contract/accounts";
import type { HttpClient, JsonRequest } from "./http-client";
import {
  mergeAnswerSchema,
  type Pull,
  type PullDetail,
  pullDetailSchema,
  pullSchema,
  type Review,
  reviewSchema,
} from "./pull-request";

const VERSION_HEADERS = { "x-github-api-version": "2022-11-28" };
const REPOS_PER_PAGE = 100;
const MAX_REPO_PAGES = 5;
const MADE = { expectStatus: [201] };

const accountSchema = z.object({ id: z.int(), login: z.string(), name: z.string().nullish() });
export type GithubAccount = z.infer<typeof accountSchema>;

const repoSchema = z
  .object({
    owner: z.object({ login: z.string() }),
    name: z.string(),
    full_name: z.string(),
    private: z.boolean(),
    default_branch: z.string().default("main"),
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
  /** Asked before every request. */
  getToken: () => Promise<string>;
};
type More = Pick<JsonRequest<z.ZodType>, "method" | "body" | "expectStatus">;
type NewRepo = { name: string; org: string | null; private: boolean };
type NewPull = { head: string; base: string; title: string; body: string };

export type GithubClient = ReturnType<typeof createGithubClient>;

export function createGithubClient({ http, api, getToken }: Needs) {
  async function ask<Answer extends z.ZodType>(path: string, answer: Answer, more: More = {}) {
    const token = await getToken();
    return http.json({ url: `${api}${path}`, answer, headers: VERSION_HEADERS, token, ...more });
  }

  /** Whose token it is. */
  function validateToken(): Promise<GithubAccount> {
    return ask("/user", accountSchema);
  }

  /** The newest come first; a long list is cut. */
  async function listRepos(): Promise<GithubRepoEntry[]> {
    const repos: GithubRepoEntry[] = [];
    for (let page = 1; page <= MAX_REPO_PAGES; page++) {
      const query = `per_page=${REPOS_PER_PAGE}&page=${page}&sort=updated&affiliation=owner,collaborator,organization_member`;
      const found = await ask(`/user/repos?${query}`, repoSchema.array());
      repos.push(...found);
      if (found.length < REPOS_PER_PAGE) break;
    }
    return repos;
  }

  /** An empty one, of the owner's or of an organisation's. */
  function createRepo({ name, org, private: isPrivate }: NewRepo): Promise<GithubRepoEntry> {
    const path = org === null ? "/user/repos" : `/orgs/${encodeURIComponent(org)}/repos`;
    const body = { name, private: isPrivate, auto_init: false };
    return ask(path, repoSchema, { method: "POST", body, ...MADE });
  }

  async function listOrgs(): Promise<string[]> {
    const orgs = await ask("/user/orgs", z.object({ login: z.string() }).array());
    return orgs.map(({ login }) => login);
  }

  const pullsOf = (owner: string, name: string) => `/repos/${owner}/${name}/pulls`;

  /** Those that changed last come first; the others are left out. */
  function listPulls(owner: string, name: string): Promise<Pull[]> {
    const query = "state=all&per_page=50&sort=updated&direction=desc";
    return ask(`${pullsOf(owner, name)}?${query}`, pullSchema.array());
  }

  function getPull(owner: string, name: string, number: number): Promise<PullDetail> {
    return ask(`${pullsOf(owner, name)}/${number}`, pullDetailSchema);
  }

  function listReviews(owner: string, name: string, number: number): Promise<Review[]> {
    return ask(`${pullsOf(owner, name)}/${number}/reviews?per_page=100`, reviewSchema.array());
  }

  function createPull(owner: string, name: string, pull: NewPull): Promise<Pull> {
    return ask(pullsOf(owner, name), pullSchema, { method: "POST", body: pull, ...MADE });
  }

  /** That GitHub does not merge, or has other versions by now than `headSha`, is an answer too. */
  function mergePull(owner: string, name: string, number: number, headSha: string) {
    return ask(`${pullsOf(owner, name)}/${number}/merge`, mergeAnswerSchema, {
      method: "PUT",
      body: headSha === "" ? {} : { sha: headSha },
      expectStatus: [200, 405, 409],
    });
  }

  return {
    validateToken,
    listRepos,
    createRepo,
    listOrgs,
    listPulls,
    getPull,
    listReviews,
    createPull,
    mergePull,
  };
}

/*
 * Keeps the repos whose name or owner contains the query; a blank one keeps all.
 */
import type { GithubRepoEntry } from "../../../shared/contract/accounts";

export function filterRepos(repos: readonly GithubRepoEntry[], query: string): GithubRepoEntry[] {
  const wanted = query.trim().toLowerCase();
  return repos.filter(({ name, owner }) =>
    [name, owner].some((text) => text.toLowerCase().includes(wanted)),
  );
}

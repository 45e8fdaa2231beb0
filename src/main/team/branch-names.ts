import { t, tp } from "../../../shared/texts/lookup";
import { ifAny } from "../history/git-failures";
import { valuesOf } from "../history/git-settings";
import type { Repository } from "../history/repository";
import { TeamError } from "./team-error";

/** The branch as it is on this computer. */
export const here = (branch: string) => `refs/heads/${branch}`;
/** The branch as it was on GitHub when Korvel last looked. */
export const onGithub = (branch: string) => `refs/remotes/origin/${branch}`;

/** Git would take such a name for an option. */
export function refuseOptionLike(name: string): void {
  if (name === "" || name.startsWith("-")) throw badName(name);
}

/** For a name that a branch is to have. */
export async function requireBranchName(repo: Repository, name: string): Promise<void> {
  refuseOptionLike(name);
  const understood = await repo.git(["check-ref-format", "--branch", name]).catch(() => null);
  // Git understands "@{-1}" too, as the branch before this one.
  if (understood !== name) throw badName(name);
}

/** The newest version of a branch; null when there is no such branch. */
export function versionOf(repo: Repository, ref: string): Promise<string | null> {
  return ifAny(repo.git(["rev-parse", "--verify", "--quiet", `${ref}^{commit}`]));
}

export async function refExists(repo: Repository, ref: string): Promise<boolean> {
  return (await versionOf(repo, ref)) !== null;
}

/** What git calls a branch on this computer, and on GitHub when Korvel last looked; null where it is not. */
export async function findBranch(
  repo: Repository,
  name: string,
): Promise<{ local: string | null; remote: string | null }> {
  const ask = ["for-each-ref", "--ignore-case", "--format=%(refname)", here(name), onGithub(name)];
  const found = (await repo.git(ask)).split("\n");
  // A disk that takes "Menu" for "menu" has room for one of them.
  const isOneName = valuesOf(await repo.settings(), "core.ignorecase").at(-1) === "true";
  const find = (ref: string) => {
    const other = found.find((one) => isOneName && one.toLowerCase() === ref.toLowerCase());
    return found.includes(ref) ? ref : (other ?? null);
  };
  return { local: find(here(name)), remote: find(onGithub(name)) };
}

export function noBranchHere(name: string): TeamError {
  return new TeamError("failed", tp("main.team.noBranchHere", { name }));
}

export async function requireBranchOnGithub(repo: Repository, name: string): Promise<void> {
  refuseOptionLike(name);
  if (await refExists(repo, onGithub(name))) return;
  throw new TeamError("failed", t("main.team.noBranchOnGithub", { name }));
}

function badName(name: string): TeamError {
  return new TeamError("failed", t("main.team.badBranchName", { name }));
}

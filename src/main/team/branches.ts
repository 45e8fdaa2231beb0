import { join } from "node:path";
import { readRegularTextFile } from "../fs/read-regular-text-file";
import { branchIn } from "../history/reference-name";
import type { Repository } from "../history/repository";
import {
  findBranch,
  here,
  noBranchHere,
  onGithub,
  refExists,
  refuseOptionLike,
  versionOf,
} from "./branch-names";

export type Counts = {
  /** Versions of the branch that GitHub's copy of it lacks. */
  ahead: number;
  /** Versions of GitHub's copy that the branch lacks. */
  behind: number;
  /** Versions of the shared branch on GitHub that the branch lacks. */
  mainAhead: number;
  /** Whether GitHub has a copy of the branch. */
  upstream: boolean;
};

/** A branch as a menu shows it. The author and the time are of its newest version, wherever that is. */
export type Branch = {
  name: string;
  local: boolean;
  remote: boolean;
  lastAuthor: string;
  lastWhen: string;
  /** Versions that are not on GitHub yet. */
  ahead: number;
};

/** Git lists it only while the branch is there that it stands for. */
export const SHARED = "refs/remotes/origin/HEAD";
const FORMAT = "--format=%(refname)%00%(authorname)%00%(committerdate:iso-strict)%00%(objectname)";
const REF = /^refs\/(heads|remotes\/origin)\/(.+)$/;

/** The branch that the team shares; "main" where GitHub has named none. */
export async function defaultBranch(repo: Repository): Promise<string> {
  const nameIn = (ref: string | null) => /^refs\/remotes\/origin\/(.+)$/.exec(ref ?? "")?.[1];
  const ask = () => repo.git(["symbolic-ref", "--quiet", SHARED]).catch(() => "");
  // Where git does not keep it in a table, it has a file of its own. A stranger can have written any there.
  const file = await readRegularTextFile(join(repo.commonDir, SHARED)).catch(() => null);
  return nameIn(branchIn(file ?? "")) ?? nameIn(await ask()) ?? "main";
}

/** Whether GitHub has named the branch that the team shares, and still has it. */
export async function hasSharedBranch(repo: Repository): Promise<boolean> {
  return (await repo.git(["for-each-ref", "--format=%(refname)", SHARED])) !== "";
}

/** Whether a branch, here or on GitHub, holds the version that git stands on. */
export async function isOnSomeBranch(repo: Repository): Promise<boolean> {
  const holding = ["for-each-ref", "--count=1", "--contains=HEAD"];
  return (await repo.git([...holding, "refs/heads", "refs/remotes"])) !== "";
}

/** The versions of a branch that are on this computer only, the newest first. */
export async function localOnly(repo: Repository, branch: string): Promise<string[]> {
  refuseOptionLike(branch);
  const { local, remote } = await findBranch(repo, branch);
  if (!local) throw noBranchHere(branch);
  return notSent(repo, local, remote);
}

async function notSent(repo: Repository, local: string, remote: string | null): Promise<string[]> {
  const sent = remote ? [`^${remote}`] : ["--not", "--remotes=origin"];
  return (await repo.git(["rev-list", local, ...sent])).split("\n").filter(Boolean);
}

/** Whether a branch went on after a version of it was merged. What it took from the shared one is no work. */
export async function wentOnAfter(
  repo: Repository,
  branch: string,
  merged: string,
): Promise<boolean> {
  const known = [merged, onGithub(await defaultBranch(repo))].map((ref) => versionOf(repo, ref));
  const [version, shared] = await Promise.all(known);
  if (!version) return false;
  const others = shared ? [version, shared] : [version];
  const newest = ["rev-list", "--no-merges", "--max-count=1", here(branch), "--not", ...others];
  return (await repo.git(newest)) !== "";
}

/** Whether GitHub's copy of a branch ends with this version. */
export async function endsWith(
  repo: Repository,
  branch: string,
  version: string,
): Promise<boolean> {
  return (await versionOf(repo, onGithub(branch))) === version;
}

export async function counts(repo: Repository, branch: string): Promise<Counts> {
  const format = "--format=%(refname)%00%(objectname)%00%(symref)";
  const names = [here(branch), onGithub(branch), SHARED, onGithub("main")];
  const refs = (await repo.git(["for-each-ref", format, ...names])).split("\n").map((line) => {
    const [name = "", version = "", target = ""] = line.split("\0");
    return { name, version, target };
  });
  const find = (wanted: string) => refs.find(({ name }) => name === wanted);
  const mine = find(here(branch));
  // Git may be on it by another spelling, which it does not list.
  if (!mine && !(await refExists(repo, here(branch)))) throw noBranchHere(branch);
  const sent = find(onGithub(branch));
  const shared = find(SHARED) ?? find(onGithub("main"));
  const isShared = (shared?.target || shared?.name) === onGithub(branch);

  // Most of the time there is nothing to count.
  const countFrom = async ({ name, version }: (typeof refs)[number]) =>
    version === mine?.version ? [] : countSides(repo, here(branch), name);
  const [ahead = 0, behind = 0] = sent
    ? await countFrom(sent)
    : [(await notSent(repo, here(branch), null)).length];
  const [, mainAhead = 0] = shared && !isShared ? await countFrom(shared) : [];
  return { ahead, behind, mainAhead, upstream: sent !== undefined };
}

/** How many versions each of two lines has that the other one lacks. */
async function countSides(repo: Repository, one: string, other: string): Promise<number[]> {
  const counted = await repo.git(["rev-list", "--left-right", "--count", `${one}...${other}`]);
  return counted.split("\t").map(Number);
}

/** Those here and those on GitHub, as it was last asked. The one that changed last comes first. */
export async function listBranches(repo: Repository): Promise<Branch[]> {
  const newestFirst = ["for-each-ref", "--sort=-committerdate", FORMAT];
  const output = await repo.git([...newestFirst, "refs/heads", "refs/remotes/origin"]);
  const refs = output.split("\n").flatMap((line) => {
    const [ref = "", lastAuthor = "", lastWhen = "", version] = line.split("\0");
    const [, place, name] = REF.exec(ref) ?? [];
    if (!name || ref === SHARED) return [];
    return { name, isHere: place === "heads", lastAuthor, lastWhen, version };
  });

  const branches: Branch[] = [];
  for (const name of new Set(refs.map((ref) => ref.name))) {
    const [newest, other] = refs.filter((ref) => ref.name === name);
    if (!newest) continue;
    const { lastAuthor, lastWhen } = newest;
    const local = newest.isHere || other?.isHere === true;
    const remote = !newest.isHere || other?.isHere === false;
    // Counting takes a while where there are many, and most are the same in both places.
    const mayBeAhead = local && newest.version !== other?.version && !name.startsWith("-");
    const ahead = mayBeAhead
      ? (await notSent(repo, here(name), remote ? onGithub(name) : null)).length
      : 0;
    branches.push({ name, local, remote, lastAuthor, lastWhen, ahead });
  }
  return branches;
}

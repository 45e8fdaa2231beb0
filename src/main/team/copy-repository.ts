/*
 * Clones a repository into a hidden folder beside the target, cleans it there, and gives it its
 * real name as the last step. Until that rename nothing stands at the target, so a clone that
 * fails, times out or is aborted leaves no half-filled project.
 */
import { lstat } from "node:fs/promises";
import { basename, dirname, join } from "node:path";
import { t } from "../../../shared/texts/lookup";
import { isFolder } from "../fs/is-folder";
import { isNotThere } from "../fs/is-not-there";
import { removePatiently } from "../fs/remove-patiently";
import { renamePatiently } from "../fs/rename-patiently";
import { type ExecGit, GIT_MAX_BUFFER, GIT_TIMEOUT_MS } from "../history/exec-git";
import type { GitSafety } from "../history/git-safety";
import { KORVEL_DIR } from "../scaffold/korvel-folder";
import type { GithubAddresses } from "./github-address";
import type { GithubConnection } from "./github-connection";
import { TeamError } from "./team-error";

export type CopyNeeds = { execFileImpl: ExecGit; gitSafety: Pick<GitSafety, "forClone"> };
type Needs = CopyNeeds & { addresses: GithubAddresses; connection: GithubConnection };

/** Copies a repository on GitHub into a new folder, which is there once it is whole. */
export async function copyRepository(
  { execFileImpl, gitSafety, addresses, connection }: Needs,
  url: string,
  target: string,
  signal: AbortSignal,
): Promise<void> {
  // Asked before the download to spare a useless wait, and again before the rename, since a folder
  // may have come there meanwhile.
  await refuseExisting(target);
  if (!addresses.isGithubHttps(url)) throw new TeamError("failed", t("main.team.onlyGithub"));

  const parent = dirname(target);
  // For a target ending in apps/shop this is apps/.shop.korvel-copy. The same parent lets a plain
  // rename do, and the fixed name lets a later run find what was left behind.
  const copy = join(parent, `.${basename(target)}.korvel-copy`);
  // Of a Korvel that was killed.
  await removePatiently(copy);
  try {
    const { config, env } = await gitSafety.forClone();
    const { config: more, env: moreEnv } = await connection.connectionTo(url);
    const clone = ["clone", "--quiet", "--no-recurse-submodules", "--origin", "origin"];
    // After "--" git takes the address and the folder for no option. Where both env objects set a
    // variable, the connection's wins.
    await execFileImpl("git", [...config, ...more, ...clone, "--", url, copy], {
      cwd: parent,
      env: { ...env, ...moreEnv },
      timeout: GIT_TIMEOUT_MS,
      maxBuffer: GIT_MAX_BUFFER,
      signal,
    });
    await removeRequests(copy);
    await refuseExisting(target);
    await renamePatiently(copy, target);
  } finally {
    // After a successful rename there is nothing left under this name.
    await removePatiently(copy);
  }
}

/**
 * lstat does not follow links, so a link that leads nowhere counts as existing too. An error other
 * than "not there" is passed on, as it leaves the question open.
 */
async function refuseExisting(path: string): Promise<void> {
  try {
    await lstat(path);
  } catch (cause) {
    if (isNotThere(cause)) return;
    throw cause;
  }
  throw new TeamError("failed", t("main.team.folderExists"));
}

/** Whoever kept them with the app's versions would have Korvel carry them out here. */
async function removeRequests(folder: string): Promise<void> {
  const korvel = join(folder, KORVEL_DIR);
  // As a link it would lead out of the copy.
  if (isFolder(korvel)) await removePatiently(join(korvel, "ask"));
}

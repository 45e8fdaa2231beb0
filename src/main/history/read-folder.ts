import { realpath } from "node:fs/promises";
import { resolve } from "node:path";
import { withCaseChanges } from "./case-changes";
import { toText } from "./file-name";
import { type FileStatus, type FolderStatus, parseFolderStatus } from "./folder-status";
import { EXCLUDED_FROM_EVERY_SAVE, isLeftOut } from "./left-out";
import { withOwnIndex } from "./own-index";
import type { HeldRepository, Repository } from "./repository";

const STATUS_ARGS = [
  "-c",
  "core.ignoreCase=false",
  "status",
  "--porcelain=v2",
  "-z",
  "--branch",
  "--no-ahead-behind",
  "--untracked-files=all",
  "--no-renames",
  "--ignore-submodules=dirty",
];
/** What git says of one that belongs to another account, such as a database's. */
const CLOSED_FOLDER = /^warning: could not open directory '(.+?)\/?': Permission denied$/gm;
/** Korvel's own files, and copies of other people's work, which hold keys for their own tests. */
const NOT_TO_NAME = [".korvel/", "node_modules/", ".venv/", "venv/"];

/** A file that no version holds as it is now. */
export type FileLeftOut = { path: string; isTracked: boolean };

export function readFolder(repo: HeldRepository): Promise<FolderStatus & { state: string }> {
  return withOwnIndex(repo, () => folderStatus(repo));
}

/** How the folder differs from its newest version. Reads by Korvel's own index. */
export async function folderStatus(repo: Repository): Promise<FolderStatus> {
  const env = { GIT_OPTIONAL_LOCKS: "1" };
  let warnings = "";
  const hear = (said: string) => {
    warnings = said;
  };
  const options = { index: repo.ownIndex, env, hear };
  const status = parseFolderStatus(await repo.listing(STATUS_ARGS, options));
  for (const file of status.files) {
    if (!file.isRepository || file.isStaged || file.kept) continue;
    file.isUnstaged = await canBePointedTo(repo, toText(file.path));
  }
  const closed = Array.from(warnings.matchAll(CLOSED_FOLDER), ([, path = ""]) => path);
  const files = await withCaseChanges(repo, status.files);
  return { ...status, files: [...files, ...closed.map(closedFolder)] };
}

/**
 * Not a repository without a version of its own, nor a second place of work with the same versions,
 * which assistants make for themselves.
 */
async function canBePointedTo(repo: Repository, path: string): Promise<boolean> {
  try {
    const ask = ["-C", path, "rev-parse", "--git-common-dir", "HEAD^{commit}"];
    const [commonDir = ""] = (await repo.git(ask)).split("\n");
    return resolve(repo.root, path, commonDir) !== (await realpath(repo.commonDir));
  } catch {
    return false;
  }
}

/** To a version it is like a repository inside that has no version of its own. */
function closedFolder(path: string): FileStatus {
  const isAsItWas = { kept: null, isStaged: false, isUnstaged: false };
  return { path, ...isAsItWas, isThere: true, isRepository: true, isInConflict: false };
}

/** Also those that git is told to ignore. Reads by Korvel's own index. */
export async function whatWasLeftOut(repo: Repository): Promise<FileLeftOut[]> {
  const excluded = NOT_TO_NAME.map((pattern) => `--exclude=${pattern}`);
  const args = ["ls-files", "-z", "-t", "--cached", "--others", ...excluded, "--"];
  const files = await repo.listing([...args, ...EXCLUDED_FROM_EVERY_SAVE], {
    index: repo.ownIndex,
  });
  return files
    .split("\0")
    .map((line) => ({ path: line.slice(2), isTracked: !line.startsWith("? ") }))
    .filter(({ path }) => isLeftOut(path));
}

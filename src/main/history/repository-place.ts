import { lstat, realpath, stat } from "node:fs/promises";
import { basename, dirname, join, resolve } from "node:path";
import { t } from "../../../shared/texts/lookup";
import { hasErrorCode } from "../error-code";
import { ifThere } from "../fs/if-there";
import { readRegularTextFile } from "../fs/read-regular-text-file";
import { refusedFolder } from "./git-failures";
import type { StrangeFileIn } from "./plain-files";
import { isOrdinaryHead } from "./reference-name";

export type RepositoryPlace = {
  /** The folder whose files it keeps. */
  top: string;
  gitDir: string;
  commonDir: string;
  /** It is kept elsewhere, as that of a submodule is. Then its own settings must name the folder. */
  isLent: boolean;
};

/**
 * Where git finds the repository of a folder, which can be a bigger one around it; null where there is
 * none. A stranger may have laid it out, so that git would write into other files of the owner's: one
 * that git itself would not make is refused.
 */
export async function findRepository(
  folder: string,
  strangeFileIn: StrangeFileIn,
): Promise<RepositoryPlace | null> {
  const own = await ifThere(realpath(folder));
  if (own === null) return null;
  const { dev: disk } = await stat(own);
  for (let top = own; ; top = dirname(top)) {
    const place = await placeIn(top, strangeFileIn);
    if (place) {
      // Another user of the computer could have put it above the project, to read what is saved there.
      if (top !== own) await requireOwners(place);
      await requirePlainFiles(place, strangeFileIn);
      return place;
    }
    const above = dirname(top);
    // Git looks no further than the disk.
    if (above === top || (await stat(above)).dev !== disk) return null;
  }
}

async function placeIn(top: string, strangeFileIn: StrangeFileIn): Promise<RepositoryPlace | null> {
  const path = join(top, ".git");
  const found = await ifThere(lstat(path));
  if (!found) {
    if (await isGitDir(top)) throw refusedFolder(t("main.git.laidOutLikeGit", { folder: top }));
    return null;
  }
  if (found.isDirectory()) {
    if (!(await isGitDir(path))) {
      // Git passes it by, but would lay out a new one there.
      await requirePlainFiles({ gitDir: path, commonDir: path }, strangeFileIn);
      return null;
    }
    if (await ifThere(lstat(join(path, "commondir")))) throw strange(".git/commondir");
    return { top, gitDir: path, commonDir: path, isLent: false };
  }
  if (!found.isFile()) throw strange(".git");
  return placeBehind(path);
}

/** A file in the place of the folder leads to where git keeps a worktree's or a submodule's. */
async function placeBehind(path: string): Promise<RepositoryPlace> {
  const top = dirname(path);
  const target = resolve(top, (await textOf(path)).replace(/^gitdir: /, "").trimEnd());
  const gitDir = await realpath(target).catch(() => {
    throw notItsOwn(target);
  });
  const common = await textOf(join(gitDir, "commondir"));
  if (common === "") return { top, gitDir, commonDir: gitDir, isLent: true };

  const commonDir = await ifThere(realpath(resolve(gitDir, common.trimEnd())));
  const named = resolve(gitDir, (await textOf(join(gitDir, "gitdir"))).trimEnd());
  const namedTop = await ifThere(realpath(dirname(named)));
  const isWorktree = commonDir !== null && dirname(gitDir) === join(commonDir, "worktrees");
  if (!isWorktree || namedTop !== top || basename(named) !== ".git") throw notItsOwn(target);
  return { top, gitDir, commonDir, isLent: false };
}

/** What git takes for one. A power failure can have emptied the files. */
async function isGitDir(path: string): Promise<boolean> {
  const parts = ["HEAD", "objects", "refs"].map((name) => ifThere(lstat(join(path, name))));
  return (await Promise.all(parts)).every((part) => part !== null);
}

/** Windows tells it only to git, which then refuses by itself. */
async function requireOwners({ top, gitDir, commonDir }: RepositoryPlace): Promise<void> {
  const owners = await Promise.all(
    [top, join(top, ".git"), gitDir, commonDir].map((path) => lstat(path)),
  );
  if (owners.every(({ uid }) => uid === (process.getuid?.() ?? uid))) return;
  throw refusedFolder(t("main.git.anotherAccount", { folder: top }));
}

async function requirePlainFiles(
  { gitDir, commonDir }: Pick<RepositoryPlace, "gitDir" | "commonDir">,
  strangeFileIn: StrangeFileIn,
): Promise<void> {
  const file = await strangeFileIn(commonDir);
  if (file !== null) throw strange(`.git/${file}`);
  if (!isOrdinaryHead(await textOf(join(gitDir, "HEAD")))) throw strange(".git/HEAD");
}

/** Nothing for a link, which `strangeFileIn` has looked at, and where no file is. */
async function textOf(file: string): Promise<string> {
  try {
    return (await readRegularTextFile(file)) ?? "";
  } catch (cause) {
    if (hasErrorCode(cause, ["ENOTREGULAR"])) return "";
    if (hasErrorCode(cause, ["ETOOBIG"])) throw strange(`.git/${basename(file)}`);
    throw cause;
  }
}

export function notItsOwn(gitDir: string): Error {
  return refusedFolder(t("main.git.anotherHistory", { folder: gitDir }));
}

function strange(file: string): Error {
  return refusedFolder(t("main.git.strangeFile", { file }));
}

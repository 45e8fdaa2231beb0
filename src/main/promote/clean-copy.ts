import { lstat, mkdir, realpath, symlink, unlink } from "node:fs/promises";
import { dirname, isAbsolute, join, relative } from "node:path";
import type { PatternReport } from "../../../shared/contract/pattern";
import { t } from "../../../shared/texts/lookup";
import { guardedFolder } from "../fs/guarded-folder";
import { isNotThere } from "../fs/is-not-there";
import { leadsToFolder } from "../fs/leads-to-folder";
import { removePatiently } from "../fs/remove-patiently";
import { hintError } from "../hint-error";
import { toText } from "../history/file-name";
import type { Repository } from "../history/repository";
import { messageOf } from "../message-of";
import { filesElsewhere } from "./files-elsewhere";

const APP_PACKAGES = "node_modules";
const RAILWAY_PACKAGES = ".railway/node_modules";
const IGNORED = ".railwayignore";
const LINK = "120000";

type Wanted = {
  repo: Repository;
  projectDir: string;
  commit: string;
  stack: PatternReport["stack"];
  /** Where it is to be. What is there goes. */
  path: string;
};
export type CleanCopy = {
  /** The project's own, which can be inside a bigger copy. */
  folder: string;
  /** By their paths in it. */
  files: string[];
  /** Those of them whose content it has not. */
  elsewhere: string[];
};

/** A folder with exactly the files of a version, ready to be sent. */
export async function cleanCopy(wanted: Wanted): Promise<CleanCopy> {
  const { repo, projectDir, commit, stack, path } = wanted;
  const folder = join(path, repo.prefix);
  await removeCopy(repo, path);
  await repo.git(["worktree", "add", "--force", "--detach", "--end-of-options", path, commit]);

  const [files, elsewhere] = await Promise.all([
    filesIn(repo, folder),
    filesElsewhere(repo, folder),
  ]);

  await refuseLinks(folder);
  const ignored = ["", "# Added by Korvel to its copy for sending", `/${APP_PACKAGES}`];
  if (stack === "node") await linkFolder(projectDir, folder, APP_PACKAGES);
  if (await linkFolder(projectDir, folder, RAILWAY_PACKAGES)) {
    ignored.push(`/${RAILWAY_PACKAGES}`, "/.railway/package.json", "/.railway/package-lock.json");
  }
  await guardedFolder(folder).append(IGNORED, `${ignored.join("\n")}\n`);
  return { folder, files, elsewhere };
}

/** Also works where the repository that it came from has gone. */
export async function removeCopy(repo: Repository | null, path: string): Promise<void> {
  if (!(await isThere(path))) return;
  if (repo) {
    // On Windows git would follow these links, and empty the folders of the project.
    for (const lent of [APP_PACKAGES, RAILWAY_PACKAGES]) {
      const link = join(path, repo.prefix, lent);
      if (!(await isLink(dirname(link))) && (await isLink(link))) await unlink(link);
    }
    // Git is far quicker at it, but knows only what it has made itself.
    await repo.git(["worktree", "remove", "--force", path]).catch(() => {});
  }
  await removePatiently(path);
}

/** Without the links that must not be sent, which go. */
async function filesIn(repo: Repository, folder: string): Promise<string[]> {
  const files: string[] = [];
  const list = await repo.listing(["-C", folder, "ls-files", "--stage", "-z"]);
  for (const entry of list.split("\0").filter(Boolean)) {
    const file = entry.slice(entry.indexOf("\t") + 1);
    if (!entry.startsWith(LINK) || (await staysInside(folder, file))) files.push(toText(file));
  }
  return files;
}

/** Removes a link that leads out of the folder or nowhere: what lies behind it would be sent too. */
async function staysInside(folder: string, file: string): Promise<boolean> {
  const link = Buffer.concat([Buffer.from(`${folder}/`), Buffer.from(file, "latin1")]);
  const target = await realpath(link).catch(() => null);
  const way = target === null ? ".." : relative(await realpath(folder), target);
  if (way !== ".." && !/^\.\.[\\/]/.test(way) && !isAbsolute(way)) return true;
  await unlink(link);
  return false;
}

/** Korvel writes there, and so does Railway's tool. */
async function refuseLinks(folder: string): Promise<void> {
  const copy = guardedFolder(folder);
  for (const path of [IGNORED, RAILWAY_PACKAGES]) await copy.mayWrite(path);
  const [link] = copy.refused;
  if (link) throw new Error(`${link} is a link, or not what Korvel needs there.`);
}

/** With the project's own packages, Railway's tool can read the declaration. They are never sent. */
async function linkFolder(projectDir: string, folder: string, path: string): Promise<boolean> {
  const [packages, link] = [join(projectDir, path), join(folder, path)];
  if (!(await leadsToFolder(packages))) return false;
  try {
    await mkdir(dirname(link), { recursive: true });
    if (!(await isThere(link))) await symlink(packages, link, "junction");
    return true;
  } catch (cause) {
    throw hintError(t("main.send.linkFailed", { name: path, detail: messageOf(cause) }), cause);
  }
}

async function isLink(path: string): Promise<boolean> {
  return (await isThere(path))?.isSymbolicLink() ?? false;
}

function isThere(path: string) {
  return lstat(path).catch((cause) => {
    if (isNotThere(cause)) return null;
    throw cause;
  });
}

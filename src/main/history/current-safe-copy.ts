import { join } from "node:path";
import { readRegularTextFile } from "../fs/read-regular-text-file";
import { ifAny } from "./git-failures";
import { branchIn } from "./reference-name";
import type { Repository } from "./repository";

const BRANCH = /^refs\/heads\/(.+)$/;
const VERSION = /^([\da-f]{40,})\n$/;

/** The branch that git is on; null when it is on none. */
export async function currentSafeCopy(repo: Repository): Promise<string | null> {
  const { name, file } = await readHead(repo);
  // New and packed branches have no file of their own.
  if (name && (file === null || VERSION.test(file))) return name;
  return (await repo.git(["branch", "--show-current"])) || null;
}

/** The version that git is on; null before the first. */
export async function currentVersion(repo: Repository): Promise<string | null> {
  const [, version] = VERSION.exec((await readHead(repo)).file ?? "") ?? [];
  return version ?? ifAny(repo.git(["rev-parse", "--verify", "--quiet", "HEAD"]));
}

/** As git keeps it on most computers. What is damaged or stands for another branch is git's own to tell. */
async function readHead({ gitDir, commonDir }: Repository) {
  // What the folder holds may have become a link or a pipe since git was last asked.
  const read = (file: string) => readRegularTextFile(file).catch(() => "");
  // Where git keeps its references in tables, none stands there.
  const [branch = "", name] =
    BRANCH.exec(branchIn((await read(join(gitDir, "HEAD"))) ?? "") ?? "") ?? [];
  return { name, file: name ? await read(join(commonDir, branch)) : "" };
}

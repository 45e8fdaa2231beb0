import { readFile } from "node:fs/promises";
import { join } from "node:path";
import { ifThere } from "../fs/if-there";
import { ifAny } from "./git-failures";
import type { Repository } from "./repository";

/** Where git keeps its references in tables, this name stands in the place of the branch's. */
const ON_BRANCH = /^ref: refs\/heads\/(?!\.invalid\n)(.+)\n$/;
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
  const read = (file: string) => ifThere(readFile(file, "utf8")).catch(() => "");
  const [, name] = ON_BRANCH.exec((await read(join(gitDir, "HEAD"))) ?? "") ?? [];
  return { name, file: name ? await read(join(commonDir, "refs/heads", name)) : "" };
}

import { readFile } from "node:fs/promises";
import { join } from "node:path";
import { ifThere } from "../fs/if-there";
import type { Repository } from "./repository";

/** Where git keeps its references in tables, this name stands in the place of the branch's. */
const ON_BRANCH = /^ref: refs\/heads\/(?!\.invalid\n)(.+)\n$/;
const VERSION = /^[\da-f]{40,}\n$/;

/** The branch that git is on; null when it is on none. */
export async function currentSafeCopy(repo: Repository): Promise<string | null> {
  const read = (file: string) => ifThere(readFile(file, "utf8")).catch(() => "");
  const [, name] = ON_BRANCH.exec((await read(join(repo.gitDir, "HEAD"))) ?? "") ?? [];
  // New and packed branches have no file of their own. One that is damaged or stands for another is git's to tell.
  const tip = name ? await read(join(repo.commonDir, "refs/heads", name)) : "";
  if (name && (tip === null || VERSION.test(tip))) return name;
  return (await repo.git(["branch", "--show-current"])) || null;
}

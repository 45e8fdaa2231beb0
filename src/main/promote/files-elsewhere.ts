import { lstat, readFile } from "node:fs/promises";
import { toText } from "../history/file-name";
import type { Repository } from "../history/repository";

/** What a version has in the place of a file that is kept in large-file storage. */
const STAND_IN = "version https://git-lfs.github.com/spec/";
const MOST_BYTES = 1024;

/** The files of which a copy has only a note of where they are kept: online they would be broken. */
export async function filesElsewhere(repo: Repository, folder: string): Promise<string[]> {
  const list = await repo.listing(["-C", folder, "ls-files", "-z", ":(attr:filter=lfs)"]);
  const found: string[] = [];
  for (const file of list.split("\0").filter(Boolean)) {
    const path = Buffer.concat([Buffer.from(`${folder}/`), Buffer.from(file, "latin1")]);
    const there = await lstat(path).catch(() => null);
    if (!there?.isFile() || there.size > MOST_BYTES) continue;
    if ((await readFile(path, "latin1")).startsWith(STAND_IN)) found.push(toText(file));
  }
  return found;
}

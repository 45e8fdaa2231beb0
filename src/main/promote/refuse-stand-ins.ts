import { lstat, readFile } from "node:fs/promises";
import { toText } from "../history/file-name";
import type { Repository } from "../history/repository";

/** What a version has in the place of a file that is kept in large-file storage. */
const STAND_IN = "version https://git-lfs.github.com/spec/";
const MOST_BYTES = 1024;
const MOST_NAMED = 20;

/** Online, a note of where a picture is kept would be a broken picture. */
export async function refuseStandIns(repo: Repository, folder: string): Promise<void> {
  const list = await repo.listing(["-C", folder, "ls-files", "-z", ":(attr:filter=lfs)"]);
  const found: string[] = [];
  for (const file of list.split("\0").filter(Boolean)) {
    const path = Buffer.concat([Buffer.from(`${folder}/`), Buffer.from(file, "latin1")]);
    const there = await lstat(path).catch(() => null);
    if (!there?.isFile() || there.size > MOST_BYTES) continue;
    if ((await readFile(path, "latin1")).startsWith(STAND_IN)) found.push(toText(file));
  }
  if (found.length === 0) return;
  const more = found.length > MOST_NAMED ? ` and ${found.length - MOST_NAMED} more` : "";
  throw new Error(
    `This version has no content for files kept in large-file storage (Git LFS), so they would be broken online: ${found.slice(0, MOST_NAMED).join(", ")}${more}. Keep them as ordinary files.`,
  );
}

import { type FileStatus, parseFolderStatus } from "../history/folder-status";
import { isLeftOut } from "../history/left-out";
import type { Repository } from "../history/repository";

/** Whether a file differs that a save would keep. New files are in nobody's way: git watches them. */
export async function hasUnsavedWork(repo: Repository): Promise<boolean> {
  return (await changedFiles(repo)).some(isToBeSaved);
}

/** The files that git watches and that differ from the newest version. */
export async function changedFiles(repo: Repository): Promise<FileStatus[]> {
  const args = ["status", "--porcelain=v2", "-z", "--untracked-files=no", "--no-renames"];
  return parseFolderStatus(await repo.listing(args)).files;
}

export function isToBeSaved({ path, isStaged, isUnstaged }: FileStatus): boolean {
  return (isStaged || isUnstaged) && !isLeftOut(path);
}

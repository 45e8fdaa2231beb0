import { parseFolderStatus } from "../history/folder-status";
import { isLeftOut } from "../history/left-out";
import type { Repository } from "../history/repository";

/** Whether a file differs that a save would keep. New files are in nobody's way: git watches them. */
export async function hasUnsavedWork(repo: Repository): Promise<boolean> {
  const args = ["status", "--porcelain=v2", "-z", "--untracked-files=no", "--no-renames"];
  return parseFolderStatus(await repo.listing(args)).files.some(
    ({ path, isStaged, isUnstaged }) => (isStaged || isUnstaged) && !isLeftOut(path),
  );
}

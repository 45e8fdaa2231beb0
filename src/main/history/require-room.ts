import { stat, statfs } from "node:fs/promises";
import { t } from "../../../shared/texts/lookup";
import { hintError } from "../hint-error";
import { type Difference, isLinkToRepository } from "./differences";
import { indexOf } from "./git-index";
import type { Repository } from "./repository";

/** What the smallest file takes. */
const BLOCK_BYTES = 4096;

/**
 * Refuses to put files into the folder for which its disk has no room. Git would begin, and what it had
 * made free by then other programs could have taken before the old files are back.
 */
export async function requireRoom(
  repo: Repository,
  differences: readonly Difference[],
): Promise<void> {
  if (differences.length === 0) return;
  const bytesOf = await sizesIn(repo, differences);
  // Git first removes what goes, and then writes the others in their order.
  const inOrder = [...differences].sort(
    (a, b) => Number(a.after !== null) - Number(b.after !== null),
  );
  let [taken, most] = [0, 0];
  for (const { before, after } of inOrder) {
    taken += bytesOf(after) - bytesOf(before);
    most = Math.max(most, taken);
  }
  const index = await stat(indexOf(repo)).catch(() => ({ size: 0 }));
  const { blocks, bavail, bsize } = await statfs(repo.root);
  // Some disks on a network can't tell.
  if (blocks === 0 || Math.max(most, taken + index.size) <= bavail * bsize) return;
  throw hintError(t("main.noRoom"));
}

async function sizesIn(repo: Repository, differences: readonly Difference[]) {
  const files = differences
    .flatMap(({ before, after }) => [before, after])
    .filter((entry) => entry !== null && !isLinkToRepository(entry));
  const input = files.map((entry) => `${entry?.split(" ")[1]}\n`).join("");
  const sizes = (await repo.git(["cat-file", "--batch-check=%(objectsize)"], { input })).split(
    "\n",
  );
  const bytes = new Map(
    files.map((entry, at) => [
      entry,
      Math.ceil((Number(sizes[at]) || 0) / BLOCK_BYTES) * BLOCK_BYTES,
    ]),
  );
  return (entry: string | null) => bytes.get(entry) ?? 0;
}

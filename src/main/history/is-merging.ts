import { existsSync } from "node:fs";
import { join } from "node:path";
import type { Repository } from "./repository";

/** Whether a merge has begun, also by hand, that is neither finished nor undone. */
export function isMerging({ gitDir }: Repository): boolean {
  return existsSync(join(gitDir, "MERGE_HEAD"));
}

import { readFile } from "node:fs/promises";
import { join } from "node:path";
import type { Repository } from "../history/repository";

/** What git would call the merge that is going on; empty when it does not say. */
export async function mergeTitle({ gitDir }: Repository): Promise<string> {
  const message = await readFile(join(gitDir, "MERGE_MSG"), "utf8").catch(() => "");
  const lines = message.split("\n").map((line) => line.trim());
  return lines.find((line) => line !== "" && !line.startsWith("#")) ?? "";
}

import { mkdtemp } from "node:fs/promises";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { removePatiently } from "../fs/remove-patiently";

/** A folder for the files of one step, gone when the step ends. */
export async function inScratchFolder<Result>(
  work: (folder: string) => Promise<Result>,
): Promise<Result> {
  const folder = await mkdtemp(join(tmpdir(), "korvel-index-"));
  try {
    return await work(folder);
  } finally {
    await removePatiently(folder).catch(() => {});
  }
}

import { createHash } from "node:crypto";
import { existsSync, rmSync } from "node:fs";
import { join } from "node:path";
import { writeFileAtomicSync } from "../fs/write-file-atomic";

/**
 * Notes in which folders Korvel works, in a place of its own. One that an earlier run has left tells
 * that the work there was cut off; nothing in the folder, which can be a stranger's, is asked.
 */
export function createWorkNotes(notesDir: string) {
  const begun = new Map<string, boolean>();
  const noteOf = (folder: string) =>
    join(notesDir, createHash("sha256").update(folder).digest("hex"));

  /** Notes that work begins there. Gives whether that of the run before was cut off. */
  function begin(folder: string): boolean {
    const known = begun.get(folder);
    if (known !== undefined) return known;
    const wasCutOff = existsSync(noteOf(folder));
    if (!wasCutOff) writeFileAtomicSync(noteOf(folder), "", 0o600);
    begun.set(folder, wasCutOff);
    return wasCutOff;
  }

  function end(folder: string): void {
    if (begun.delete(folder)) rmSync(noteOf(folder), { force: true });
  }

  return {
    begin,
    end,
    endAll() {
      for (const folder of begun.keys()) end(folder);
    },
  };
}

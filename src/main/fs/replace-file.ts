import { randomBytes } from "node:crypto";
import { rm, writeFile } from "node:fs/promises";
import { basename, dirname, join } from "node:path";
import { renamePatiently } from "./rename-patiently";

/**
 * Puts a whole new file in the place of what was there, a link included, also when the power fails
 * half-way. Who is reading the old one reads it to its end.
 */
export async function replaceFile(
  path: string,
  data: string | Uint8Array,
  mode = 0o666,
): Promise<void> {
  const part = join(dirname(path), `.${basename(path)}.${randomBytes(8).toString("hex")}.tmp`);
  try {
    await writeFile(part, data, { flag: "wx", mode, flush: true });
    await renamePatiently(part, path);
  } catch (cause) {
    await rm(part, { force: true });
    throw cause;
  }
}

import type { Stats } from "node:fs";
import { lstat } from "node:fs/promises";
import { join } from "node:path";
import type { DocsReadResult } from "../../../shared/contract/docs";
import { isMarkdownName } from "../../../shared/note-link";
import { isNotThere } from "../fs/is-not-there";
import { readRegularTextFile } from "../fs/read-regular-text-file";

export const MAX_READ_BYTES = 2_000_000;

export async function readNote(root: string, relativePath: string): Promise<DocsReadResult> {
  if (!safeRelativeMarkdownPath(relativePath)) return { state: "unreadable" };
  const path = join(root, relativePath);
  const found = await statusOf(path);
  if (!found) return { state: "missing" };
  if (!found.isFile()) return { state: "unreadable" };
  if (found.size > MAX_READ_BYTES) return { state: "too-large", sizeBytes: found.size };

  try {
    const content = await readRegularTextFile(path, MAX_READ_BYTES);
    // The mark with which some Windows programs begin a text is no part of it.
    return content === null
      ? { state: "missing" }
      : { state: "ok", content: content.replace(/^\uFEFF/, "") };
  } catch {
    return { state: "unreadable" };
  }
}

/** Of the note itself, and not of what a link leads to. Null when nothing is there. */
async function statusOf(path: string): Promise<Stats | null> {
  try {
    return await lstat(path);
  } catch (cause) {
    if (isNotThere(cause)) return null;
    throw cause;
  }
}

function safeRelativeMarkdownPath(relativePath: string): boolean {
  const parts = relativePath.split(/[/\\]/);
  return !parts.some((part) => ["", ".", ".."].includes(part)) && isMarkdownName(relativePath);
}

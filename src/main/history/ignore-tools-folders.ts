/*
 * Adds the folders in TOOLS_FOLDERS that an ignore file does not list yet, under one heading. It
 * reads the file first and opens it for writing just when something is missing.
 */
import { constants } from "node:fs";
import { openNoFollow } from "../fs/open-no-follow";
import { readRegularTextFile } from "../fs/read-regular-text-file";
import { TOOLS_FOLDERS } from "./left-out";

const HEADING = "# Left out by Korvel: its own folder, and the assistant's memory notes";
const { O_WRONLY, O_CREAT, O_APPEND, O_TRUNC } = constants;

/** Lists Korvel's and the assistant's own folders in a file of what git ignores. Nothing in it is lost. */
export async function ignoreToolsFolders(path: string): Promise<void> {
  const text = (await readRegularTextFile(path)) ?? "";
  // Slashes at both ends go, so "/name/", "name/" and "name" count as the same entry.
  const lines = text.split("\n").map((line) => line.trim().replace(/^\/|\/$/g, ""));
  const missing = TOOLS_FOLDERS.filter((folder) => !lines.includes(folder));
  if (missing.length === 0) return;

  const block = [HEADING, ...missing.map((folder) => `/${folder}/`), ""].join("\n");
  const isBlank = text.trim() === "";
  // Text ending in a line break gets one more and other text two, so a blank line precedes the
  // heading.
  const gap = isBlank ? "" : text.endsWith("\n") ? "\n" : "\n\n";
  const file = await openNoFollow(path, O_WRONLY | O_CREAT | (isBlank ? O_TRUNC : O_APPEND), 0o666);
  try {
    await file.writeFile(gap + block);
  } finally {
    await file.close();
  }
}

import { constants } from "node:fs";
import { openNoFollow } from "../fs/open-no-follow";
import { readRegularTextFile } from "../fs/read-regular-text-file";

const { O_WRONLY, O_CREAT, O_APPEND, O_TRUNC } = constants;

/** Lists folders, each as "name/" or "/name/", in a file of what git ignores. Nothing in it is lost. */
export async function ignoreFolders(
  path: string,
  heading: string,
  folders: readonly string[],
): Promise<void> {
  const text = (await readRegularTextFile(path)) ?? "";
  const listed = text.split("\n").map(nameIn);
  const missing = folders.filter((folder) => !listed.includes(nameIn(folder)));
  if (missing.length === 0) return;

  const block = [heading, ...missing, ""].join("\n");
  const isBlank = text.trim() === "";
  const gap = isBlank ? "" : text.endsWith("\n") ? "\n" : "\n\n";
  const file = await openNoFollow(path, O_WRONLY | O_CREAT | (isBlank ? O_TRUNC : O_APPEND), 0o666);
  try {
    await file.writeFile(gap + block);
  } finally {
    await file.close();
  }
}

function nameIn(line: string): string {
  return line.trim().replace(/^\/|\/$/g, "");
}

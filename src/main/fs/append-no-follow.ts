import { constants } from "node:fs";
import { openNoFollow } from "./open-no-follow";

/** Adds to what the file holds, but never through a link: that fails. */
export async function appendNoFollow(path: string, text: string): Promise<void> {
  const flags = constants.O_WRONLY | constants.O_CREAT | constants.O_APPEND;
  const file = await openNoFollow(path, flags, 0o666);
  try {
    await file.writeFile(text);
  } finally {
    await file.close();
  }
}

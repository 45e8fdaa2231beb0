import { constants } from "node:fs";
import { openNoFollow } from "./open-no-follow";

/** Writes over what the file held, but never through a link: that fails. */
export async function writeNoFollow(path: string, data: string | Uint8Array): Promise<void> {
  const file = await openNoFollow(
    path,
    constants.O_WRONLY | constants.O_CREAT | constants.O_TRUNC,
    0o666,
  );
  try {
    await file.writeFile(data);
  } finally {
    await file.close();
  }
}

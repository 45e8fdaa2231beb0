import { mkdir, mkdtemp } from "node:fs/promises";
import { join } from "node:path";
import { patiently } from "../downloads/patiently";
import { removeOurs } from "../downloads/remove-ours";
import { saveStream } from "../downloads/save-stream";
import { unpackInThread } from "../downloads/unpack-in-thread";
import { renamePatiently } from "../fs/rename-patiently";
import { hasFailed } from "./installed-versions";
import type { Update } from "./update-feed";

type Fetching = {
  update: Update;
  /** Where the versions lie. */
  folder: string;
  unpackProgram: string;
  /** The share that has come so far, from 0 to 1. */
  hear: (share: number) => void;
};

/** Gets a version and checks it. The answer puts it, whole, where the next start looks for it. */
export async function fetchUpdate({ update, folder, unpackProgram, hear }: Fetching) {
  const place = join(folder, update.version);
  // The window knows by these words that nobody has to try again.
  if (hasFailed(place)) throw new Error(`Version ${update.version} is here and does not start.`);

  await mkdir(folder, { recursive: true, mode: 0o700 });
  const scratch = await mkdtemp(join(folder, "getting-"));
  try {
    const archive = join(scratch, "archive");
    const unpacked = join(scratch, "unpacked");
    const digest = await download(update.address, archive, hear);
    if (digest !== update.digest) {
      throw new Error(`What arrived is not version ${update.version}: its digest is another.`);
    }
    await mkdir(unpacked);
    const unpacking = { archive, folder: unpacked, stripComponents: 1, isLasting: true };
    await unpackInThread(unpackProgram, unpacking);
    return async () => {
      // One for another kind of computer can be there.
      await removeOurs(folder, place);
      await renamePatiently(unpacked, place);
    };
  } catch (error) {
    await removeOurs(folder, scratch);
    throw error;
  }
}

function download(address: URL, file: string, hear: (share: number) => void): Promise<string> {
  return patiently(async (signal, heardFromIt) => {
    const { ok, status, headers, body } = await fetch(address, { signal });
    if (!ok || !body) throw new Error(`The update could not be fetched: ${status}.`);
    const totalBytes = Number(headers.get("content-length"));
    return saveStream({
      arriving: body,
      file,
      hear(receivedBytes) {
        heardFromIt();
        if (totalBytes > 0) hear(receivedBytes / totalBytes);
      },
    });
  });
}

import { createHash } from "node:crypto";
import { createWriteStream } from "node:fs";
import { pipeline } from "node:stream/promises";

type Saving = {
  arriving: AsyncIterable<Uint8Array>;
  file: string;
  /** Told after each piece. */
  hear: (receivedBytes: number) => void;
};

/** Writes what arrives into a file, and gives its SHA-256 digest. */
export async function saveStream({ arriving, file, hear }: Saving): Promise<string> {
  const digest = createHash("sha256");
  let receivedBytes = 0;

  async function* pieces() {
    for await (const piece of arriving) {
      digest.update(piece);
      receivedBytes += piece.length;
      hear(receivedBytes);
      yield piece;
    }
  }
  await pipeline(pieces, createWriteStream(file, { highWaterMark: 1024 * 1024 }));
  return digest.digest("hex");
}

import { verify } from "node:crypto";
import { z } from "zod";
import { readAnswer } from "../downloads/read-answer";

const PATIENCE_MS = 60_000;

const updateSchema = z.object({
  version: z.string().regex(/^\d+\.\d+\.\d+$/),
  /** The archive, beside this. */
  file: z.string(),
  /** The archive's SHA-256. */
  digest: z.string(),
  /** Of version and digest, by the publisher's key. */
  signature: z.base64(),
});

export type Update = { version: string; digest: string; address: URL };

type Feed = {
  /** Where whoever publishes Korvel names the newest version for each kind of computer. */
  address: string;
  /** The publisher's, as PEM. */
  publicKey: string;
  /** Such as "linux-x64". */
  computer: string;
};

/** The newest version. What its publisher has not signed is none. */
export async function readFeed({ address, publicKey, computer }: Feed): Promise<Update> {
  // The window knows by this name that the copy can never update itself.
  if (address === "") throw new Error("This copy was built without an app-update.yml.");

  const feed = new URL(`${computer}.json`, address);
  const answer = await fetch(feed, { signal: AbortSignal.timeout(PATIENCE_MS) });
  if (!answer.ok) throw new Error(`The update feed responded with ${answer.status}.`);
  const { version, file, digest, signature } = updateSchema.parse(
    JSON.parse(await readAnswer(answer)),
  );
  const signed = Buffer.from(`${version} ${digest}`);
  if (!verify(null, signed, publicKey, Buffer.from(signature, "base64"))) {
    throw new Error(`Version ${version} is not signed by the publisher of Korvel.`);
  }
  return { version, digest, address: new URL(file, feed) };
}

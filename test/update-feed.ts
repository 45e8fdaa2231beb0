/*
 * Serves a signed update description and its archive from a local HTTP server, and packs folders
 * into such archives. `startUpdateFeed` hashes the archive, signs version and digest together, and
 * answers requests from the same object that it returns. A test can therefore change `newest` or
 * `answer` while the server runs, and read in `asked` which paths were requested.
 */
import { execFileSync } from "node:child_process";
import { createHash, generateKeyPairSync, sign } from "node:crypto";
import { once } from "node:events";
import { createServer, type ServerResponse } from "node:http";
import type { AddressInfo } from "node:net";
import { basename, dirname } from "node:path";
import { onTestFinished } from "vitest";

type Answer = (response: ServerResponse, archive: Buffer) => void;

/** How the feed may answer when it is asked for the archive. */
export const ANSWERS = {
  whole: (response, archive) => response.setHeader("content-length", archive.length).end(archive),
  "cut short": (response, archive) => {
    // The header promises the full length but half is sent before the connection is cut: of 1000
    // bytes, 500 arrive at most.
    response.setHeader("content-length", archive.length);
    response.write(archive.subarray(0, archive.length / 2), () => response.destroy());
  },
  "another file": (response) => response.end("<!doctype html><title>Sign in first</title>"),
  404: (response) => response.writeHead(404).end(),
} satisfies Record<string, Answer>;

const { publicKey, privateKey } = generateKeyPairSync("ed25519");

/** The folder on the web where a publisher names the newest Korvel. */
export async function startUpdateFeed(version: string, archive: Buffer) {
  const digest = createHash("sha256").update(archive).digest("hex");
  const newest = { version, file: "korvel.tar.gz", digest, signature: signed(version, digest) };
  const feed = { newest, answer: ANSWERS.whole as Answer, asked: [] as string[] };

  const server = createServer(({ url = "" }, response) => {
    feed.asked.push(url);
    if (url === `/feed/${process.platform}-${process.arch}.json`) {
      response.end(JSON.stringify(feed.newest));
    } else if (url === "/feed/korvel.tar.gz") feed.answer(response, archive);
    else response.writeHead(404).end();
  }).listen(0, "127.0.0.1");
  await once(server, "listening");
  onTestFinished(() => {
    // `close` stops new connections, and the second call ends open ones, which could otherwise
    // keep the server alive.
    server.close();
    server.closeAllConnections();
  });
  const { port } = server.address() as AddressInfo;
  const settings = {
    address: `http://127.0.0.1:${port}/feed/`,
    publicKey: publicKey.export({ type: "spki", format: "pem" }).toString(),
  };
  return Object.assign(feed, { settings });
}

/** What a publisher signs of a version. */
export function signed(version: string, digest: string): string {
  // The algorithm is null because Ed25519 does its own hashing.
  return sign(null, Buffer.from(`${version} ${digest}`), privateKey).toString("base64");
}

/** As a version is packed: what lies in the folder, below one top folder. */
export function packFolder(folder: string): Buffer {
  const options = { maxBuffer: 500 * 1024 * 1024 };
  // The `h` packs the files that links point to, not the links. The archive returns as the
  // command's output, and one above `maxBuffer` makes the call throw.
  return execFileSync("tar", ["czh", "-C", dirname(folder), basename(folder)], options);
}

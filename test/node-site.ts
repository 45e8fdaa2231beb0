/*
 * Plays the download site of Node.js over plain HTTP, with a list of releases, checksums and one
 * archive for all versions. A test may replace answer or digest on the object it gets, and the
 * next request already goes by them. packNode makes a small archive to serve, whose programs hand
 * over to the Node and npm of this computer.
 */
import { execFileSync } from "node:child_process";
import { createHash } from "node:crypto";
import { once } from "node:events";
import { mkdirSync, realpathSync, symlinkSync, writeFileSync } from "node:fs";
import { createServer, type ServerResponse } from "node:http";
import type { AddressInfo } from "node:net";
import { dirname, join } from "node:path";
import { gzipSync } from "node:zlib";

const RELEASES = [{ version: "v25.0.0-rc.1" }, { version: "v24.20.0" }, { version: "v22.9.0" }];
const COMPUTERS = ["linux-x64", "linux-arm64", "darwin-x64", "darwin-arm64"];

export type Answer = (response: ServerResponse, archive: Buffer, path: string) => void;

/** How the site may answer when it is asked for an archive. */
export const ANSWERS = {
  whole: (response, archive) => {
    response.setHeader("content-length", archive.length).end(archive);
  },
  "without its length": (response, archive) => response.end(archive),
  "packed for the way": (response, archive) => {
    // The length is that of the packed bytes, so a client that unpacks on the way receives a
    // different number than it was told.
    const packed = gzipSync(archive);
    response.writeHead(200, { "content-encoding": "gzip", "content-length": packed.length });
    response.end(packed);
  },
  "cut short": (response, archive) => {
    // Promises the whole length, sends half, and breaks the connection only after that half was
    // handed over.
    response.setHeader("content-length", archive.length);
    response.write(archive.subarray(0, archive.length / 2), () => response.destroy());
  },
  "another file": (response) => response.end(gzipSync("something else")),
  "a page": (response) => response.end("<!doctype html><title>Sign in first</title>"),
  "another host": (response, _, path) =>
    response.writeHead(302, { location: `https://mirror.example${path}?moved` }).end(),
  "plain http": (response, _, path) =>
    response.writeHead(302, { location: `http://nodejs.org${path}?moved` }).end(),
  404: (response) => response.writeHead(404).end(),
  500: (response) => response.writeHead(500).end(),
} satisfies Record<string, Answer>;

/** The distribution site of Node.js on this computer, with one archive for every version. */
export async function serveNodeSite(archive: Buffer) {
  const site = {
    answer: ANSWERS.whole as Answer,
    digest: digestOf(archive),
    asked: [] as string[],
  };

  const server = createServer(({ url = "" }, response) => {
    const { pathname, search } = new URL(url, "https://nodejs.org");
    site.asked.push(pathname);
    if (pathname.endsWith("/index.json")) response.end(JSON.stringify(RELEASES));
    else if (pathname.endsWith("/SHASUMS256.txt")) response.end(listFor(pathname, site.digest));
    else if (search) ANSWERS.whole(response, archive);
    else site.answer(response, archive, pathname);
  }).listen(0, "127.0.0.1");
  await once(server, "listening");
  const address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;

  // Left to the caller, since the site doesn't end with the test by itself.
  function stop() {
    server.close();
    server.closeAllConnections();
  }
  return Object.assign(site, { address, stop });
}

function listFor(path: string, digest: string): string {
  // "/dist/v24.20.0/SHASUMS256.txt" gives "v24.20.0". All four computers are listed with the same
  // digest, as they share one archive.
  const version = path.split("/").at(-2);
  return COMPUTERS.map((name) => `${digest}  node-${version}-${name}.tar.gz\n`).join("");
}

function digestOf(bytes: Buffer): string {
  return createHash("sha256").update(bytes).digest("hex");
}

/** An archive as the site has them. Its programs are this computer's own, under another version. */
export function packNode(folder: string, version = "24.20.0"): Buffer {
  const top = `node-v${version}-linux-x64`;
  const programs = join(folder, top, "bin");
  const modules = join(folder, top, "lib", "node_modules", "npm", "bin");
  for (const inside of [programs, modules]) mkdirSync(inside, { recursive: true });

  // Asked for its version, the script names the pretended one; anything else goes on to the Node
  // that runs the tests.
  const versionOr = `case $1 in -v | --version) echo v${version} ;; *) exec`;
  const node = `#!/bin/sh\n${versionOr} '${process.execPath}' "$@" ;; esac\n`;
  writeFileSync(join(programs, "node"), node, { mode: 0o755 });
  // Resolved to its real path, so that npm finds its own modules beside it when it is required
  // from the archive.
  const npm = realpathSync(join(dirname(process.execPath), "npm"));
  const npmCli = `#!/usr/bin/env node\nrequire(${JSON.stringify(npm)});\n`;
  writeFileSync(join(modules, "npm-cli.js"), npmCli, { mode: 0o755 });
  // A relative link, which still holds after the archive is unpacked in another folder.
  symlinkSync("../lib/node_modules/npm/bin/npm-cli.js", join(programs, "npm"));
  return execFileSync("tar", ["cz", "-C", folder, top], { maxBuffer: 100 * 1024 * 1024 });
}

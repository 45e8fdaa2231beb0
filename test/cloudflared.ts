import { createHash } from "node:crypto";
import { once } from "node:events";
import { mkdirSync, writeFileSync } from "node:fs";
import { type AddressInfo, createServer } from "node:net";
import { join } from "node:path";
import { onTestFinished } from "vitest";

/** One link that the program was asked for. */
type Run = {
  args: string[];
  pid: number;
  /** Has it print this, in pieces that end anywhere. */
  say: (text: string) => void;
  /** Has it end by itself. */
  leave: () => void;
};

type Mood = { ignoresSigterm?: boolean };

/** A `cloudflared` that makes no link, but prints what the test wants. */
export async function standInCloudflared({ ignoresSigterm = false }: Mood = {}) {
  const runs: Run[] = [];
  const server = createServer(async (socket) => {
    socket.on("error", () => {});
    const [started] = await once(socket, "data");
    runs.push({
      ...JSON.parse(started),
      say: (text) => socket.write(text),
      leave: () => socket.end(),
    });
  }).listen(0, "127.0.0.1");
  await once(server, "listening");
  onTestFinished(() => void server.close());

  const program = `#!${process.execPath}
const { argv: [, , ...args], pid, stderr } = process;
if (args[0] === "--version") console.log("cloudflared version 2026.9.0 (built 2026-09-08-1201 UTC)");
else tunnel();
async function tunnel() {
  if (${ignoresSigterm}) process.on("SIGTERM", () => {});
  const test = require("node:net").connect(${(server.address() as AddressInfo).port}, "127.0.0.1");
  test.write(JSON.stringify({ args, pid }));
  for await (const text of test.setEncoding("utf8")) {
    for (const piece of text.match(/[^]{1,7}/g)) {
      stderr.write(piece);
      await new Promise((written) => setTimeout(written, 1));
    }
  }
}
`;

  /** Where Korvel looks for its own copy. */
  function putInto(managedRoot: string): void {
    const folder = join(managedRoot, "2026.9.0");
    mkdirSync(folder, { recursive: true });
    writeFileSync(join(folder, "cloudflared"), program, { mode: 0o755 });
  }

  return { program: Buffer.from(program), runs, putInto };
}

/** What the program says of a link, as it is known to write it. */
export const PRINTED = {
  address: `2027-01-01T09:00:00Z INF Requesting new quick Tunnel on trycloudflare.com...
2027-01-01T09:00:02Z INF |  Your quick Tunnel has been created! Visit it at:              |
2027-01-01T09:00:02Z INF |  https://Warm-Crust-early-oven.trycloudflare.com              |\n`,
  joinedUp: "2027-01-01T09:00:03Z INF Registered tunnel connection connIndex=0 protocol=quic\n",
};

export function digestOf(bytes: Buffer): string {
  return createHash("sha256").update(bytes).digest("hex");
}

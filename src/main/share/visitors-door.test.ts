/*
 * Tries the visitors' door against servers that really run: every test starts one on this
 * computer, opens a door before it and asks through that door with a tunnel's headers. The app has
 * to listen first, since the door is opened for its port. What a test opens is closed when it
 * ends, also after a failed expectation.
 */
import { once } from "node:events";
import { mkdirSync, writeFileSync } from "node:fs";
import { createServer, request } from "node:http";
import type { AddressInfo } from "node:net";
import { join } from "node:path";
import { createServer as createVite } from "vite";
import { expect, onTestFinished, test } from "vitest";
import { startSite } from "../../../test/site";
import { temporaryFolder } from "../../../test/temporary-folder";
import { openVisitorsDoor } from "./visitors-door";

const VISITED = { host: "warm-crust.trycloudflare.com", "x-forwarded-proto": "https" };
const DATABASE = `SQLite format 3\0${"x".repeat(200)}`;

async function openDoor(port: number, folder = temporaryFolder()) {
  const door = await openVisitorsDoor({ host: "127.0.0.1", port, folder });
  onTestFinished(door.close);
  /** As a visitor's request arrives, whose address nothing on the way has tidied. */
  async function visit(path: string, headers = {}) {
    const question = request(door.origin, { path, headers: { ...VISITED, ...headers } }).end();
    // A connection that breaks before the answer makes this wait reject, and one that breaks in
    // the middle does so while the pieces are gathered. The last test needs both.
    const [answer] = await once(question, "response");
    const pieces: string[] = await answer.setEncoding("utf8").toArray();
    return { status: answer.statusCode, headers: answer.headers, text: pieces.join("") };
  }
  return { ...door, visit };
}

test("through the door a real development server hands out its pages, hot reload and no data", async () => {
  const folder = temporaryFolder();
  mkdirSync(join(folder, ".korvel"));
  const files = {
    "index.html": '<script type="module" src="/main.js"></script>',
    "main.js": "document.title = 'Shop'",
    "app.db": DATABASE,
    "customers.bin": DATABASE,
    ".korvel/app-notes.json": "{}",
  };
  for (const [name, text] of Object.entries(files)) writeFileSync(join(folder, name), text);
  const vite = await createVite({
    root: folder,
    configFile: false,
    logLevel: "silent",
    server: { host: "127.0.0.1" },
  });
  onTestFinished(() => vite.close());
  await vite.listen();
  // Vite takes another port when its usual one is in use, so the port is read from the running
  // server.
  const { port } = new URL(vite.resolvedUrls?.local[0] ?? "");
  const { origin, visit } = await openDoor(Number(port), folder);

  expect((await visit("/")).text).toContain("main.js");
  expect((await visit("/main.js")).text).toContain("Shop");
  // The database's heading fills 16 of its 216 bytes, so a piece from byte 20 would hold nothing
  // but x's, and no check of the beginning could know it. The answer must be 404 all the same.
  const range = { range: "bytes=20-" };
  for (const path of [
    "/app.db",
    "/customers.bin",
    "/customers.bin?url&inline",
    "/.korvel/app-notes.json",
  ]) {
    expect(await visit(path, range)).toMatchObject({ status: 404, text: "Not found" });
  }

  // Vite opens its hot reload socket to a browser only with this token, which it writes into its
  // client script.
  const [, token] = /wsToken = "([^"]+)"/.exec((await visit("/@vite/client")).text) ?? [];
  const socket = request(origin, {
    path: `/?token=${token}`,
    headers: {
      ...VISITED,
      origin: `https://${VISITED.host}`,
      connection: "Upgrade",
      upgrade: "websocket",
      "sec-websocket-key": "dGhlIHNhbXBsZSBub25jZQ==",
      "sec-websocket-version": "13",
      "sec-websocket-protocol": "vite-hmr",
    },
  }).end();
  const [, stream, head] = await once(socket, "upgrade");
  onTestFinished(() => void stream.destroy());
  // The first message may arrive together with the handshake, and is then in head already. Waiting
  // for more data would then hang.
  const first = head.length > 0 ? head : (await once(stream, "data"))[0];
  expect(String(first)).toContain('{"type":"connected"}');
});

test("the app is told of a browser on this computer, and its visitors of their own address", async () => {
  const { port } = await startSite(({ headers }, response) => {
    response.writeHead(302, {
      location: `http://localhost:${port}/cart?a=1`,
      "set-cookie": ["a=1; Domain=localhost; Path=/", "b=2"],
    });
    response.end(JSON.stringify(headers));
  });
  const { visit } = await openDoor(port);
  const asked = { origin: `https://${VISITED.host}`, referer: "https://evil.example/" };
  const { headers, text } = await visit("/", asked);
  // The comparison is exact, so x-forwarded-proto must not reach the app. The visitor's own origin
  // becomes the app's, while a referer from elsewhere stays as it is.
  expect(JSON.parse(text)).toEqual({
    host: `localhost:${port}`,
    origin: `http://localhost:${port}`,
    referer: "https://evil.example/",
    connection: expect.any(String),
  });
  expect(headers).toMatchObject({ location: "/cart?a=1", "set-cookie": ["a=1; Path=/", "b=2"] });
});

test("a visitor hears that the app is gone, and no page is cut short without a word", async () => {
  const server = createServer(({ url }, response) => {
    response.write("<h1>");
    // Waiting a turn lets the first piece go out, so the visitor has a begun page when the line
    // breaks.
    if (url === "/broken") setImmediate(() => response.destroy());
    else response.end("Bread");
  }).listen(0, "127.0.0.1");
  await once(server, "listening");
  const { visit } = await openDoor((server.address() as AddressInfo).port);
  expect((await visit("/")).text).toBe("<h1>Bread");
  await expect(visit("/broken")).rejects.toThrow();
  server.close();
  // Closing the server only refuses new connections; this ends those still open.
  server.closeAllConnections();
  await expect(visit("/")).rejects.toThrow();
});

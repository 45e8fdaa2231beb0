import { once } from "node:events";
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { text } from "node:stream/consumers";
import { onTestFinished } from "vitest";

/** The crash-report service on this computer. It keeps every envelope as it came. */
export async function startCrashService() {
  const envelopes: string[] = [];
  const server = createServer(async (request, response) => {
    envelopes.push(await text(request));
    response.setHeader("content-type", "application/json").end('{"id":"1"}');
  }).listen(0, "127.0.0.1");
  await once(server, "listening");
  onTestFinished(() => {
    server.close();
    server.closeAllConnections();
  });
  const { port } = server.address() as AddressInfo;
  return { envelopes, address: `http://key@127.0.0.1:${port}/1` };
}

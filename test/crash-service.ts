import { once } from "node:events";
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { text } from "node:stream/consumers";
import { onTestFinished } from "vitest";

/** The crash-report service on this computer. It keeps every envelope as it came, in one of two lists. */
export async function startCrashService() {
  const errors: string[] = [];
  /** How long the window took, which one start in ten tells. */
  const times: string[] = [];
  const server = createServer(async (request, response) => {
    const envelope = await text(request);
    (envelope.includes('"type":"transaction"') ? times : errors).push(envelope);
    response.setHeader("content-type", "application/json").end('{"id":"1"}');
  }).listen(0, "127.0.0.1");
  await once(server, "listening");
  onTestFinished(() => {
    server.close();
    server.closeAllConnections();
  });
  const { port } = server.address() as AddressInfo;
  return { errors, times, address: `http://key@127.0.0.1:${port}/1` };
}

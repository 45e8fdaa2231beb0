import { once } from "node:events";
import { createServer, type RequestListener } from "node:http";
import type { AddressInfo } from "node:net";
import { onTestFinished } from "vitest";

/** With this switch a browser finds the names under "test" here. They stand for the internet. */
export const INTERNET = "--host-resolver-rules=MAP *.test 127.0.0.1";

/** A web site of the test's own, at a port that it may bring along. */
export async function startSite(answer: RequestListener, port = 0) {
  const server = createServer(answer).listen(port, "127.0.0.1");
  await once(server, "listening");
  const stop = async () => {
    if (!server.listening) return;
    const closed = once(server, "close");
    server.close();
    server.closeAllConnections();
    await closed;
  };
  onTestFinished(stop);
  return { port: (server.address() as AddressInfo).port, stop };
}

/** Pages by their path; "/leave?address" sends its visitor to that address. */
export function pages(bodies: { [path: string]: string }): RequestListener {
  return ({ url = "" }, response) => {
    const [, destination] = url.split("/leave?");
    if (destination) {
      response.writeHead(302, { location: destination }).end();
      return;
    }
    const body = bodies[url];
    response.statusCode = body === undefined ? 404 : 200;
    response.setHeader("content-type", "text/html; charset=utf-8");
    response.end(body);
  };
}

import { once } from "node:events";
import { realpath } from "node:fs/promises";
import { request as ask, createServer, type IncomingMessage, type ServerResponse } from "node:http";
import type { AddressInfo } from "node:net";
import type { Duplex } from "node:stream";
import { asAtHome, asOutside } from "./door-headers";
import { isKeptBack } from "./kept-back";

/** As it is, in a script and in an address that holds the whole file. */
const DATABASE_BEGINS = ["SQLite format 3", "U1FMaXRlIGZvcm1hdCAz"];
const BEGINNING = 400;

type App = { host: string; port: number; folder: string };
export type VisitorsDoor = Awaited<ReturnType<typeof openVisitorsDoor>>;

/** Stands before an app on this computer, and lets visitors have its pages and nothing else of its folder. */
export async function openVisitorsDoor({ host, port, folder: added }: App) {
  // Servers name files by where they really are.
  const folder = await realpath(added);
  const home = `localhost:${port}`;
  const server = createServer(answer).on("upgrade", connectThrough);
  // An answer may take as long as the app wants.
  server.requestTimeout = 0;
  const sockets = new Set<Duplex>();
  server.listen(0, "127.0.0.1");
  await once(server, "listening");

  function pass(visit: IncomingMessage) {
    const { url: path = "", method, headers } = visit;
    return ask({ host, port, path, method, headers: asAtHome(path, headers, home), agent: false });
  }

  function answer(visit: IncomingMessage, response: ServerResponse): void {
    if (isKeptBack(visit.url ?? "", folder)) {
      notFound(response);
      return;
    }
    const question = pass(visit);
    // Whoever holds the link learns from a broken line that the app is gone.
    const breakOff = () => void visit.socket.destroy();
    question.on("error", breakOff);
    response.on("close", () => question.destroy());
    question.on("response", (found) => {
      found.on("error", breakOff);
      // A page that listens to its app may wait long for the first word.
      const isPage = /^text\/(?:html|event-stream)/.test(found.headers["content-type"] ?? "");
      const handOver = () => {
        if (!isPage && beginsLikeDatabase(found)) {
          found.destroy();
          notFound(response);
          return;
        }
        response.writeHead(found.statusCode ?? 502, asOutside(found.headers, home));
        found.pipe(response);
      };
      if (isPage) handOver();
      else found.once("readable", handOver);
    });
    visit.pipe(question);
  }

  /** For what pages and app tell each other while the page is open. */
  function connectThrough(visit: IncomingMessage, visitor: Duplex, head: Buffer): void {
    hold(visitor);
    if (isKeptBack(visit.url ?? "", folder)) {
      visitor.destroy();
      return;
    }
    const question = pass(visit);
    question.on("error", () => visitor.destroy());
    question.on("response", () => visitor.destroy());
    question.on("upgrade", ({ rawHeaders }, app, firstWords) => {
      hold(app);
      const lines = rawHeaders.flatMap((name, at) =>
        at % 2 === 0 ? `${name}: ${rawHeaders[at + 1]}` : [],
      );
      visitor.write(["HTTP/1.1 101 Switching Protocols", ...lines, "", ""].join("\r\n"));
      visitor.write(firstWords);
      app.write(head);
      visitor.pipe(app).pipe(visitor);
      for (const [one, other] of [
        [visitor, app],
        [app, visitor],
      ] as const) {
        one.on("error", () => other.destroy()).on("close", () => other.destroy());
      }
    });
    question.end();
  }

  function hold(socket: Duplex): void {
    sockets.add(socket);
    socket.on("close", () => sockets.delete(socket));
  }

  function close(): void {
    server.close();
    server.closeAllConnections();
    for (const socket of sockets) socket.destroy();
  }

  const { port: own } = server.address() as AddressInfo;
  return { origin: `http://127.0.0.1:${own}`, close };
}

function beginsLikeDatabase(answer: IncomingMessage): boolean {
  const beginning: Buffer | null = answer.read();
  if (beginning) answer.unshift(beginning);
  const text = beginning?.toString("latin1", 0, BEGINNING) ?? "";
  return DATABASE_BEGINS.some((words) => text.includes(words));
}

function notFound(response: ServerResponse): void {
  response.writeHead(404, { "content-type": "text/plain" }).end("Not found");
}

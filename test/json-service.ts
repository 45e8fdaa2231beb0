/*
 * Runs an HTTPS service for tests, which notes each call and answers it with what the test's own
 * function gives. Through reply a request first may go to others, then is read and noted, and then
 * is met by the mood or by the answer. A test sets the mood on the object it was given, even
 * between two requests.
 */
import { once } from "node:events";
import type { IncomingHttpHeaders, IncomingMessage, ServerResponse } from "node:http";
import { createServer } from "node:https";
import type { AddressInfo } from "node:net";
import { text } from "node:stream/consumers";
import { onTestFinished } from "vitest";
import { readCertificate } from "./certificate";

export type Call = {
  method: string;
  path: string;
  query: URLSearchParams;
  headers: IncomingHttpHeaders;
  /** What the request brought as JSON. */
  body: unknown;
};
export type Answer = { status?: number; json: unknown };

const MEGABYTE = 1024 * 1024;

type Mood = (response: ServerResponse) => unknown;

/** How a service on the internet may answer, whatever it is asked. */
export const MOODS = {
  "a page to sign in on": (response) => response.end("<!doctype html><title>Free Wi-Fi</title>"),
  "no answer": (response) => response.destroy(),
  "a broken answer": (response) => response.write('{"login":', () => response.destroy()),
  "an answer without an end": (response) => {
    // write gives false once the buffer is full and "drain" tells when it is empty again, so the
    // spaces flow as fast as they are read and don't pile up in memory.
    const goOn = () => {
      while (response.write(" ".repeat(MEGABYTE)));
      response.once("drain", goOn);
    };
    goOn();
  },
  "too many requests": (response) => response.writeHead(429).end(),
  trouble: (response) => response.writeHead(500).end(),
  silence: () => {},
} satisfies Record<string, Mood>;

/**
 * An HTTPS service of JSON on this computer, which notes what it is asked. It ends with the test. Some
 * requests may be for others, who answer them in their own way.
 */
export async function serveJson(
  answer: (call: Call) => Answer | Promise<Answer>,
  answerOthers = (_request: IncomingMessage, _response: ServerResponse) => false,
) {
  const service = { calls: [] as Call[], mood: null as Mood | null };

  async function reply(request: IncomingMessage, response: ServerResponse): Promise<void> {
    // Asked before the body is read, so that others find the request untouched. What they take
    // isn't noted in calls.
    if (!service.mood && answerOthers(request, response)) return;
    const { pathname: path, searchParams: query } = new URL(request.url ?? "", "https://localhost");
    const body = await text(request);
    const { method = "", headers } = request;
    // An empty body stays an empty string, because JSON.parse would throw on it.
    const call = { method, path, query, headers, body: body && JSON.parse(body) };
    service.calls.push(call);
    if (service.mood) return void service.mood(response);
    const { status = 200, json } = await answer(call);
    response.writeHead(status, { "content-type": "application/json" }).end(JSON.stringify(json));
  }

  const server = createServer(readCertificate(), reply).listen(0, "127.0.0.1");
  await once(server, "listening");
  onTestFinished(() => {
    server.close();
    // Ends the requests that a mood such as silence has left open.
    server.closeAllConnections();
  });
  const host = `localhost:${(server.address() as AddressInfo).port}`;
  return Object.assign(service, { host, address: `https://${host}` });
}

import type { Readable, Writable } from "node:stream";
import type { ProtocolMapping } from "devtools-protocol/types/protocol-mapping";
import { createListeners, type Listeners } from "../../shared/listeners";

type Commands = ProtocolMapping.Commands;
type Events = ProtocolMapping.Events;
type EventOf<Name extends keyof Events> = Events[Name] extends [infer Event] ? Event : undefined;

/** The browser itself, or one page in it. */
export type Session = {
  /** Fails when the browser refuses, and when the page or the browser goes before it has answered. */
  ask<Method extends keyof Commands>(
    method: Method,
    ...parameters: Commands[Method]["paramsType"]
  ): Promise<Commands[Method]["returnType"]>;
  /** For what matters only as long as the page is there: nobody waits and a refusal is no news. */
  tell<Method extends keyof Commands>(
    method: Method,
    ...parameters: Commands[Method]["paramsType"]
  ): void;
  /** What the listener throws, now or later, is logged: a page may have had a hand in it. */
  on<Name extends keyof Events>(name: Name, hear: (event: EventOf<Name>) => unknown): () => void;
};

/** What the browser sends is as the protocol's types say; `never` fits each of them. */
type Message =
  | { id: number; result: never; error?: { message: string } }
  | { id?: undefined; sessionId?: string; method: string; params: never };

type Waiting = {
  sessionId: string | undefined;
  method: string;
  resolve: (result: never) => void;
  reject: (error: Error) => void;
};

/** Speaks the browser's protocol over its two pipes: JSON messages, each ended by a zero byte. */
export function createPipeClient({ input, output }: { input: Readable; output: Writable }) {
  const waiting = new Map<number, Waiting>();
  const listeners = new Map<string, Listeners<[never]>>();
  let lastId = 0;
  let hasEnded = false;

  const begun: Buffer[] = [];
  input.on("data", (chunk: Buffer) => {
    let start = 0;
    for (let end = chunk.indexOf(0); end >= 0; end = chunk.indexOf(0, start)) {
      begun.push(chunk.subarray(start, end));
      receive(JSON.parse(Buffer.concat(begun.splice(0)).toString()));
      start = end + 1;
    }
    if (start < chunk.length) begun.push(chunk.subarray(start));
  });
  // A browser that goes breaks both pipes, and the end of its process is what counts.
  input.on("error", end);
  output.on("error", end);
  input.on("close", end);

  function receive(message: Message): void {
    if (message.id === undefined) {
      listeners.get(`${message.sessionId} ${message.method}`)?.tell(message.params);
      return;
    }
    const asked = waiting.get(message.id);
    waiting.delete(message.id);
    if (message.error) asked?.reject(new Error(`${asked.method}: ${message.error.message}`));
    else asked?.resolve(message.result);
  }

  function session(sessionId?: string): Session {
    const ask: Session["ask"] = (method, ...parameters) => {
      if (hasEnded) return Promise.reject(new Error(`${method}: the browser has ended`));
      const id = ++lastId;
      const [params] = parameters;
      output.write(`${JSON.stringify({ id, sessionId, method, params })}\0`);
      return new Promise((resolve, reject) => {
        waiting.set(id, { sessionId, method, resolve, reject });
      });
    };
    const here: Session = {
      ask,
      tell(method, ...parameters) {
        ask(method, ...parameters).catch(() => {});
      },
      on(name, hear) {
        const key = `${sessionId} ${name}`;
        const heard = listeners.get(key) ?? createListeners<[never]>();
        listeners.set(key, heard);
        return heard.add(async (event) => {
          try {
            await hear(event);
          } catch (error) {
            console.error("[korvel] could not follow the browser's", name, error);
          }
        });
      },
    };
    here.on("Target.detachedFromTarget", (gone) => endSession(gone.sessionId));
    return here;
  }

  /** The browser answers nothing more of a page that has gone. */
  function endSession(sessionId: string): void {
    for (const key of listeners.keys()) {
      if (key.startsWith(`${sessionId} `)) listeners.delete(key);
    }
    rejectWaiting("the page has gone", (asked) => asked.sessionId === sessionId);
  }

  function end(): void {
    hasEnded = true;
    rejectWaiting("the browser has ended", () => true);
  }

  function rejectWaiting(reason: string, isMeant: (asked: Waiting) => boolean): void {
    for (const [id, asked] of waiting) {
      if (!isMeant(asked)) continue;
      waiting.delete(id);
      asked.reject(new Error(`${asked.method}: ${reason}`));
    }
  }

  return { browser: session(), session };
}

import { randomUUID } from "node:crypto";
import { type BridgeSetup, type Part, type ToPage, toJson } from "../bridge/wire";
import { addressesOfDroppedFiles } from "./dropped-files";
import { createPageFrames } from "./page-frames";
import { type PageMessage, pageMessageSchema } from "./page-messages";
import type { Session } from "./pipe-client";
import type { Sender } from "./shell";

/**
 * One evaluation in the page takes this much text at most. The page can draw in between, and longer
 * texts cost the browser several times as much for each character.
 */
const MOST_CHARACTERS = 60_000;
const MOST_IN_FLIGHT = 6;
/** A longer report is none that the application has written. */
const MOST_REPORT_CHARACTERS = 100_000;

/** The page that is there now. What waits for it ends with it. */
type Document = {
  context: number;
  waiting: string[];
  inFlight: number;
  pushed: Map<number, () => void>;
};

type Needs = {
  session: Session;
  bridgeScript: string;
  setup: Omit<BridgeSetup, "road">;
  answer: (sender: Sender, channel: string, input: unknown) => Promise<unknown>;
  hearReport: (sender: Sender, report: unknown) => void;
  hear: (message: PageMessage) => void;
};

export type PageRoad = ReturnType<typeof createPageRoad>;

/** The one road between a window's page and the core: calls come in, answers and events go out. */
export function createPageRoad({ session, bridgeScript, setup, answer, hearReport, hear }: Needs) {
  const road = `korvel-${randomUUID()}`;
  const frameOf = createPageFrames().follow(session);
  let document: Document | null = null;
  let lastEvent = 0;

  session.on("Runtime.executionContextCreated", ({ context }) => {
    if (!context.auxData?.isDefault || !frameOf(context.id)?.isTop) return;
    leaveDocument();
    document = { context: context.id, waiting: [], inFlight: 0, pushed: new Map() };
  });
  session.on("Runtime.executionContextDestroyed", ({ executionContextId }) => {
    if (document?.context === executionContextId) leaveDocument();
  });
  session.on("Runtime.executionContextsCleared", leaveDocument);

  session.on("Runtime.bindingCalled", ({ name, payload, executionContextId }) => {
    const frame = frameOf(executionContextId);
    if (name !== road || !frame) return;
    const message = pageMessageSchema.parse(JSON.parse(payload));
    const sender = { address: frame.address, isTopFrame: frame.isTop };
    if (message.kind === "call") answerCall(message, sender);
    else if (message.kind === "report") {
      if (payload.length <= MOST_REPORT_CHARACTERS) hearReport(sender, message.report);
    } else if (message.kind === "heard") for (const id of message.events) hasHeard(id);
    else if (message.kind === "files-dropped") tellOfDroppedFiles(executionContextId);
    else hear(message);
  });

  async function answerCall(call: PageMessage & { kind: "call" }, sender: Sender): Promise<void> {
    const { id, channel, input } = call;
    const asking = document;
    const text = await answer(sender, channel, input)
      .then((value) => toJson({ kind: "answer", id, value } satisfies ToPage))
      .catch((error: unknown) => {
        const message = `Error invoking remote method 'korvel:invoke': ${error}`;
        return toJson({ kind: "failure", id, message } satisfies ToPage);
      });
    // Another page has calls of the same numbers.
    if (asking === document) send(text);
  }

  async function tellOfDroppedFiles(executionContextId: number): Promise<void> {
    const addresses = await addressesOfDroppedFiles({ session, executionContextId, road })
      // Gone since, or the page has.
      .catch(() => []);
    send(toJson({ kind: "dropped-files", addresses } satisfies ToPage));
  }

  function push(name: string, payload: unknown): Promise<void> {
    const id = ++lastEvent;
    const text = toJson({ kind: "event", id, name, payload } satisfies ToPage);
    return new Promise((resolve) => {
      if (!document) return resolve();
      document.pushed.set(id, resolve);
      send(text);
    });
  }

  function hasHeard(id: number): void {
    document?.pushed.get(id)?.();
    document?.pushed.delete(id);
  }

  function send(text: string): void {
    document?.waiting.push(...partsOf(text));
    if (document) flush(document);
  }

  async function flush(to: Document): Promise<void> {
    if (to.waiting.length === 0 || to.inFlight >= MOST_IN_FLIGHT) return;
    let characters = 0;
    const rest = to.waiting.findIndex((text) => {
      characters += text.length;
      return characters > MOST_CHARACTERS;
    });
    const batch = to.waiting.splice(0, rest < 0 ? to.waiting.length : Math.max(rest, 1));

    to.inFlight++;
    await deliver(to, batch.join());
    to.inFlight--;
    flush(to);
  }

  async function deliver({ context }: Document, texts: string): Promise<void> {
    const list = `[${texts}]`;
    // Only in a script does this name say what an object is made from.
    const messages = list.includes("__proto__") ? `JSON.parse(${JSON.stringify(list)})` : list;
    await session
      .ask("Runtime.evaluate", {
        contextId: context,
        expression: `void dispatchEvent(new CustomEvent("${road}", { detail: { messages: ${messages} } }))`,
        // Otherwise the browser keeps every text, in case it has to compile the same one again.
        replMode: true,
        // What the owner has pressed in a web view may open a list of the window's browser.
        userGesture: true,
      })
      // The page has gone, and with it whoever waited for this.
      .catch(() => {});
  }

  /** Past everything that waits. Resolves when the page has taken it. */
  async function tellAtOnce(message: ToPage): Promise<void> {
    if (document) await deliver(document, toJson(message));
  }

  function leaveDocument(): void {
    for (const resolve of document?.pushed.values() ?? []) resolve();
    document = null;
  }

  /** Puts the bridge into every page that loads here from now on. */
  async function open(): Promise<void> {
    await Promise.all([
      session.ask("Page.enable"),
      session.ask("Runtime.enable"),
      session.ask("Runtime.addBinding", { name: road }),
      session.ask("Page.addScriptToEvaluateOnNewDocument", {
        source: `globalThis.korvelSetup = ${JSON.stringify({ road, ...setup })};\n${bridgeScript}`,
      }),
    ]);
  }

  return {
    open,
    push,
    tell: (message: ToPage) => send(toJson(message)),
    tellAtOnce,
    close: leaveDocument,
  };
}

function partsOf(text: string): string[] {
  if (text.length <= MOST_CHARACTERS) return [text];
  const parts: string[] = [];
  for (let start = 0; start < text.length; start += MOST_CHARACTERS) {
    const end = start + MOST_CHARACTERS;
    const part: Part = { kind: "part", text: text.slice(start, end), isLast: end >= text.length };
    parts.push(toJson(part));
  }
  return parts;
}

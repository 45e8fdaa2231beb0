import type { PageMessage } from "../shell/page-messages";
import { keepPageInPlace } from "./keep-page-in-place";
import { type ToPage, toText } from "./wire";
import { createZoomFactor } from "./zoom-factor";

declare global {
  /** Another name at every start, given by the shell: of its binding, and of the events it sends. */
  var korvelRoad: string;
}

type Call = { resolve: (value: unknown) => void; reject: (error: Error) => void };
type Subscription = { hear: (payload: unknown) => unknown };

const road = globalThis.korvelRoad;
const binding: (text: string) => void = Reflect.get(globalThis, road);
// Gone before the page's own code runs, in every frame of the page.
Reflect.deleteProperty(globalThis, "korvelRoad");
Reflect.deleteProperty(globalThis, road);

if (window === window.top) openRoad();

function openRoad(): void {
  const calls = new Map<number, Call>();
  const subscriptions = new Map<string, Set<Subscription>>();
  let lastCall = 0;

  const tell = (message: PageMessage) => binding(toText(message));

  const api = {
    invoke(channel: string, input?: unknown): Promise<unknown> {
      return new Promise((resolve, reject) => {
        const id = ++lastCall;
        tell({ kind: "call", id, channel, input: input ?? {} });
        calls.set(id, { resolve, reject });
      });
    },
    on(event: string, listener: (payload: unknown) => unknown): () => void {
      const subscription = { hear: listener };
      const heard = subscriptions.get(event) ?? new Set();
      subscriptions.set(event, heard.add(subscription));
      return () => heard.delete(subscription);
    },
    zoomFactor: createZoomFactor(window),
  };
  Object.defineProperty(globalThis, "korvel", { value: Object.freeze(api), enumerable: true });

  addEventListener(road, (event) => {
    if (!(event instanceof CustomEvent)) return;
    const messages: ToPage[] = JSON.parse(event.detail);
    const heard = messages.filter(receive).map(({ id }) => id);
    if (heard.length > 0) tell({ kind: "heard", events: heard });
  });

  /** True for an event whose listeners are done with it already. */
  function receive(message: ToPage): boolean {
    if (message.kind === "event") return hear(message);
    const call = calls.get(message.id);
    calls.delete(message.id);
    if (message.kind === "answer") call?.resolve(message.value);
    else call?.reject(new Error(message.message));
    return false;
  }

  function hear({ id, name, payload }: ToPage & { kind: "event" }): boolean {
    const slow: Promise<unknown>[] = [];
    for (const subscription of [...(subscriptions.get(name) ?? [])]) {
      try {
        const result = subscription.hear(payload);
        if (result instanceof Promise) slow.push(result);
      } catch (error) {
        reportError(error);
      }
    }
    if (slow.length === 0) return true;
    Promise.allSettled(slow).then(() => tell({ kind: "heard", events: [id] }));
    return false;
  }

  addEventListener("load", () => tell({ kind: "loaded" }));
  new PerformanceObserver((_, observer) => {
    observer.disconnect();
    tell({ kind: "drawn" });
  }).observe({ type: "paint", buffered: true });

  keepPageInPlace(tell);

  const tellOfWindow = () => tell({ kind: "window-changed", hasFocus: document.hasFocus() });
  for (const name of ["focus", "blur", "resize"]) addEventListener(name, tellOfWindow);
  document.addEventListener("visibilitychange", tellOfWindow);
}

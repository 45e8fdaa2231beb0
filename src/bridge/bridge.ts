/*
 * Opens a two-way channel between the page and the shell. Messages leave as JSON through a binding
 * found under the name in `road`, and come in as custom events of that same name on the window. An
 * incoming batch is first put together from its parts, then each message goes to the menu, the web
 * views, the folder chooser, a waiting call or the page's listeners. Pending calls, subscriptions
 * and half-received text live in the closure of `openRoad`.
 */
import type { PageMessage } from "../shell/page-messages";
import { createDroppedFiles } from "./dropped-files";
import { drawFolderChooser, type FolderChooser } from "./folder-chooser";
import { keepPageInPlace } from "./keep-page-in-place";
import { createMenu } from "./menu";
import { drawQuestion } from "./question";
import { settleShortcuts } from "./shortcuts";
import { createWebViews } from "./web-views";
import { type BridgeSetup, type Part, type RoadDetail, type ToPage, toJson } from "./wire";
import { createZoomFactor } from "./zoom-factor";

declare global {
  var korvelSetup: BridgeSetup;
}

type Call = { resolve: (value: unknown) => void; reject: (error: Error) => void };
type Subscription = { hear: (payload: unknown) => unknown };

const setup = globalThis.korvelSetup;
const { road } = setup;
const binding: (text: string) => void = Reflect.get(globalThis, road);
// Gone before the page's own code runs, in every frame of the page.
Reflect.deleteProperty(globalThis, "korvelSetup");
// From here on `binding` is the only reference this code keeps to the function, so it has to be
// read before this deletion.
Reflect.deleteProperty(globalThis, road);

if (window === window.top) openRoad();

function openRoad(): void {
  const calls = new Map<number, Call>();
  const subscriptions = new Map<string, Set<Subscription>>();
  let lastCall = 0;
  let begun = "";
  let folderChooser: FolderChooser | null = null;

  const tell = (message: PageMessage) => binding(toJson(message));

  const api = {
    invoke(channel: string, input?: unknown): Promise<unknown> {
      return new Promise((resolve, reject) => {
        const id = ++lastCall;
        tell({ kind: "call", id, channel, input: input ?? {} });
        // Stored only after `tell`: if the input cannot be turned into JSON, the throw rejects the
        // promise and leaves no entry behind.
        calls.set(id, { resolve, reject });
      });
    },
    on(event: string, listener: (payload: unknown) => unknown): () => void {
      // A new object for each call lets the same function be registered twice, and each returned
      // function removes only its own registration.
      const subscription = { hear: listener };
      const heard = subscriptions.get(event) ?? new Set();
      subscriptions.set(event, heard.add(subscription));
      return () => heard.delete(subscription);
    },
    zoomFactor: createZoomFactor(window),
  };
  Object.defineProperty(globalThis, "korvel", { value: Object.freeze(api), enumerable: true });
  const report = (what: unknown) => tell({ kind: "report", report: what });
  Object.defineProperty(globalThis, "korvelReport", { value: report });

  addEventListener(road, (event) => {
    if (!(event instanceof CustomEvent)) return;
    const { files, messages = [] }: RoadDetail = event.detail;
    // The dispatcher hands in the array and can read it as soon as the dispatch returns. It is
    // filled before the messages are handled, because a "dropped-files" message clears the held
    // files.
    files?.push(...droppedFiles.files());
    const heard: number[] = [];
    for (const message of messages.flatMap(putTogether)) {
      if (message.kind === "menu") menu.show(message.entries);
      else if (message.kind === "web-view") webViews.obey(message.view, message.order);
      else if (message.kind === "dropped-files") droppedFiles.goOn(message.addresses);
      else if (message.kind === "folder-chooser") {
        folderChooser?.close();
        folderChooser = drawFolderChooser(message.words, message.place, tell);
      } else if (message.kind === "folder-place") folderChooser?.show(message.place);
      else if (message.kind === "folder-not-made") folderChooser?.refuseName();
      else if (message.kind === "question") drawQuestion(message.question, tell);
      else if (message.kind !== "event") settle(message);
      else if (hear(message)) heard.push(message.id);
    }
    // Events whose listeners returned promises are missing here; `hear` reports those one by one
    // later.
    if (heard.length > 0) tell({ kind: "heard", events: heard });
  });

  // Parts "[1" and ",2]" give nothing and then the message [1,2], after which `begun` is empty
  // again. There is one buffer, so the parts of two messages must not be mixed.
  function putTogether(message: ToPage | Part): ToPage[] {
    if (message.kind !== "part") return [message];
    const text = begun + message.text;
    begun = message.isLast ? "" : text;
    return message.isLast ? [JSON.parse(text)] : [];
  }

  function settle(message: ToPage & { kind: "answer" | "failure" }): void {
    const call = calls.get(message.id);
    // Removed before settling, so a second answer to the same id finds no call and does nothing.
    calls.delete(message.id);
    if (message.kind === "answer") call?.resolve(message.value);
    else call?.reject(new Error(message.message));
  }

  /** True when the event's listeners are done with it already. */
  function hear({ id, name, payload }: ToPage & { kind: "event" }): boolean {
    const slow: Promise<unknown>[] = [];
    // Goes through a copy, so listeners added or removed by a listener take effect from the next
    // event on.
    for (const subscription of [...(subscriptions.get(name) ?? [])]) {
      try {
        const result = subscription.hear(payload);
        if (result instanceof Promise) slow.push(result);
      } catch (error) {
        // One throwing listener neither stops the others nor keeps the event from counting as
        // heard.
        reportError(error);
      }
    }
    if (slow.length === 0) return true;
    // A rejected promise counts as done too, so the shell is told in either case.
    Promise.allSettled(slow).then(() => tell({ kind: "heard", events: [id] }));
    return false;
  }

  addEventListener("load", () => tell({ kind: "loaded" }));
  // `buffered` also delivers a paint that came before this line, and disconnecting keeps the
  // message to one.
  new PerformanceObserver((_, observer) => {
    observer.disconnect();
    tell({ kind: "drawn" });
  }).observe({ type: "paint", buffered: true });

  keepPageInPlace(tell);
  settleShortcuts(setup, tell);
  // The `road` listener above reads this and the next two constants, so they must be set before a
  // message for them arrives.
  const menu = createMenu(tell);
  const droppedFiles = createDroppedFiles(tell);
  const webViews = createWebViews({ setup, addressesOf: droppedFiles.addressesOf, tell });

  const darkness = matchMedia("(prefers-color-scheme: dark)");
  const tellOfWindow = () =>
    tell({
      kind: "window-changed",
      hasFocus: document.hasFocus(),
      prefersDark: darkness.matches,
    });
  for (const name of ["focus", "blur", "resize"]) addEventListener(name, tellOfWindow);
  document.addEventListener("visibilitychange", tellOfWindow);
  darkness.addEventListener("change", tellOfWindow);
  tellOfWindow();
}

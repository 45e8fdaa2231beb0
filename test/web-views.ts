/*
 * Drives a real headless browser over a pipe and offers its pages through the shell's web view
 * interface. `create` returns at once while the page opens in the background, and the methods that
 * speak to the page await `opened` first. Events from the browser keep `frames`, `history` and
 * `isLoading` current and are passed on to listeners. Questions such as `address` are answered
 * from that copy without waiting, so history is read again before a navigation is told. Views with
 * the same partition share one browser context.
 */
import { spawn } from "node:child_process";
import { once } from "node:events";
import type { Readable, Writable } from "node:stream";
import type { Protocol } from "devtools-protocol";
import { onTestFinished } from "vitest";
import { createListeners } from "../shared/listeners";
import { findBrowser } from "../src/shell/find-browser";
import { guardPage } from "../src/shell/guard-page";
import { createPipeClient, type Session } from "../src/shell/pipe-client";
import type {
  ConsoleMessage,
  HistoryStep,
  PageRequest,
  ShellWebView,
  ShellWebViews,
  WebViewSettings,
} from "../src/shell/shell";
import { temporaryFolder } from "./temporary-folder";

/**
 * Real pages that nobody sees, for tests of what drives them. The names under "test" lead to this
 * computer, and stand for the internet.
 */
export async function startWebViews(): Promise<ShellWebViews> {
  const program = findBrowser();
  if (!program) throw new Error("These tests need a browser.");
  const switches = [
    "--headless",
    "--remote-debugging-pipe",
    `--user-data-dir=${temporaryFolder()}`,
    "--host-resolver-rules=MAP *.test 127.0.0.1",
    // All frames of a page speak through its one session.
    "--disable-features=IsolateOrigins,site-per-process",
    "--disable-site-isolation-trials",
    ...(process.getuid?.() === 0 ? ["--no-sandbox"] : []),
  ];
  const child = spawn(program, switches, {
    stdio: ["ignore", "ignore", "ignore", "pipe", "pipe"],
  });
  // Named from this side: the browser reads its commands from descriptor 3 and writes its answers
  // to descriptor 4.
  const [, , , output, input] = child.stdio;
  const { browser, session, endSession } = createPipeClient({
    input: input as Readable,
    output: output as Writable,
  });
  const openings: Promise<unknown>[] = [];
  // Pages still being opened are waited for, whether they succeed or fail, before the browser is
  // closed. The wait for the exit begins before the command is sent, so that a quick exit is not
  // missed.
  onTestFinished(async () => {
    await Promise.allSettled(openings);
    const end = once(child, "exit");
    browser.tell("Browser.close");
    await end;
  });

  browser.tell("Target.setDiscoverTargets", { discover: true });
  browser.on("Target.targetCreated", ({ targetInfo: { targetId, openerId } }) => {
    // A page with an opener was opened by another page. It is closed here, and the guard hears of
    // the request through `Page.windowOpen`.
    if (openerId) browser.tell("Target.closeTarget", { targetId });
  });

  browser.on("Target.detachedFromTarget", ({ sessionId }) => endSession(sessionId));

  // Holds promises, not finished ids. Two views of one partition that open at the same moment then
  // share a context, since the second finds the promise of the first.
  const contexts = new Map<string, Promise<string>>();
  async function open({ partition }: WebViewSettings) {
    const context =
      contexts.get(partition) ??
      browser.ask("Target.createBrowserContext").then(({ browserContextId }) => {
        // Downloads are refused, yet their events still come, and `onDownload` depends on those.
        const behavior = { behavior: "deny", browserContextId, eventsEnabled: true } as const;
        browser.tell("Browser.setDownloadBehavior", behavior);
        return browserContextId;
      });
    contexts.set(partition, context);
    const browserContextId = await context;
    const { targetId } = await browser.ask("Target.createTarget", {
      url: "about:blank",
      browserContextId,
    });
    // With `flatten`, messages of the page travel over the same pipe, marked with their session
    // id.
    const attach = { targetId, flatten: true };
    const { sessionId } = await browser.ask("Target.attachToTarget", attach);
    return { targetId, page: session(sessionId) };
  }

  function create(settings: WebViewSettings): ShellWebView {
    const navigated = createListeners<[{ isSameDocument: boolean }]>();
    const failed = createListeners<[{ code: number; isMainFrame: boolean }]>();
    const loadingChanged = createListeners<[boolean]>();
    const titleChanged = createListeners();
    const printed = createListeners<[ConsoleMessage]>();
    const requested = createListeners<[PageRequest]>();
    const ended = createListeners<[{ id: string; status: number | null }]>();
    const downloaded = createListeners<[string]>();

    // The address of each frame seen so far, by frame id. Console messages and requests name a
    // frame or a script context, and are traced back to an address through these two maps.
    const frames = new Map<string, string>();
    const contextFrames = new Map<number, string>();
    let history: Protocol.Page.GetNavigationHistoryResponse = { currentIndex: 0, entries: [] };
    let isLoading = false;
    let isClosed = false;

    async function readHistory(page: Session) {
      // A page that is just being replaced has none to tell.
      history = await page.ask("Page.getNavigationHistory").catch(() => history);
    }

    const opened = open(settings).then(async ({ targetId, page }) => {
      const addressOf = (frame: string) => frames.get(frame) ?? "";
      page.on("Page.frameNavigated", async ({ frame }) => {
        frames.set(frame.id, frame.url);
        // The main frame has the same id as its target, so this leaves out frames inside the page.
        if (frame.id !== targetId) return;
        // Must come before the listeners are told, or one that asks for `address` would get the
        // page before.
        await readHistory(page);
        // A failed load also arrives as a navigation, to the browser's error page. The code told
        // is the same for every cause.
        if (frame.unreachableUrl) failed.tell({ code: -102, isMainFrame: true });
        else navigated.tell({ isSameDocument: false });
      });
      page.on("Page.navigatedWithinDocument", async ({ frameId }) => {
        if (frameId !== targetId) return;
        await readHistory(page);
        navigated.tell({ isSameDocument: true });
      });
      const setLoading = (next: boolean) => (event: { frameId: string }) => {
        if (event.frameId !== targetId) return;
        isLoading = next;
        loadingChanged.tell(next);
      };
      page.on("Page.frameStartedLoading", setLoading(true));
      page.on("Page.frameStoppedLoading", async (event) => {
        // The title came with the page.
        await readHistory(page);
        titleChanged.tell();
        setLoading(false)(event);
      });
      page.on("Page.windowOpen", ({ url }) => settings.guard.windowAsked(url, "foreground-tab"));
      page.on("Page.javascriptDialogOpening", ({ type }) => {
        // A page that asks whether to leave is answered yes, so that navigation goes on. Other
        // dialogs stay open, and hold up the script that opened them until `run` is aborted.
        if (type === "beforeunload") page.tell("Page.handleJavaScriptDialog", { accept: true });
      });
      browser.on("Browser.downloadWillBegin", ({ frameId, url }) => {
        // This event comes for the whole browser, so each view picks out the downloads that began
        // in its own frames.
        if (frames.has(frameId)) downloaded.tell(url);
      });
      page.on("Runtime.executionContextCreated", ({ context: { id, auxData } }) => {
        contextFrames.set(id, auxData.frameId);
      });
      page.on("Runtime.consoleAPICalled", ({ type, args, executionContextId }) => {
        // Plain values come as `value`, objects mostly with a description alone: `console.log("a",
        // {})` gives "a Object".
        printed.tell({
          level: type,
          text: args.map(({ value, description }) => value ?? description).join(" "),
          frameAddress: addressOf(contextFrames.get(executionContextId) ?? ""),
        });
      });
      page.on("Network.requestWillBeSent", ({ requestId, request, type, frameId = "" }) => {
        requested.tell({
          id: requestId,
          method: request.method,
          address: request.url,
          isNavigation: type === "Document",
          frameAddress: addressOf(frameId),
        });
      });
      // Keeps a request from ending twice, once with its status and again with null when the rest
      // of its answer fails.
      const answered = new Set<string>();
      page.on("Network.responseReceived", ({ requestId, response: { status } }) => {
        answered.add(requestId);
        ended.tell({ id: requestId, status });
      });
      page.on("Network.loadingFailed", ({ requestId }) => {
        // A page may drop an answer that it has begun to read.
        if (!answered.has(requestId)) ended.tell({ id: requestId, status: null });
      });
      // Guard and listeners are set up before the domains are enabled, because `Runtime.enable` at
      // once reports the contexts that already exist.
      guardPage(page, targetId, settings.guard);
      page.tell("Network.enable");
      page.tell("Runtime.enable");
      await page.ask("Page.enable");
      return { targetId, page };
    });

    // The blank page that a view starts with counts as no entry. With entries blank, A and B and
    // the current index 1, a step of -1 gives undefined, 0 gives A and 1 gives B.
    const entryAt = (step: number) => {
      const entry = history.entries[history.currentIndex + step];
      return entry?.url === "about:blank" ? undefined : entry;
    };
    openings.push(opened);
    const neighbour = (to: HistoryStep) => entryAt(to === "back" ? -1 : 1);
    // Settles at the next navigation of the main frame. The listener stays afterwards, but
    // resolving again changes nothing.
    const arrived = () => new Promise<void>((resolve) => void navigated.add(() => resolve()));

    return {
      // The place in the window is left out, as a page without a window has only a size.
      async setBounds({ width, height }) {
        const { page } = await opened;
        const metrics = { width, height, deviceScaleFactor: 1, mobile: false };
        page.tell("Emulation.setDeviceMetricsOverride", metrics);
      },
      setVisible() {},
      setBackground() {},
      async close() {
        if (isClosed) return;
        // Set before the wait for `opened`, so that a second call in the meantime does nothing.
        isClosed = true;
        browser.tell("Target.closeTarget", { targetId: (await opened).targetId });
      },
      isClosed: () => isClosed,

      async load(url) {
        // The browser reports an address that it could not load inside a normal answer, so this is
        // turned into an error here.
        const { errorText } = await (await opened).page.ask("Page.navigate", { url });
        if (errorText) throw new Error(errorText);
      },
      async reload() {
        const { page } = await opened;
        page.tell("Page.reload");
        await arrived();
      },
      async step(to) {
        const { page } = await opened;
        const entry = neighbour(to);
        if (entry) page.tell("Page.navigateToHistoryEntry", { entryId: entry.id });
        await arrived();
      },
      addressAt: (to) => neighbour(to)?.url ?? null,
      address: () => entryAt(0)?.url ?? "",
      title: () => entryAt(0)?.title ?? "",
      isLoading: () => isLoading,

      async run(expression, signal) {
        const { page } = await opened;
        const answer = page.ask("Runtime.evaluate", {
          expression,
          awaitPromise: true,
          returnByValue: true,
          userGesture: true,
        });
        // On abort the running script is stopped and a dialog that may be holding it is dismissed.
        // The caller gets the signal's reason as the error, even if the page never answers.
        const end = once(signal, "abort").then(() => {
          page.tell("Runtime.terminateExecution");
          page.tell("Page.handleJavaScriptDialog", { accept: false });
          throw signal.reason;
        });
        const { result, exceptionDetails } = await Promise.race([answer, end]);
        // By the time that this is answered, moves that the script made have been told.
        await readHistory(page);
        // An exception in the page arrives as data in the answer. It is thrown only after the
        // history is read, so the address is current for a failed script too.
        if (exceptionDetails) throw new Error(exceptionDetails.exception?.description);
        return result.value;
      },
      async capture() {
        const { data } = await (await opened).page.ask("Page.captureScreenshot");
        return Buffer.from(data, "base64");
      },

      onNavigated: navigated.add,
      onLoadFailed: failed.add,
      onLoadingChange: loadingChanged.add,
      onTitleChange: titleChanged.add,
      onConsoleMessage: printed.add,
      onRequest: requested.add,
      onRequestEnd: ended.add,
      onDownload: downloaded.add,
    };
  }

  // The window is ignored, because these pages are shown in none.
  return { create: (_, settings) => create(settings) };
}

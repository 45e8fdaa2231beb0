import { createListeners } from "../../shared/listeners";
import type { Appearance } from "../../shared/window-chrome";
import {
  type ApplicationWindow,
  createApplicationWindow,
  type WindowNeeds,
} from "./application-window";
import type { BrowserPage } from "./browser";
import type { Size } from "./browser-profile";
import type { PageDialogs } from "./page-dialogs";
import type { Sender, ShellContents, ShellWindow, ShellWindows } from "./shell";
import type { ViewSurface } from "./web-views/view-surface";
import { createViewSurfaces } from "./web-views/view-surfaces";

type Answer = Parameters<ShellWindows["answerWith"]>[0];
type Needs = Omit<WindowNeeds, "answer" | "hearReport" | "askToQuit" | "hearAppearance"> & {
  /** Opens a web page that is none of Korvel's in the owner's own browser. */
  passOn: (address: string) => void;
};

export type Windows = ReturnType<typeof createWindows>;

export function createWindows(needs: Needs) {
  const { browser } = needs;
  const contentCreated = createListeners<[ShellContents]>();
  const allClosed = createListeners();
  const quitAsked = createListeners();
  const reported = createListeners<[Sender, report: unknown]>();
  const activated = createListeners();
  const notOpened = createListeners<[reason: string]>();
  const open = new Set<ApplicationWindow>();
  const awaitingPage: ApplicationWindow[] = [];
  /** Until a page has told it, there is nothing to paint in it either. */
  let appearance: Appearance = "light";
  let ahead: ApplicationWindow | null = null;
  let answer: Answer = async () => {
    throw new Error("Korvel is not ready to answer yet.");
  };

  function make(): ApplicationWindow {
    const made = createApplicationWindow({
      ...needs,
      askToQuit: quitAsked.tell,
      hearAppearance(heard) {
        appearance = heard;
      },
      answer: (...call) => answer(...call),
      hearReport: reported.tell,
    });
    awaitingPage.push(made);
    return made;
  }

  /** Opens the page of the first window while the application itself still loads. */
  function openAhead(address: string, size: Size): void {
    ahead = make();
    ahead.openAhead(address, size);
  }

  const windows: ShellWindows = {
    haveButtonsOverPage: false,
    create(settings) {
      const created = ahead && !ahead.window.isDestroyed() ? ahead : make();
      ahead = null;
      open.add(created);
      created.window.onClosed(() => {
        open.delete(created);
        if (open.size === 0) allClosed.tell();
      });
      contentCreated.tell(created.contents);
      return created.create(settings);
    },
    all: () => [...open].map(({ window }) => window),
    focused: () => [...open].find(({ hasFocus }) => hasFocus())?.window ?? null,
    keepAppearance: browser.keepAppearance,
    answerWith(newAnswer) {
      answer = newAnswer;
    },
    onReport: reported.add,
  };

  browser.onPage((page) => {
    const { openerId } = page.target;
    const expected = openerId === undefined ? awaitingPage.shift() : undefined;
    // A window may go while its page is being prepared.
    if (expected) return void expected.attach(page).catch(() => {});
    refuse(page);
    if (openerId === undefined) return hearStranger(page.target.url);
    for (const window of open) if (window.hasPage(openerId)) window.hasRefusedWindow();
  });

  /**
   * Nobody in Korvel has opened it. Somebody has followed a link, and the system took this browser for
   * the owner's; or pressed its icon in the Dock, where it lives on without windows.
   */
  function hearStranger(address: string): void {
    if (/^https?:/.test(address)) needs.passOn(address);
    else if (open.size === 0) activated.tell();
  }

  browser.onEnd((printed) => {
    const unopened = awaitingPage.splice(0);
    // The window that is about to be created starts it once more.
    if (ahead) return ahead.close();
    if (unopened.length > 0) notOpened.tell(printed);
    for (const { close } of open) close();
    // On macOS it lives on without windows, until its owner quits it.
    if (needs.setup.isMac) quitAsked.tell();
  });

  function pageDialogs(window: ShellWindow | null): PageDialogs | undefined {
    const all = [...open];
    return (all.find((candidate) => candidate.window === window) ?? all[0])?.dialogs;
  }

  /** A view over a window that is not one of these is seen nowhere. */
  function surfaceOver(window: ShellWindow): ViewSurface {
    const nowhere = { tell() {}, async tellAtOnce() {}, async showPicture() {} };
    const owner = [...open].find((candidate) => candidate.window === window);
    return (owner?.surfaces ?? createViewSurfaces(nowhere)).open();
  }

  return {
    windows,
    pageDialogs,
    surfaceOver,
    appearance: () => appearance,
    openAhead,
    onContentCreated: contentCreated.add,
    onAllClosed: allClosed.add,
    onQuitAsked: quitAsked.add,
    /** The owner wants to see Korvel, which has no window. */
    onActivated: activated.add,
    /** Tells what the browser has said last. */
    onNotOpened: notOpened.add,
  };
}

/** A window that nobody in Korvel has opened. */
function refuse({ session, target }: BrowserPage): void {
  // The page that asked for it stands still until the new one runs.
  session.tell("Runtime.runIfWaitingForDebugger");
  session.tell("Target.closeTarget", { targetId: target.targetId });
}

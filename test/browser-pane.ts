import { ok } from "node:assert/strict";
import { onTestFinished, vi } from "vitest";
import type { PaneState } from "../shared/contract/pane";
import { createListeners } from "../shared/listeners";
import { createBrowserPane } from "../src/main/browser/browser-pane";
import { createLocalApps } from "../src/main/run/local-apps";
import { sharedShell } from "./desktop";
import { INTERNET } from "./site";
import { standInWindow } from "./stand-in-window";
import { startTerminals } from "./terminals";
import { until } from "./until";

const shellOfFile = sharedShell({ paneSwitches: [INTERNET] });

/** The browser pane of a window, with real pages in it. */
export function openPane() {
  const { webViews } = shellOfFile();
  const openAddress = vi.fn(async (_address: string) => {});
  const terminals = startTerminals();
  const localApps = createLocalApps(terminals.manager);
  const browserPane = createBrowserPane({
    localApps,
    webViews,
    system: { appearance: () => "light", openAddress },
  });

  const told = createListeners();
  const { window, close } = standInWindow(() => told.tell());
  browserPane.attachBrowserPane(window);
  // Its pages go with their window.
  onTestFinished(close);

  /** Gives the first state that fits of those the window is told, however short it lasts. */
  async function becomes(fits: (state: PaneState) => boolean): Promise<PaneState> {
    const states = [browserPane.state()];
    const stop = told.add(() => states.push(browserPane.state()));
    return until(() => {
      const found = states.find(fits);
      ok(found, `The pane is still ${JSON.stringify(states.at(-1))}`);
      return found;
    }).finally(stop);
  }

  /** Puts a project on screen, whose own port this is. */
  function show(id: string, port?: number): void {
    // In which the sites of a test work.
    localApps.shown({ id, localPath: process.cwd(), port });
    browserPane.watchingProject(id);
    browserPane.follow(id);
  }

  return { browserPane, localApps, terminals, show, openAddress, becomes, close };
}

import type { WindowSession } from "../assistant/session-store";
import type { Install } from "../preview/install-button";
import type { PreviewFacts } from "../preview/preview";
import type { RunSummary } from "./run-summary";

type Seen = {
  runCard: RunSummary;
  app: WindowSession | null;
  hasApp: boolean;
  isPortTaken: boolean;
  isPython: boolean;
  /** The pane shows the app running, whoever started it. */
  runningHere: boolean;
  install: Install | null;
  startedWith: { sessionId: string; node: string | null } | undefined;
};

/** What the place where the app appears has to know of it. */
export function previewFacts(seen: Seen): PreviewFacts {
  const { runCard, app, hasApp, isPortTaken, isPython, runningHere, install, startedWith } = seen;
  return {
    state: runCard.picture === "problem" ? "empty" : runCard.picture,
    hasApp,
    isPortTaken,
    problem: runCard.picture === "problem" ? runCard.detail : null,
    isFolderGone: runCard.key === "no-folder",
    needsPython: runCard.key === "needs-python",
    printing: runCard.isSlow && app?.port === null ? app.id : null,
    trouble:
      app?.appScript && hasTrouble(runCard, app, runningHere)
        ? {
            sessionId: app.id,
            install: app.lackedPackages ? install : null,
            script: app.appScript,
            python: isPython,
            exitCode: app.exitCode,
            hasServed: app.hasServed,
            node: startedWith?.sessionId === app.id ? startedWith.node : null,
          }
        : null,
  };
}

function hasTrouble(runCard: RunSummary, app: WindowSession, runningHere: boolean): boolean {
  // Some commands leave the app behind and end well; others end so because its port is taken.
  const hasEnded = app.status === "exited" && runCard.key !== "stopped";
  return hasEnded && (runCard.hasFailed || !runningHere);
}

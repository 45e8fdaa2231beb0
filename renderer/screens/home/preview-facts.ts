import type { WindowSession } from "../assistant/session-store";
import type { Install } from "../preview/install-button";
import type { PreviewFacts } from "../preview/preview";
import type { RunSummary } from "./run-summary";

type Seen = {
  run: RunSummary;
  app: WindowSession | null;
  hasApp: boolean;
  isPython: boolean;
  /** The pane shows the app running, whoever started it. */
  runningHere: boolean;
  install: Install | null;
  lastStart: { sessionId: string; node: string | null } | undefined;
};

/** What the place where the app appears has to know of it. */
export function previewFacts(seen: Seen): PreviewFacts {
  const { run, app, hasApp, isPython, runningHere, install, lastStart } = seen;
  const state = run.picture === "problem" ? "empty" : run.picture;
  // The page needs a moment too.
  const isStarting = run.isUnderWay && !run.isSlow;
  return {
    state: isStarting ? "starting" : state,
    hasApp,
    problem: run.picture === "problem" ? run.detail : null,
    isFolderGone: run.key === "no-folder",
    needsPython: run.key === "needs-python",
    printing: run.key === "starting" && run.isSlow && app ? app.id : null,
    trouble:
      app?.appScript && hasTrouble(run, app, runningHere)
        ? {
            sessionId: app.id,
            isRunning: app.status === "running",
            hasServed: app.hasServed,
            install: app.lackedPackages ? install : null,
            script: app.appScript,
            python: isPython,
            exitCode: app.exitCode,
            node: lastStart?.sessionId === app.id ? lastStart.node : null,
          }
        : null,
  };
}

function hasTrouble(run: RunSummary, app: WindowSession, runningHere: boolean): boolean {
  if (app.status === "running") return run.key === "silent" || run.key === "running-no-address";
  // Some commands leave the app behind and end well; others end so because its port is taken.
  return !app.stoppedByUser && (run.hasFailed || !runningHere);
}

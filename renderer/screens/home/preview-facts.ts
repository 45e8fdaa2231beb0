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
  return {
    state: run.picture === "problem" ? "empty" : run.picture,
    hasApp,
    problem: run.picture === "problem" ? run.detail : null,
    isFolderGone: run.key === "no-folder",
    needsPython: run.key === "needs-python",
    printing: run.isSlow && app?.port === null ? app.id : null,
    trouble:
      app?.appScript && hasTrouble(run, app, runningHere)
        ? {
            sessionId: app.id,
            install: app.lackedPackages ? install : null,
            script: app.appScript,
            python: isPython,
            exitCode: app.exitCode,
            hasServed: app.hasServed,
            node: lastStart?.sessionId === app.id ? lastStart.node : null,
          }
        : null,
  };
}

function hasTrouble(run: RunSummary, app: WindowSession, runningHere: boolean): boolean {
  // Some commands leave the app behind and end well; others end so because its port is taken.
  return app.status === "exited" && !app.stoppedByUser && (run.hasFailed || !runningHere);
}

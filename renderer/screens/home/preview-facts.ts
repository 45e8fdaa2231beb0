import type { WindowSession } from "../assistant/session-store";
import type { PreviewFacts } from "../preview/preview";
import type { RunSummary } from "./run-summary";

type Seen = {
  run: RunSummary;
  app: WindowSession | null;
  hasApp: boolean;
  isPython: boolean;
  /** The pane shows the app running, whoever started it. */
  runningHere: boolean;
  lastStart: { sessionId: string; node: string | null } | undefined;
};

/** What the place where the app appears has to know of it. */
export function previewFacts(seen: Seen): PreviewFacts {
  const { run, app, hasApp, isPython, runningHere, lastStart } = seen;
  // An app that ends well because its port is taken is not up either.
  const hasEnded = app?.status === "exited" && !app.stoppedByUser;
  return {
    address: run.address?.replace(/^https?:\/\//, "") ?? null,
    state: run.picture === "problem" ? "empty" : run.picture,
    hasApp,
    problem: run.picture === "problem" ? run.detail : null,
    needsPython: run.key === "needs-python",
    trouble:
      hasEnded && app.appScript && !runningHere
        ? {
            sessionId: app.id,
            script: app.appScript,
            python: isPython,
            exitCode: app.exitCode,
            node: lastStart?.sessionId === app.id ? lastStart.node : null,
          }
        : null,
  };
}

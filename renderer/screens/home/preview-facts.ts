import type { WindowSession } from "../assistant/session-store";
import type { PreviewFacts } from "../preview/preview";
import type { PreviewState } from "../preview/preview-words";
import type { RunKey, RunSummary } from "./run-summary";

/** In these nothing is known of the app, which may well be there. */
const PROBLEMS: RunKey[] = ["check-failed", "no-folder", "package-file-unreadable", "no-project"];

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
  const hasEnded = ["crashed", "never-started", "finished"].includes(run.key);
  return {
    address: run.address?.replace(/^https?:\/\//, "") ?? null,
    state: previewStateFor(run.key),
    hasApp,
    problem: PROBLEMS.includes(run.key) ? run.detail : null,
    needsPython: run.key === "needs-python",
    trouble:
      hasEnded && app?.appScript && !runningHere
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

function previewStateFor(key: RunKey): PreviewState {
  switch (key) {
    case "running-address":
      return "running";
    case "starting":
    case "running-no-address":
      return "starting";
    case "stopped":
    case "finished":
    case "crashed":
    case "never-started":
      return "stopped";
    default:
      return "empty";
  }
}

import { t } from "../../../shared/texts/lookup";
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
  lacksPackages: boolean;
  /** The pane shows the app running, whoever started it. */
  runningHere: boolean;
  install: Install | null;
  startedWith: { sessionId: string; node: string | null } | undefined;
};

/** What the place where the app appears has to know of it. */
export function previewFacts(seen: Seen): PreviewFacts {
  const { runCard, app, hasApp, isPortTaken, isPython, runningHere, install, startedWith } = seen;
  const { key, picture, detail } = runCard;
  // Words for an empty folder would be gone again before anybody could read them.
  const wayOn = key === "checking" ? "" : null;
  // Without them its start would fail.
  const needsPackages = key === "not-started" && seen.lacksPackages;
  const wayOnWithApp = needsPackages ? t("home.trouble.lacksPackages") : detail;
  return {
    state: picture === "problem" || picture === "built" ? "empty" : picture,
    isNewRun: app?.status === "running" && !app.hasServed,
    hasApp,
    isPortTaken,
    wayOn: picture === "built" ? wayOnWithApp : wayOn,
    problem: picture === "problem" ? detail : null,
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

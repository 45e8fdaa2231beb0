import { t } from "../../../shared/texts/lookup";
import type { Tone } from "../../widgets/tone";
import type { RunSummary } from "./run-summary";

export type HomeStatus = {
  tone: Tone;
  text: string;
  /** A sentence to read with it. */
  beside: string | null;
};

type Seen = {
  run: RunSummary;
  hasApp: boolean;
  /** What to do about a folder without an app. */
  doorHint: string;
  /** Something answers for this project, whoever started it. */
  appAnswers: boolean;
};

export function homeStatus({ run, hasApp, doorHint, appAnswers }: Seen): HomeStatus {
  const running = { tone: "good", text: t("home.status.running") } as const;
  const nothingBuilt: HomeStatus = {
    tone: "muted",
    text: t("home.status.nothingBuilt"),
    beside: doorHint,
  };

  switch (run.key) {
    case "running-address":
      return { ...running, beside: null };
    case "running-no-address":
      return { ...running, beside: run.detail };
    case "starting":
      return { tone: "attn", text: t("home.status.starting"), beside: null };
  }
  if (appAnswers) return { ...running, beside: null };
  switch (run.key) {
    case "stopped":
      return { tone: "muted", text: t("home.status.stopped"), beside: null };
    case "finished":
    case "crashed":
    case "never-started":
      return { tone: "muted", text: t("home.status.stopped"), beside: run.detail };
    case "checking":
      return { tone: "muted", text: t("home.status.checking"), beside: null };
    case "no-package-file":
    case "no-scripts":
    case "no-runnable-script":
      return nothingBuilt;
    case "not-started":
      return hasApp
        ? { tone: "muted", text: t("home.status.notRunning"), beside: null }
        : nothingBuilt;
    case "needs-python":
      return { tone: "attn", text: t("home.status.needsPython"), beside: run.detail };
    case "needs-packages":
      return { tone: "muted", text: t("home.status.notSetUp"), beside: run.detail };
    case "cannot-start-yet":
      return { tone: "muted", text: t("home.status.notReady"), beside: run.detail };
    case "check-failed":
    case "no-folder":
    case "package-file-unreadable":
    case "no-project":
      return { tone: "attn", text: t("panes.run.title"), beside: run.detail };
  }
}

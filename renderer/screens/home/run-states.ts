import type { TextKey } from "../../../shared/texts/catalogue";
import { t } from "../../../shared/texts/lookup";
import type { Tone } from "../../widgets/tone";
import type { PreviewState } from "../preview/preview-words";

type Columns = [
  tone: Tone,
  pill: TextKey,
  /** What there is to read with the pill: why it is so, or what to do about an empty folder. */
  beside: "detail" | "door-hint" | null,
  /** What stands in the app's place while there is no page. */
  picture: PreviewState | "built" | "problem",
  /** What the header offers for an app that is there. */
  button: "start" | "stop" | null,
];

/** What Home shows and offers, by whether the app runs on this computer and, if not, why not. */
const RUN_STATES = {
  starting: ["attn", "home.status.starting", null, "starting", "stop"],
  "running-address": ["good", "home.status.running", null, "running", "stop"],
  "running-no-address": ["attn", "home.status.silent", "detail", "starting", "stop"],
  silent: ["attn", "home.status.silent", "detail", "starting", "stop"],
  stopped: ["muted", "home.status.stopped", null, "stopped", "start"],
  finished: ["muted", "home.status.stopped", "detail", "stopped", "start"],
  "never-started": ["muted", "home.status.stopped", "detail", "stopped", "start"],
  crashed: ["muted", "home.status.stopped", "detail", "stopped", "start"],
  checking: ["muted", "home.status.checking", null, "empty", "start"],
  "not-started": ["muted", "home.status.notRunning", null, "built", "start"],
  "no-package-file": ["muted", "home.status.nothingBuilt", "door-hint", "empty", null],
  "no-scripts": ["muted", "home.status.nothingBuilt", "door-hint", "empty", null],
  "no-runnable-script": ["muted", "home.status.nothingBuilt", "door-hint", "empty", null],
  "needs-python": ["attn", "home.status.needsPython", "detail", "empty", null],
  "needs-packages": ["muted", "home.status.notSetUp", "detail", "built", null],
  "cannot-start-yet": ["muted", "home.status.notReady", "detail", "built", null],
  "check-failed": ["attn", "panes.run.title", "detail", "problem", "start"],
  "no-project": ["attn", "panes.run.title", "detail", "problem", null],
  "no-folder": ["attn", "panes.run.title", "detail", "problem", null],
  "package-file-unreadable": ["attn", "panes.run.title", "detail", "problem", null],
} satisfies Record<string, Columns>;

export type RunKey = keyof typeof RUN_STATES;

/** Why it is so, in a sentence. */
const DETAILS: Record<RunKey, TextKey> = {
  starting: "panes.run.starting",
  "running-address": "panes.run.runningAddress",
  "running-no-address": "panes.run.runningNoAddress",
  silent: "home.preview.stoppedAnswering.body",
  stopped: "panes.run.stopped",
  finished: "panes.run.finished",
  "never-started": "panes.run.neverStarted",
  crashed: "panes.run.crashed",
  checking: "panes.run.checking",
  "not-started": "panes.run.notStarted",
  "no-package-file": "panes.run.noPackageFile",
  "no-scripts": "panes.run.noScripts",
  "no-runnable-script": "panes.run.noRunnableScript",
  "needs-python": "main.python.needsSentence",
  "needs-packages": "panes.run.needsPackages",
  "cannot-start-yet": "panes.run.cannotStartYet",
  "check-failed": "panes.run.checkFailed",
  "no-project": "panes.run.noProject",
  "no-folder": "panes.run.noFolder",
  "package-file-unreadable": "panes.run.packageFileUnreadable",
};

export function runState(key: RunKey) {
  const [tone, pill, beside, picture, button]: Columns = RUN_STATES[key];
  return {
    detail: DETAILS[key],
    tone,
    pill,
    beside,
    picture,
    button,
    isUnderWay: button === "stop",
    hasFailed: key === "crashed" || key === "never-started",
  };
}

/** What the pill may say. */
export function allPills(): string[] {
  return [...new Set(Object.values(RUN_STATES).map(([, pill]) => t(pill)))];
}

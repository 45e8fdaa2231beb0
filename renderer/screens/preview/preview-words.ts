import type { TextKey } from "../../../shared/texts/catalogue";
import { t } from "../../../shared/texts/lookup";
import type { Mood } from "./app-picture";

/** How far the project's app is, as the place where it appears tells it. */
export type PreviewState = "running" | "starting" | "stopped" | "empty";

export type PanelWords = {
  heading: string;
  body: string;
  mood: Mood;
  showExamples: boolean;
  tryAgain: boolean;
};

type Pane = { showsPage: boolean; stopped: boolean; waiting: boolean };
type App = {
  hasApp: boolean;
  ownPortAnswers: boolean;
  isPortTaken: boolean;
  wayOn: string | null;
  problem: string | null;
};

/** What stands in the app's place while there is no page. It names no button that is not in sight. */
export function previewWords(state: PreviewState, pane: Pane, app: App): PanelWords | null {
  const isUnderWay = state === "running" || state === "starting";
  if (pane.stopped && isUnderWay) return panel("stoppedAnswering", true);
  if (pane.stopped && state === "empty" && !app.problem && !app.isPortTaken) {
    return panel("nothingAnswering", true);
  }
  if (pane.showsPage) return null;
  if (state === "running" || (pane.waiting && isUnderWay)) return panel("waitingApp", true);
  if (pane.waiting) return panel("waitingPage", true);
  if (state === "starting") return panel("starting");
  if (state === "empty" && app.problem) return problemPanel(app.problem);
  if (state === "empty" && app.hasApp && app.isPortTaken) return panel("portTaken");
  if (state === "empty" && app.wayOn !== null) return { ...panel("empty"), body: app.wayOn };
  if (state === "empty") return { ...panel("empty"), showExamples: true };
  if (!app.hasApp) return panel("nothingToStart");
  const isAnswered = app.ownPortAnswers || app.isPortTaken;
  return isAnswered ? panel("somethingAnswering") : panel("notRunning");
}

export function coveredPanel(): PanelWords {
  return panel("covered");
}

/** Whoever misses an app is not to read that one can be built here. */
export function problemPanel(body: string): PanelWords {
  const heading = t("panes.run.title");
  return { heading, body, mood: "trouble", showExamples: false, tryAgain: false };
}

function panel(name: keyof typeof WORDS, tryAgain = false): PanelWords {
  const [heading, body, mood] = WORDS[name];
  return { heading: t(heading), body: t(body), mood, showExamples: false, tryAgain };
}

const WORDS = {
  stoppedAnswering: [
    "home.preview.stoppedAnswering.heading",
    "home.preview.stoppedAnswering.body",
    "asleep",
  ],
  covered: ["home.preview.covered.heading", "home.preview.covered.body", "asleep"],
  nothingAnswering: [
    "home.preview.nothingAnswering.heading",
    "home.preview.nothingAnswering.body",
    "asleep",
  ],
  waitingApp: ["home.preview.waitingApp.heading", "home.preview.waitingApp.body", "busy"],
  waitingPage: ["home.preview.waitingPage.heading", "home.preview.waitingPage.body", "busy"],
  starting: ["home.preview.starting.heading", "home.preview.starting.body", "busy"],
  nothingToStart: [
    "home.preview.nothingToStart.heading",
    "home.preview.nothingToStart.body",
    "asleep",
  ],
  somethingAnswering: [
    "home.preview.somethingAnswering.heading",
    "home.preview.somethingAnswering.body",
    "asleep",
  ],
  portTaken: ["home.preview.somethingAnswering.heading", "home.preview.portTaken.body", "asleep"],
  notRunning: ["home.preview.notRunning.heading", "home.preview.notRunning.body", "asleep"],
  empty: ["home.preview.empty.heading", "home.preview.empty.body", "fresh"],
} satisfies Record<string, [heading: TextKey, body: TextKey, mood: Mood]>;

import { expect, test } from "vitest";
import { type PreviewState, previewWords } from "./preview-words";

const nothing = { showsPage: false, stopped: false, waiting: false };
const app = { hasApp: true, ownPortAnswers: false, isPortTaken: false, wayOn: null, problem: null };

test.each<{
  state: PreviewState;
  pane?: Partial<typeof nothing>;
  is?: { hasApp?: boolean; ownPortAnswers?: boolean; isPortTaken?: boolean; problem?: string };
  heading: string | undefined;
  tryAgain?: boolean;
}>([
  { state: "running", pane: { showsPage: true }, heading: undefined },
  { state: "starting", heading: "Starting your app" },
  {
    state: "starting",
    pane: { stopped: true },
    heading: "Your app has stopped answering",
    tryAgain: true,
  },
  {
    state: "starting",
    pane: { waiting: true },
    heading: "Waiting for your app to answer",
    tryAgain: true,
  },
  {
    state: "empty",
    pane: { stopped: true },
    heading: "Nothing is answering at that address",
    tryAgain: true,
  },
  { state: "running", heading: "Waiting for your app to answer", tryAgain: true },
  {
    state: "empty",
    pane: { waiting: true },
    heading: "Waiting for a page from that address",
    tryAgain: true,
  },
  {
    state: "stopped",
    is: { hasApp: false, ownPortAnswers: true },
    heading: "There is nothing here to start",
  },
  {
    state: "stopped",
    is: { ownPortAnswers: true },
    heading: "Your app is not running, but something is answering",
  },
  { state: "stopped", pane: { stopped: true }, heading: "Your app is not running" },
  {
    state: "stopped",
    is: { isPortTaken: true },
    heading: "Your app is not running, but something is answering",
  },
  {
    state: "empty",
    pane: { stopped: true },
    is: { isPortTaken: true },
    heading: "Your app is not running, but something is answering",
  },
  { state: "empty", heading: "Your app will appear here" },
  { state: "empty", is: { problem: "The folder is gone." }, heading: "Your app" },
  {
    state: "empty",
    pane: { stopped: true },
    is: { problem: "The folder is gone." },
    heading: "Your app",
  },
])("$state, $pane, $is: $heading", ({ state, pane, is, heading, tryAgain = false }) => {
  const words = previewWords(state, { ...nothing, ...pane }, { ...app, ...is });
  expect(words?.heading).toBe(heading);
  if (!words) return;
  expect(words.tryAgain).toBe(tryAgain);
  expect(words.showExamples).toBe(heading === "Your app will appear here");
});

/*
 * Checks which header buttons appear for each state of a run, and in which order. The button comes
 * from runState, so the table of run states is tested along with headerActions.
 */
import { expect, test } from "vitest";
import { headerActions } from "./app-actions";
import { type RunKey, runState } from "./run-states";

/**
 * An app that can be stopped, with nothing on its port. Cases name only what differs.
 */
const built = { hasApp: true, canStop: true, somethingAnswers: false, isPortTaken: false };

test.each<{ runKey: RunKey; app?: Partial<typeof built>; buttons: string }>([
  { runKey: "not-started", buttons: "start" },
  { runKey: "crashed", app: { somethingAnswers: true }, buttons: "open-browser move-port" },
  { runKey: "stopped", app: { isPortTaken: true }, buttons: "move-port open-browser" },
  { runKey: "starting", app: { somethingAnswers: true }, buttons: "open-browser stop" },
  { runKey: "running-address", app: { canStop: false }, buttons: "open-browser" },
  { runKey: "running-address", app: { hasApp: false }, buttons: "open-browser stop" },
  { runKey: "no-package-file", app: { hasApp: false, somethingAnswers: true }, buttons: "" },
  { runKey: "needs-packages", buttons: "" },
])("$runKey, $app: $buttons", ({ runKey, app, buttons }) => {
  // Later spreads win, and a case without app spreads undefined, which adds nothing.
  const { primary, secondary } = headerActions({
    ...built,
    ...app,
    button: runState(runKey).button,
  });
  // The primary button is put first, so "open-browser stop" means open-browser is primary. No
  // buttons give an empty string.
  const drawn = primary ? [primary, ...secondary] : secondary;
  expect(drawn.map(({ action }) => action).join(" ")).toBe(buttons);
});

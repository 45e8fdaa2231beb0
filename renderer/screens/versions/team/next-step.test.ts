/*
 * Checks the next step and the journey together, from one table of team states. Each row changes a
 * usual state on a branch, then names the sentence and the buttons that must come out, and for
 * some rows the small words of the journey. Several rows set more than one condition at once,
 * which pins down the order in which `nextStepFor` decides.
 */
import { expect, test } from "vitest";
import type { PrState, TeamState } from "../../../../shared/contract/team";
import { ON_BRANCH } from "../../../../test/window/on-branch";
import { journeyFor } from "./journey-steps";
import { nextStepFor } from "./next-step";

/**
 * Spread into the pull requests below; the number is what the journey shows as "#7".
 */
const pr = { number: 7, url: "" };
/**
 * Two files, so the sentence must count "2 files".
 */
const conflict = { files: ["a", "b"], from: "main", into: "pickup-times", person: "Ben" };
/**
 * `why` is what the next step says, while `reason` picks the short words in the journey.
 */
const blocked: PrState = {
  kind: "blocked",
  ...pr,
  why: "It conflicts with main. Sync with main to fix it.",
  conflicts: true,
  reason: "conflicts",
};

// The first row has a conflict, a blocked pull request and a refused push together, and the
// conflict must win. A change in the order of the checks in `nextStepFor` shows up in rows like
// this.
test.each<{
  /**
   * Laid over `ON_BRANCH` one level deep, so a `pr` given here replaces the whole pull request.
   */
  state: Partial<TeamState>;
  known?: Partial<Parameters<typeof nextStepFor>[1]>;
  says: string;
  /**
   * In the order on the screen; "! " stands before the primary one.
   */
  buttons: string[];
  /**
   * The small words of the four steps, joined by " | ", or "none" where there is no journey. Left
   * out, the journey is not checked.
   */
  journey?: string;
}>([
  {
    state: { conflict, pr: blocked },
    known: { refusedMain: true },
    says: "Merge conflict in 2 files",
    buttons: ["! Ask your assistant to fix it", "Cancel the merge"],
    journey: "pickup-times | #7 | Conflicts with main | ",
  },
  {
    state: { conflict },
    known: { isFixing: true },
    says: "Your assistant is fixing the conflict…",
    buttons: ["Cancel the merge"],
  },
  {
    state: { branch: "main" },
    known: { refusedMain: true },
    says: "GitHub only takes changes to main through a pull request",
    buttons: ["! Move my versions to a new branch"],
    journey: "none",
  },
  {
    state: { remote: "none", connected: false },
    says: "Connect GitHub to share this app",
    buttons: ["! Connect GitHub"],
    journey: "none",
  },
  {
    state: { remote: "none" },
    says: "This app isn't on GitHub yet",
    buttons: ["! Put it on GitHub"],
  },
  {
    state: { remote: "other", mainAhead: 1 },
    says: "This app is shared somewhere other than GitHub",
    buttons: ["Bring main's latest in"],
  },
  {
    state: { connected: false },
    says: "Connect GitHub to sync",
    buttons: ["! Connect GitHub"],
    journey: "pickup-times | Not created yet |  | ",
  },
  {
    state: { connected: false },
    known: { isVaultLocked: true },
    says: "Korvel can't open your saved connections",
    buttons: ["! Try again"],
  },
  {
    state: { branch: "main", signedOut: true },
    says: "Connect GitHub to sync",
    buttons: ["! Connect GitHub"],
    journey: "none",
  },
  {
    state: { branch: "", remote: "none", connected: false },
    known: { isOnNoBranch: true },
    says: "Branch: none",
    buttons: ["! New branch"],
    journey: "none",
  },
  {
    state: { branch: "main", behind: 2 },
    says: "main is what the whole team shares",
    buttons: ["! New branch"],
  },
  {
    state: { mainAhead: 1 },
    says: "Happy with it? Create a pull request",
    buttons: ["! Create pull request", "Bring main's latest in"],
  },
  {
    state: { pr: { kind: "none", isUnknown: true }, problem: "Could not reach GitHub." },
    says: "Could not reach GitHub.",
    buttons: ["! Try again"],
    journey: "pickup-times |  |  | ",
  },
  {
    state: { pr: { kind: "waiting", ...pr, reviewers: [] } },
    says: "Waiting for your team to review",
    buttons: ["Open on GitHub"],
    journey: "pickup-times | #7 | Waiting | ",
  },
  {
    state: { pr: { kind: "changes", ...pr, by: "ben", said: "Shorter" } },
    known: { isAssistantRunning: false },
    says: "ben requested a change",
    buttons: ["Open on GitHub", "! Start Claude and ask it"],
    journey: "pickup-times | #7 | Changes requested | ",
  },
  {
    state: { pr: blocked, mainAhead: 1 },
    says: "It conflicts with main. Sync with main to fix it.",
    buttons: ["Open on GitHub", "! Bring main's latest in"],
  },
  {
    state: { pr: { kind: "approved", ...pr, by: null } },
    says: "Ready to merge",
    buttons: ["! Merge"],
    journey: "pickup-times | #7 | Approved | Ready",
  },
  {
    state: { pr: { kind: "merged", ...pr }, mainAhead: 1 },
    says: "Merged into main",
    buttons: ["! New branch"],
    journey: "pickup-times | #7 | Approved | Into main",
  },
])("$says: $buttons", ({ state, known, says, buttons, journey }) => {
  const team = { ...ON_BRANCH, ...state };
  // The quiet case: no special condition holds and the assistant runs, so a row names only what
  // differs.
  const usual = {
    isFixing: false,
    refusedMain: false,
    isAssistantRunning: true,
    isOnNoBranch: false,
    isVaultLocked: false,
  };
  // A null step fails the row, because undefined equals neither the sentence nor the list of
  // buttons.
  const step = nextStepFor(team, { ...usual, ...known });
  expect(step?.say).toBe(says);
  expect(step?.actions.map(({ label, primary }) => (primary ? `! ${label}` : label))).toEqual(
    buttons,
  );
  if (!journey) return;
  // Empty words keep their place between the bars: an unknown pull request gives "pickup-times |
  // |  | ".
  const steps = journeyFor(team)?.map(({ sub }) => sub);
  // A missing journey needs a word of its own, since an empty string in the table would skip the
  // check above.
  expect(steps?.join(" | ") ?? "none").toBe(journey);
});

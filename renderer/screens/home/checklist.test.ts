/*
 * Checks how a set of facts about an app turns into eight step statuses, a count, the next open
 * step and the words beside a step. The inputs start from an empty or a finished app and override
 * a few facts, so a row shows just what matters to it. Status strings list the steps in checklist
 * order, from computer to live.
 */
import { expect, test } from "vitest";
import { buildChecklist, type ChecklistInput, progressSummary } from "./checklist";

/** An empty folder on a computer that has all that an app needs. */
const empty: ChecklistInput = {
  computerReady: true,
  computerDetail: null,
  purpose: false,
  hasApp: false,
  follows: false,
  canRun: false,
  keepsData: true,
  patternFailure: null,
  hasRun: false,
  hasData: false,
  sentToDev: false,
  sentToLive: false,
};
/**
 * Takes computerReady and keepsData, both true, from the empty input, so the data step is done
 * through hasData here and not because there is no data to keep.
 */
const finished: ChecklistInput = {
  ...empty,
  purpose: true,
  hasApp: true,
  follows: true,
  canRun: true,
  hasRun: true,
  hasData: true,
  sentToDev: true,
  sentToLive: true,
};

test.each([
  {
    why: "an empty folder",
    input: empty,
    statuses: "done todo todo todo blocked blocked blocked blocked",
    open: 1,
  },
  {
    why: "an app that is live",
    input: finished,
    statuses: "done done done done done done done done",
    open: -1,
  },
  {
    why: "an app that keeps no data, before it follows the pattern",
    input: { ...empty, hasApp: true, canRun: true, keepsData: false },
    statuses: "done todo done todo todo done blocked blocked",
    open: 1,
  },
  {
    why: "a database in an app that does not follow the pattern",
    input: { ...finished, follows: false, sentToDev: false, sentToLive: false },
    statuses: "done done done todo done blocked blocked blocked",
    open: 3,
  },
  {
    why: "a pattern that could not be checked",
    input: {
      ...finished,
      follows: "unknown",
      canRun: "unknown",
      keepsData: "unknown",
      hasRun: false,
      hasData: false,
      sentToDev: false,
      sentToLive: false,
    } as const,
    statuses: "done done done todo todo todo todo blocked",
    open: 3,
  },
  {
    why: "a core that has not answered yet",
    input: {
      ...empty,
      computerReady: undefined,
      purpose: undefined,
      hasApp: undefined,
      follows: undefined,
      canRun: undefined,
      keepsData: undefined,
      hasData: undefined,
    },
    statuses: "todo todo todo todo blocked todo blocked blocked",
    open: 0,
  },
])("$why", ({ input, statuses, open }) => {
  const { steps, done, total, openIndex } = buildChecklist(input);
  expect(steps.map(({ status }) => status).join(" ")).toBe(statuses);
  // The expected count is taken from the status string, so a row can't contradict itself.
  expect({ done, total, openIndex }).toEqual({
    done: statuses.split(" ").filter((status) => status === "done").length,
    total: 8,
    openIndex: open,
  });
});

test.each([
  { key: "computer", input: { ...finished, computerDetail: "Git is here." }, says: "Git is here." },
  { key: "data", input: { ...empty, keepsData: false }, says: "This app keeps no data." },
  { key: "data", input: empty, says: "Your app needs to follow the Korvel pattern first." },
  {
    key: "pattern",
    input: { ...empty, follows: "unknown", patternFailure: "The folder is busy." } as const,
    says: "Korvel could not check how your app is put together. The folder is busy.",
  },
  {
    key: "build",
    input: { ...empty, hasApp: undefined },
    says: "Korvel is checking whether there is an app here yet.",
  },
  {
    key: "dev",
    input: { ...finished, follows: false },
    says: "Dev has your app, for you and the people helping you.",
  },
])("the step $key says: $says", ({ key, input, says }) => {
  expect(buildChecklist(input).steps.find((step) => step.key === key)?.detail).toBe(says);
});

test("nothing is counted before all is told, nor called none where nobody knows", () => {
  // With seven other steps done, an unknown last one still leaves a count worth telling, but an
  // undefined one may yet turn out to be done.
  const answers = [undefined, "unknown", true] as const;
  expect(
    answers.map((sentToLive) => buildChecklist({ ...finished, sentToLive }).isCounted),
  ).toEqual([false, true, true]);
  // No step is done in either input. Plain false answers make that a real zero, while one unknown
  // answer could hide a done step.
  const none = { ...empty, computerReady: false };
  const unclear = { ...none, hasApp: "unknown" } as const;
  expect([none, unclear].map((input) => buildChecklist(input).isCounted)).toEqual([true, false]);
});

test("progress is told in words", () => {
  expect([0, 3, 8].map((done) => progressSummary(done, 8))).toEqual([
    "None of the 8 done yet",
    "3 of 8 done",
    "All 8 done",
  ]);
});

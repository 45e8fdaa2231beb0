/*
 * Checks which session counts as a project's app and which ended runs can be dropped. Sessions are
 * created through the real store and then overlaid with the few fields a case is about, so all
 * other fields have the values a new session gets.
 */
import { expect, test } from "vitest";
import { createSessionStore, type WindowSession } from "../assistant/session-store";
import { latestAppSession, pastRuns } from "./app-sessions";

/**
 * Only the id is required, as it is what the results are compared by.
 */
type Sketch = Partial<WindowSession> & { id: string };

/** Sessions as the window's store holds them, in its order. */
function sessionsFrom(sketches: Sketch[]): WindowSession[] {
  const { getState } = createSessionStore();
  for (const { id } of sketches) {
    getState().addSession({ id, projectId: "shop", cwd: "/shop", title: id });
  }
  // Sketches are matched to sessions by position, so the store has to keep them in the order they
  // were added.
  return getState().sessions.map((session, index) => ({ ...session, ...sketches[index] }));
}

/**
 * A script marks a run that Korvel started; a port without a script marks one that answers from a
 * terminal.
 */
const ours = { appScript: "dev" };
const theirs = { appScript: null, port: 5173 };
const ended = (endedAt: number) => ({ status: "exited", exitCode: 0, endedAt }) as const;

// The middle cases turn on one comparison: an end at 7 is not before a port change at 6, so "a" is
// chosen, while an end at 5 is, so "b" is. With equal starts the order in the store decides.
test.each([
  {
    why: "one that runs comes before all others",
    sessions: [
      { id: "a", ...ours, startedAt: 1 },
      { id: "b", ...ours, startedAt: 5, ...ended(6) },
      { id: "c", ...theirs, startedAt: 9 },
    ],
    chosen: "a",
  },
  {
    why: "one that ended after the assistant's own began to answer",
    sessions: [
      { id: "a", ...ours, startedAt: 1, ...ended(7) },
      { id: "b", ...theirs, startedAt: 2, portChangedAt: 6 },
    ],
    chosen: "a",
  },
  {
    why: "the assistant's own, which answered later",
    sessions: [
      { id: "a", ...ours, startedAt: 1, ...ended(5) },
      { id: "b", ...theirs, startedAt: 2, portChangedAt: 6 },
    ],
    chosen: "b",
  },
  {
    why: "of two with the same start the later one",
    sessions: [
      { id: "a", ...ours, startedAt: 1 },
      { id: "b", ...ours, startedAt: 1 },
    ],
    chosen: "b",
  },
  { why: "no terminal without an address", sessions: [{ id: "a" }], chosen: undefined },
  {
    why: "no other project's",
    sessions: [{ id: "a", ...ours, projectId: "choir" }],
    chosen: undefined,
  },
])("the app's session is $why", ({ sessions, chosen }) => {
  expect(latestAppSession(sessionsFrom(sessions), "shop")?.id).toBe(chosen);
});

// "served later" is held back as the latest run that served. The running one has not ended, the
// terminal has no script and the last belongs to another project, which leaves "served" and
// "failed".
test("of past runs only the latest that has served is still needed", () => {
  const sessions = sessionsFrom([
    { id: "served", ...ours, startedAt: 1, hasServed: true, ...ended(2) },
    { id: "served later", ...ours, startedAt: 3, hasServed: true, ...ended(4) },
    { id: "failed", ...ours, startedAt: 5, ...ended(6) },
    { id: "running", ...ours, startedAt: 7 },
    { id: "a terminal", startedAt: 1, ...ended(2) },
    { id: "another project's", ...ours, projectId: "choir", startedAt: 1, ...ended(2) },
  ]);
  expect(pastRuns(sessions, "shop").map(({ id }) => id)).toEqual(["served", "failed"]);
});

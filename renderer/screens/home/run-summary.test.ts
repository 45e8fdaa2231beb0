/*
 * Follows sessions and folder facts through buildRunSummary and on into homeStatus, so that the
 * key, the address and the words shown are checked together. The tables sit on the edges of the
 * time limits, where one millisecond changes the key.
 */
import { expect, test } from "vitest";
import type { ProjectScriptsResult } from "../../../shared/contract/run";
import { homeStatus } from "./home-status";
import { buildRunSummary, type PythonFacts } from "./run-summary";

const START = 1_000_000;
const running = {
  status: "running",
  port: null,
  hasServed: false,
  exitCode: null,
  startedAt: START,
  endedAt: null,
  stoppedByUser: false,
} as const;
/**
 * Failed with code 1 after a minute, which is "crashed" unless a row changes something.
 */
const ended = { ...running, status: "exited", exitCode: 1, endedAt: START + 60_000 } as const;
/**
 * Missing packages matter only to a Python app: these same scripts give "needs-packages" with
 * Python and "not-started" without it.
 */
const scripts: ProjectScriptsResult = {
  state: "scripts",
  scripts: ["dev"],
  recommended: "dev",
  dependencies: "missing",
};

type Seen = Partial<Parameters<typeof buildRunSummary>[0]>;

/**
 * The defaults describe a project of which nothing is known yet, which gives "checking".
 */
function look(seen: Seen) {
  return buildRunSummary({
    session: null,
    hadNoPort: false,
    scripts: undefined,
    failed: false,
    python: null,
    waited: 0,
    ...seen,
  });
}

// At 5000 ms an app that never served is still "starting", since it has 20,000 ms, while one that
// has served is already "silent". An end after 1999 ms is "never-started", after 2000 ms
// "crashed", and so is one without an end time. A lack of a port excuses only an app that never
// served.
test.each([
  { session: { ...running, port: 3100 }, key: "running-address", pill: "Running on this computer" },
  { session: running, waited: 5000, key: "starting", pill: "Starting…" },
  { session: running, waited: 20_000, key: "running-no-address", besides: true },
  { session: { ...running, hasServed: true }, key: "starting", pill: "Starting…" },
  {
    session: { ...running, hasServed: true },
    waited: 5000,
    key: "silent",
    pill: "Not answering",
    besides: true,
  },
  { session: { ...ended, stoppedByUser: true }, key: "stopped", pill: "Stopped" },
  { session: { ...ended, exitCode: 0, endedAt: START + 1000 }, key: "finished", besides: true },
  { session: { ...ended, endedAt: START + 1999 }, key: "never-started", besides: true },
  { session: { ...ended, endedAt: START + 2000 }, key: "crashed", besides: true },
  { session: { ...ended, endedAt: null }, key: "crashed", besides: true },
  { session: ended, hadNoPort: true, key: "stopped", pill: "Stopped" },
  { session: { ...ended, hasServed: true }, hadNoPort: true, key: "crashed", besides: true },
])("a session: $key", ({ session, waited = 0, hadNoPort = false, key, pill, besides = false }) => {
  // What the folder says counts for nothing as long as there is a session.
  const run = look({ session, waited, hadNoPort, failed: true });
  // With appAnswers false, the words must come from the run itself and not from whatever else
  // answers.
  const status = homeStatus({ runCard: run, doorHint: "", appAnswers: false });
  expect(run.key).toBe(key);
  expect(run.address).toBe(key === "running-address" ? "http://localhost:3100" : null);
  if (pill) expect(status.text).toBe(pill);
  expect(status.beside).toBe(besides ? run.detail : null);
});

const noPython: PythonFacts = { runtime: false, canRun: false };
// A failed look outranks scripts that were read, and the Python checks come before "checking", so
// they need no scripts.
test.each<{ seen: Seen; key: string; says: string }>([
  { seen: { failed: true, scripts }, key: "check-failed", says: "could not look at this project" },
  { seen: {}, key: "checking", says: "Looking at" },
  { seen: { python: noPython }, key: "needs-python", says: "needs Python 3.10 or newer on this" },
  { seen: { python: { ...noPython, runtime: true } }, key: "cannot-start-yet", says: "the port" },
  { seen: { python: { runtime: true, canRun: true }, scripts }, key: "needs-packages", says: "" },
  { seen: { scripts }, key: "not-started", says: "not running on this computer" },
  {
    seen: {
      scripts: {
        state: "no-runnable-script",
        names: ["lint", "test"],
        dependencies: "installed",
      },
    },
    key: "no-runnable-script",
    says: "(lint, test)",
  },
])("a folder: $key", ({ seen, key, says }) => {
  const run = look(seen);
  expect(run).toMatchObject({ key, address: null });
  expect(run.detail).toContain(says);
});

test("what answers counts as running, but not before Korvel's own start is over or after it failed", () => {
  const stopped = { ...ended, stoppedByUser: true };
  const pill = (session: Seen["session"]) =>
    homeStatus({
      runCard: look({ session, scripts }),
      doorHint: "",
      appAnswers: true,
    }).text;
  // In order: no session, stopped by the user, running without a port, and crashed. The first two
  // give way to what answers; the third is still under way, and the fourth has failed, so both
  // keep their own pill.
  expect([null, stopped, running, ended].map((session) => pill(session))).toEqual([
    "Running on this computer",
    "Running on this computer",
    "Starting…",
    "Stopped",
  ]);
});

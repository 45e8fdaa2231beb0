/*
 * Walks yourDataAccess through its states, from a pattern that is not known yet to data that may
 * be opened.
 */
import { expect, test } from "vitest";
import type { PatternReport } from "../../../shared/contract/pattern";
import { yourDataAccess } from "./your-data-access";

/**
 * The state hangs on data and follows; the other fields are there to satisfy the type.
 */
const report = (data: PatternReport["data"], follows: boolean): PatternReport => ({
  stack: "node",
  data,
  follows,
  parts: [],
  canRun: true,
  startCommand: null,
  migrateCommand: null,
});
const none = { state: "none" } as const;

// The rows also fix the order of the checks: no-data and not-following are reported while detected
// is still undefined, so a verdict of the pattern does not wait for the detection.
test.each([
  { pattern: undefined, detected: none, state: "loading" },
  { pattern: report("no-data", false), detected: undefined, state: "no-data" },
  { pattern: report("keeps-data", false), detected: undefined, state: "not-following" },
  { pattern: report("keeps-data", true), detected: undefined, state: "loading" },
  { pattern: report("keeps-data", true), detected: "unknown", state: "open" },
  // A check that fails keeps nobody away.
  { pattern: "unknown", detected: undefined, state: "loading" },
  { pattern: "unknown", detected: none, state: "open" },
] as const)("$pattern.data, follows $pattern.follows, found $detected: $state", (known) => {
  expect(yourDataAccess(known.pattern, known.detected).state).toBe(known.state);
});

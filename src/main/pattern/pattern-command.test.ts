/*
 * Pins the exact text the command gives for a report, and how its last line changes with
 * `follows`, `data` and `canRun`. The report is handed in directly, so no app is checked.
 */
import { expect, test } from "vitest";
import type { PatternReport } from "../../../shared/contract/pattern";
import { runPatternCommand } from "./pattern-command";

/**
 * One passing and one failing part, so both line forms appear. `says` is German and `fix` English,
 * to show that each is passed on as it stands.
 */
const report: PatternReport = {
  stack: "node",
  data: "no-data",
  parts: [
    { id: "recognised", ok: true, says: "Eine Node-App.", fix: "Adapt it." },
    { id: "starts", ok: false, says: "Sie startet nicht.", fix: "Add a start script." },
  ],
  follows: false,
  canRun: true,
  startCommand: null,
  migrateCommand: null,
};

test("the assistant reads what the owner reads, and in English what to do", async () => {
  expect(await runPatternCommand([], async () => report)).toEqual({
    ok: true,
    output: `Stack: node
Data: this app keeps no data (only the start parts apply)
✓ recognised — Eine Node-App.
✗ starts — Sie startet nicht.
    Fix: Add a start script.
Doesn't follow the Korvel pattern yet. Run works; Your data, Dev and Live are blocked until every part is ✓. Fix each ✗ following .korvel/skills/follow-the-korvel-pattern.md, save with korvel save, then run korvel pattern again.`,
  });
});

// Each row overrides some fields of the report above; the last keeps `follows` false and takes
// away only `canRun`, which moves Run among the blocked.
test.each([
  { changes: { follows: true }, verdict: "Run, Dev and Live are open. This app keeps no data, so" },
  {
    changes: { follows: true, data: "keeps-data" },
    verdict: "Run, Your data, Dev and Live are open.",
  },
  { changes: { canRun: false }, verdict: "Run, Your data, Dev and Live are blocked until" },
] as const)("with $changes: $verdict", async ({ changes, verdict }) => {
  const result = await runPatternCommand([], async () => ({ ...report, ...changes }));
  expect(result).toMatchObject({ ok: true, output: expect.stringContaining(verdict) });
});

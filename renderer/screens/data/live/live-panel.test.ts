/*
 * Checks the words livePanel gives for a status, a failure and an opening under way, down to the
 * English texts themselves.
 */
import { expect, test } from "vitest";
import { livePanel } from "./live-panel";

const address = { host: "live", port: 5432 };
const nothing = { isOpening: false, failure: undefined, now: 0 };

// Part of a minute counts as a whole one: 1,741,000 ms are a little over 29 minutes and are told
// as 30. Exactly 60,000 ms stay 1.
test.each([
  { left: 29 * 60_000 + 1000, says: "It closes in 30 minutes unless you keep using it." },
  { left: 60_000, says: "It closes in 1 minute unless you keep using it." },
  { left: 0, says: "It is closing now." },
])("with $left ms left: $says", ({ left, says }) => {
  // With now at 0, the closing time is also the time left.
  const status = { state: "open", address, closesAt: left } as const;
  expect(livePanel(status, nothing)).toMatchObject({ kind: "open", detail: says });
});

test("a failure is told beside how Live stands, and an opening under way before all else", () => {
  const open = { state: "open", address, closesAt: 60_000 } as const;
  const failed = { ...nothing, failure: "No answer." };
  expect(livePanel(open, failed)).toMatchObject({
    kind: "open",
    detail: "No answer. It closes in 1 minute unless you keep using it.",
  });
  expect(livePanel({ state: "closed" }, failed)).toEqual({
    kind: "could-not-open",
    headline: "Korvel could not open Live.",
    detail: "No answer. Nothing was left open — try again in a moment.",
  });
  // The failure is still passed here, which shows that the opening goes before it.
  expect(livePanel({ state: "closed" }, { ...failed, isOpening: true }).kind).toBe("opening");
});

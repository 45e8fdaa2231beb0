/*
 * Checks that createTyping joins the input of one moment into a single write and drops what
 * exceeds the limit for a second.
 */
import { expect, test, vi } from "vitest";
import { createTyping } from "./typing";

test("a flood of answers to a program is one short piece, and holds back nothing that follows", async () => {
  vi.useFakeTimers({ toFake: ["performance"] });
  const write = vi.fn();
  const type = createTyping(write);
  for (let times = 0; times < 100_000; times++) type("\x1b[?1;2c");
  await Promise.resolve();
  expect(write.mock.calls).toEqual([["\x1b[?1;2c".repeat(1000)]]);

  // Moves the clock into another second, which resets the count; otherwise "l" would be dropped as
  // well.
  vi.advanceTimersByTime(1000);
  type("l");
  await Promise.resolve();
  type("s");
  await Promise.resolve();
  expect(write.mock.calls.slice(1)).toEqual([["l"], ["s"]]);
  vi.useRealTimers();
});

/*
 * Checks how classifySessionEnd sorts endings, with the two sides of the early limit at 1999 and
 * 2000 milliseconds.
 */
import { expect, test } from "vitest";
import { classifySessionEnd } from "./session-ending";

/**
 * A failure after a minute; each row overrides only what it is about, so the empty row shows this
 * base itself.
 */
const ended = { status: "exited", exitCode: 1, ranForMs: 60_000, stoppedByUser: false } as const;

test.each([
  { what: { status: "running" }, ending: "running" },
  { what: {}, ending: "stopped-with-error" },
  { what: { exitCode: 139 }, ending: "stopped-with-error" },
  { what: { ranForMs: 1999 }, ending: "stopped-early" },
  { what: { ranForMs: 2000 }, ending: "stopped-with-error" },
  { what: { exitCode: 0, ranForMs: 500 }, ending: "closed-normally" },
  { what: { exitCode: null }, ending: "closed-normally" },
  { what: { stoppedByUser: true, ranForMs: 10 }, ending: "stopped-by-user" },
] as const)("$what is $ending", ({ what, ending }) => {
  expect(classifySessionEnd({ ...ended, ...what })).toBe(ending);
});

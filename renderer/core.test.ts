import { afterEach, expect, test, vi } from "vitest";
import { z } from "zod";
import { defineEvent } from "../shared/contract/define";
import { subscribe, unwrapIpcError, zoomFactor } from "./core";

afterEach(() => vi.unstubAllGlobals());

const prefix = "Error invoking remote method 'korvel:invoke': ";

test.each([
  [new Error(`${prefix}Error: Unknown channel: a:b`), "Unknown channel: a:b"],
  [new Error(`${prefix}TypeError: no such thing`), "TypeError: no such thing"],
  [new Error("Error: not from the core"), "Error: not from the core"],
  ["closed", "closed"],
])("%s becomes the owner's sentence", (failure, sentence) => {
  expect(unwrapIpcError(failure).message).toBe(sentence);
});

test("a push that does not fit its event is dropped, and the next one arrives", () => {
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  let push: (payload: unknown) => void = () => {};
  vi.stubGlobal("korvel", {
    on: (_event: string, listener: typeof push) => {
      push = listener;
      return () => {};
    },
  });
  const heard: unknown[] = [];
  subscribe(defineEvent("a:b", z.object({ n: z.int() })), (payload) => heard.push(payload));
  push({ n: "one" });
  push({ n: 2, more: true });
  expect(heard).toEqual([{ n: 2 }]);
  expect(log.mock.lastCall?.[0]).toMatch(/^Invalid payload for event a:b: ./);
});

test("a page without the bridge has no zoom", () => {
  expect(zoomFactor()).toBeNaN();
});

import { expect, test, vi } from "vitest";
import { until } from "../../../test/until";
import type { Session } from "../pipe-client";
import { createViewPicture } from "./view-picture";

test("a picture that was drawn before the last one is never shown after it", async () => {
  const listeners = new Map<string, (frame: object) => void>();
  const tell = vi.fn();
  const on = (event: string, hear: (frame: object) => void) => listeners.set(event, hear);
  const show = vi.fn(async () => {});
  createViewPicture({ session: { on, tell } as unknown as Session, show });

  // The browser codes several at the same time, and small ones are done first.
  for (const [data, monotonicTimestamp] of [
    ["first", 1],
    ["third", 3],
    ["second", 2],
  ]) {
    listeners.get("Page.screencastFrame")?.({
      data,
      sessionId: 7,
      metadata: { monotonicTimestamp },
    });
    await until(() =>
      expect(tell).toHaveBeenLastCalledWith("Page.screencastFrameAck", { sessionId: 7 }),
    );
    tell.mockClear();
  }
  expect(show.mock.calls).toEqual([["first"], ["third"]]);
});

/*
 * Checks when a handle stops working: after it was taken, when its code runs out, and when newer
 * sign-ins push it out.
 */
import { expect, test } from "vitest";
import { createDeviceFlowHandles } from "./device-flow-handles";

const NOT_WAITING = "That GitHub sign-in is no longer waiting. Start it again to get a new code.";
const grant = {
  deviceCode: "device",
  userCode: "user",
  verificationUri: "https://github.com/login/device",
  intervalSeconds: 5,
  expiresInSeconds: 900,
};

test("a handle serves once, until the code runs out", () => {
  let now = 0;
  const handles = createDeviceFlowHandles({ now: () => now });
  const [first, second] = [handles.issue(grant), handles.issue(grant)];
  now = 899_000;
  expect(handles.take(first)).toMatchObject({ deviceCode: "device", msRemaining: 1000 });
  expect(() => handles.take(first)).toThrow(NOT_WAITING);
  // The last moment no longer counts: the code has run out exactly 900 seconds after the issue.
  now = 900_000;
  expect(() => handles.take(second)).toThrow(NOT_WAITING);
});

test("the ninth sign-in ends the oldest, and one that is being waited for counts no longer", () => {
  const handles = createDeviceFlowHandles();
  const [first = "", second = "", third = ""] = Array.from({ length: 8 }, () =>
    handles.issue(grant),
  );
  handles.take(first);
  // Eight were waiting and one was taken, so the ninth fits in as the eighth. The tenth finds
  // eight and drops the second, the oldest by then, while the third stays.
  for (const _ of [9, 10]) handles.issue(grant);
  expect(() => handles.take(second)).toThrow(NOT_WAITING);
  expect(handles.take(third)).toMatchObject({ deviceCode: "device" });
});

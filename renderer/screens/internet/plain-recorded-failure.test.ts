import { expect, test } from "vitest";
import { plainRecordedFailure } from "./plain-recorded-failure";

const OTHER = "Your assistant can tell you why.";
const STOPPED = "The upload to Live stopped before it finished.";

test.each([
  [
    "deploy-failed",
    "It did not start (Railway said CRASHED).",
    "It did not start (Railway said CRASHED).",
  ],
  ["deploy-failed", "It did not start.", OTHER],
  ["trigger-failed", "No room", STOPPED],
  ["trigger-failed", "project_not_found", expect.stringContaining("Railway")],
  [undefined, "cannot read /home/ana/bakery", STOPPED],
  [undefined, "Disk full", "Disk full"],
])("%s with %j reads %j", (failureKind, failure, words) => {
  expect(plainRecordedFailure({ place: "live", failureKind, failure })).toEqual(words);
});

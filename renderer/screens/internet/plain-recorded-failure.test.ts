/*
 * Checks which words the owner reads for a send that failed in the past, whether the record names
 * a kind of failure or has just its text.
 */
import { expect, test } from "vitest";
import { plainRecordedFailure } from "./plain-recorded-failure";

const OTHER = "Your assistant can tell you why.";
const STOPPED = "The upload to Live stopped before it finished.";

// The status in brackets makes the difference between the first two rows. "No room" looks plain
// and is still replaced, because its kind is trigger-failed, while "Disk full" has no kind and
// goes through as it is.
test.each([
  [
    "deploy-failed",
    "It did not start (Railway said CRASHED).",
    "It did not start (Railway said CRASHED).",
  ],
  ["deploy-failed", "It did not start.", OTHER],
  ["trigger-failed", "No room", STOPPED],
  ["trigger-failed", "project_not_found", expect.stringContaining("Railway")],
  [
    "trigger-failed",
    "Unauthorized. Please login with `railway login`",
    "Korvel is no longer signed in to Railway. Reconnect it in Settings.",
  ],
  [
    "trigger-failed",
    "error sending request",
    "Could not reach Railway. Check your internet connection and try again.",
  ],
  [undefined, "cannot read /home/ana/bakery", STOPPED],
  [undefined, "Disk full", "Disk full"],
])("%s with %j reads %j", (failureKind, failure, words) => {
  expect(plainRecordedFailure({ place: "live", failureKind, failure })).toEqual(words);
});

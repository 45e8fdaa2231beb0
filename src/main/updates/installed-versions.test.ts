/*
 * Checks on real temporary folders which version starts, how often it is tried and what is cleared
 * away. The marks in those folders carry the state from call to call: choosing a version that has
 * not yet worked counts as a start, so the number and order of the calls matter.
 */
import { mkdirSync, readdirSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { temporaryFolder } from "../../../test/temporary-folder";
import { chooseVersion, giveUp, hasFailed, settleVersion } from "./installed-versions";

function installed(...versions: string[]): string {
  const folder = temporaryFolder();
  for (const version of versions) mkdirSync(join(folder, version));
  return folder;
}

test("the newest version starts, and the others go once it works", async () => {
  const folder = installed("1.4.0", "1.9.0", "1.10.0", "getting-x");
  expect(chooseVersion(folder, "1.10.0")).toBeNull();
  expect(chooseVersion(join(folder, "none"), "1.4.2")).toBeNull();

  const newest = join(folder, "1.10.0");
  // Parts compare as numbers, so 1.10.0 beats 1.9.0. The name getting-x is no version: it is not
  // chosen, and settling removes it.
  expect(chooseVersion(folder, "1.4.2")).toBe(newest);
  await settleVersion(folder, "1.10.0");
  expect(readdirSync(folder)).toEqual(["1.10.0"]);
  expect(chooseVersion(folder, "1.4.2")).toBe(newest);
  expect(chooseVersion(folder, "1.4.2")).toBe(newest);
});

test("a version that was brought along from another kind of computer does not start", async () => {
  const folder = installed("1.5.0");
  chooseVersion(folder, "1.4.2");
  await settleVersion(folder, "1.5.0");
  // A mark of another computer is still a mark, so no further try is granted either.
  writeFileSync(join(folder, "1.5.0", "works"), "plan9-mips");
  expect(chooseVersion(folder, "1.4.2")).toBeNull();
});

test("a start that was cut off is tried again, but not for ever", async () => {
  const folder = installed("1.5.0", "1.6.0");
  const [older, newest] = [join(folder, "1.5.0"), join(folder, "1.6.0")];
  // Three calls use up the tries of 1.6.0, and the fourth falls through to 1.5.0.
  const starts = Array.from({ length: 4 }, () => chooseVersion(folder, "1.4.2"));
  expect(starts).toEqual([newest, newest, newest, older]);
  await settleVersion(folder, "1.5.0");
  expect(chooseVersion(folder, "1.4.2")).toBe(older);
  // Settling 1.5.0 removes only what is not newer, so 1.6.0 stays with its used-up tries.
  expect(readdirSync(folder)).toEqual(["1.5.0", "1.6.0"]);
});

test("a version that has ended with an error is left alone", () => {
  const folder = installed("1.5.0");
  const place = join(folder, "1.5.0");
  expect(chooseVersion(folder, "1.4.2")).toBe(place);
  giveUp(place);
  expect(chooseVersion(folder, "1.4.2")).toBeNull();
  expect(hasFailed(place)).toBe(true);
});

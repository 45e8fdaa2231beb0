/*
 * Checks that a version gets made in a real repository while another git holds a lock, cleans up,
 * commits or switches branch, and when killed programs have left locks behind. Some tests act from
 * a callback at the moment of commit-tree; others age lock files so that they count as abandoned.
 */
import { existsSync, mkdirSync, readFileSync, rmSync, utimesSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { git } from "../../../test/git-repository";
import { createKeeper, filesIn, projectWith, write } from "../../../test/versions";

const LONG_AGO = new Date("2020-01-01");

test("a git that works in the same moment gets its time", async () => {
  const { checkpoints } = createKeeper({
    before(command) {
      // The lock goes after 200 ms, far below LOCK_PATIENCE_MS, so it has to be waited for and not
      // taken away.
      if (command === "commit-tree") setTimeout(() => rmSync(lock), 200);
    },
  });
  const folder = projectWith({ "a.txt": "1" });
  const lock = join(folder, ".git/index.lock");
  writeFileSync(lock, "");
  await checkpoints.keep(folder, "Kept");
  expect(git(folder, "status", "--porcelain")).toBe("");
});

test("no clean-up of git's takes away what a new version is made of", async () => {
  const { checkpoints } = createKeeper({
    before(command) {
      if (command !== "commit-tree") return;
      // By now the other holder's mark must have been waited out and replaced, and the new one
      // must make git refuse to clean up.
      expect(readFileSync(mark, "utf8")).not.toContain("another's");
      expect(() => git(folder, "gc", "--prune=now")).toThrow("gc is already running");
    },
  });
  const folder = projectWith({ "a.txt": "1" });
  const mark = join(folder, ".git/gc.pid");
  // This process is running, so its number marks a living holder, and the fresh file has not
  // outlasted the patience of 30 seconds.
  writeFileSync(mark, `${process.pid} another's`);
  setTimeout(() => rmSync(mark), 200);
  await checkpoints.keep(folder, "Kept");
  git(folder, "gc", "--prune=now");
  expect(filesIn(folder)).toEqual({ "a.txt": "1" });
});

test("versions are kept although a killed git has left its lock", async () => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({ "a.txt": "1" });
  const lock = join(folder, ".git/index.lock");
  const leaveLock = () => {
    writeFileSync(lock, "");
    // A time years back is beyond the 5000 ms of patience, so the lock is removed without waiting.
    utimesSync(lock, LONG_AGO, LONG_AGO);
  };
  await checkpoints.keep(folder, "First");
  const steps = [
    () => checkpoints.keep(folder, "Second"),
    () => checkpoints.startSafeCopy(folder, "copy"),
    () => checkpoints.workInCopy(folder, "main"),
  ];
  write(folder, { "a.txt": "2" });
  for (const step of steps) {
    // Each step takes the lock away, so the next one needs a new one.
    leaveLock();
    await step();
    expect(git(folder, "status", "--porcelain")).toBe("");
  }
});

test("what a killed Korvel and its git have left is in nobody's way", async () => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({ "a.txt": "1" });
  const left = ["index.lock", "HEAD.lock", "refs/heads/main.lock"].map((name) =>
    join(folder, ".git", name),
  );
  left.forEach((lock, at) => {
    // A folder in the lock's place can be removed only recursively.
    if (at === 0) mkdirSync(lock);
    else writeFileSync(lock, "");
    utimesSync(lock, LONG_AGO, LONG_AGO);
  });
  await checkpoints.keep(folder, "Kept");
  expect(left.filter(existsSync)).toEqual([]);
  expect(git(folder, "status", "--porcelain")).toBe("");
});

test.each([
  { other: ["commit", "--all", "--message", "By hand"], line: "Kept,By hand,First" },
  { other: ["commit", "--amend", "--message", "By hand"], line: "Kept,By hand" },
  { other: ["switch", "--create", "other"], line: "Kept,First" },
  { other: ["add", "--force", "ignored"], line: "Kept,First" },
])("another git may $other while a version is made", async ({ other, line }) => {
  let isDue = false;
  const { checkpoints } = createKeeper({
    before(command) {
      if (command !== "commit-tree" || !isDue) return;
      // Cleared before the other git runs, so a second attempt at the same version meets no
      // further change.
      isDue = false;
      git(folder, ...other);
    },
  });
  const folder = projectWith({ ".gitignore": "ignored", ignored: "1", "a.txt": "1" });
  await checkpoints.keep(folder, "First");
  write(folder, { "a.txt": "2", "b.txt": "2" });
  isDue = true;
  const { safeCopy } = await checkpoints.keep(folder, "Kept");

  // After "switch --create other" the version belongs on the new branch, not on the one that was
  // current at the start.
  expect(safeCopy).toBe(git(folder, "branch", "--show-current"));
  expect(git(folder, "log", "--format=%s").split("\n").join()).toBe(line);
  expect(filesIn(folder)).toMatchObject({ "a.txt": "2", "b.txt": "2" });
  expect(git(folder, "status", "--porcelain")).toBe("");
});

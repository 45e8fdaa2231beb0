import { existsSync, mkdirSync, readFileSync, rmSync, utimesSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test, vi } from "vitest";
import { git } from "../../../test/git-repository";
import { createKeeper, filesIn, projectWith, write } from "../../../test/versions";

const LONG_AGO = new Date("2020-01-01");

test("a git that works in the same moment gets its time", async () => {
  const { checkpoints } = createKeeper({
    before(command) {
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
      expect(readFileSync(mark, "utf8")).not.toContain("another's");
      expect(() => git(folder, "gc", "--prune=now")).toThrow("gc is already running");
    },
  });
  const folder = projectWith({ "a.txt": "1" });
  const mark = join(folder, ".git/gc.pid");
  writeFileSync(mark, `${process.pid} another's`);
  setTimeout(() => rmSync(mark), 200);
  await checkpoints.keep(folder, "Kept");
  git(folder, "gc", "--prune=now");
  expect(filesIn(folder)).toEqual({ "a.txt": "1" });
});

test("versions are kept although a killed git has left its lock", async () => {
  const { checkpoints } = createKeeper();
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  const folder = projectWith({ "a.txt": "1" });
  // One from before Korvel first looked would be cleared away.
  await checkpoints.changedNow(folder);
  const lock = join(folder, ".git/index.lock");
  // One from before the computer's start goes when the folder is first looked into.
  await checkpoints.changedNow(folder);
  writeFileSync(lock, "");
  utimesSync(lock, LONG_AGO, LONG_AGO);

  const { sha } = await checkpoints.keep(folder, "First");
  write(folder, { "a.txt": "2" });
  await checkpoints.goBackTo(folder, sha, "owner");
  expect(filesIn(folder)).toEqual({ "a.txt": "1" });
  expect(log.mock.calls.flat().join()).toContain(`${lock} has been there for long`);

  rmSync(lock);
  expect(await checkpoints.changedNow(folder)).toEqual([]);
  write(folder, { "b.txt": "1" });
  await checkpoints.keep(folder, "Next");
  expect(git(folder, "status", "--porcelain")).toBe("");
});

test("what a killed Korvel and its git have left is in nobody's way", async () => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({ "a.txt": "1" });
  const left = ["index.lock", "HEAD.lock", "refs/heads/main.lock"].map((name) =>
    join(folder, ".git", name),
  );
  left.forEach((lock, at) => {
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
      isDue = false;
      git(folder, ...other);
    },
  });
  const folder = projectWith({ ".gitignore": "ignored", ignored: "1", "a.txt": "1" });
  await checkpoints.keep(folder, "First");
  write(folder, { "a.txt": "2", "b.txt": "2" });
  isDue = true;
  const { safeCopy } = await checkpoints.keep(folder, "Kept");

  expect(safeCopy).toBe(git(folder, "branch", "--show-current"));
  expect(git(folder, "log", "--format=%s").split("\n").join()).toBe(line);
  expect(filesIn(folder)).toMatchObject({ "a.txt": "2", "b.txt": "2" });
  expect(git(folder, "status", "--porcelain")).toBe("");
});

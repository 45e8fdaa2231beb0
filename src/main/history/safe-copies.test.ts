/*
 * Runs the safe copies of a keeper on real project folders, and compares the answers with the
 * files on the disk and with what git reports. Every test makes its own folder, and within a test
 * each step builds on the state that the steps before it left. Plain `git` calls stand for what
 * somebody does outside the keeper.
 */
import { readFileSync, rmSync, symlinkSync } from "node:fs";
import { join } from "node:path";
import { expect, test, vi } from "vitest";
import { t } from "../../../shared/texts/lookup";
import { git } from "../../../test/git-repository";
import { createKeeper, filesIn, projectWith, write } from "../../../test/versions";

test("work moves between copies, and what is not kept comes along or holds it back", async () => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({ "a.txt": "1", ".gitignore": "ignored\n" });
  // Before the first keep no branch exists yet, so the current name is listed without a date and
  // with 0 points.
  const unborn = { current: "main", copies: [{ name: "main", lastKept: null, points: 0 }] };
  expect(await checkpoints.safeCopies(folder)).toEqual(unborn);
  await checkpoints.keep(folder, "First");

  // Changed but not kept when the copy starts. The change moves into `menu` and is kept there,
  // which leaves "1" in `main`.
  write(folder, { "a.txt": "2" });
  expect(await checkpoints.startSafeCopy(folder, "menu")).toEqual({
    current: "menu",
    from: "main",
  });
  write(folder, { ignored: "theirs" });
  // `.gitignore` names this file, so only `--force` makes it part of `menu`. In `main` it stays
  // ignored and unknown.
  git(folder, "add", "--force", "ignored");
  await checkpoints.keep(folder, "In the copy");
  // Git's commit times have whole seconds, so the milliseconds are 000 whatever the time of the
  // run.
  const lastKept = expect.stringMatching(/^\d{4}-.*\.000Z$/);
  // `menu` counts what it shares with `main`: "First" and "In the copy" make 2.
  expect(await checkpoints.safeCopies(folder)).toEqual({
    current: "menu",
    copies: [
      { name: "main", lastKept, points: 1 },
      { name: "menu", lastKept, points: 2 },
    ],
  });

  expect(await checkpoints.workInCopy(folder, "main")).toEqual({ current: "main", from: "menu" });
  expect(readFileSync(join(folder, "a.txt"), "utf8")).toBe("1");
  // Two obstacles at once: `menu` has its own `ignored`, and its `a.txt` is "2" where `main` has
  // "1" and the folder "3". The ignored file is reported first, and it must still say "mine" after
  // the refusal.
  write(folder, { ignored: "mine", "a.txt": "3" });
  const ignored = t("main.keeping.ignoredInTheWay", { files: "ignored" });
  await expect(checkpoints.workInCopy(folder, "menu")).rejects.toThrow(ignored);
  expect(readFileSync(join(folder, "ignored"), "utf8")).toBe("mine");

  // With the first obstacle gone, the same move is refused for the second.
  rmSync(join(folder, "ignored"));
  const changed = t("main.keeping.changedInTheWay", { files: "a.txt" });
  await expect(checkpoints.workInCopy(folder, "menu")).rejects.toThrow(changed);
  git(folder, "restore", "a.txt");
  // Without a branch there is no copy to come from, hence `from: null`.
  git(folder, "switch", "--detach");
  expect(await checkpoints.workInCopy(folder, "menu")).toEqual({ current: "menu", from: null });
});

test("a copy that holds Korvel's folder neither changes today's nor takes it along, and packages make room", async () => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({ "a.txt": "1" });
  await checkpoints.keep(folder, "First");
  await checkpoints.startSafeCopy(folder, "older");
  const old = { ".korvel/bin/korvel": "old", "node_modules/vite/index.js": "old" };
  write(folder, old);
  await checkpoints.keep(folder, "With everything");
  // `main` has neither folder, so git takes both out and the new files below start from nothing.
  git(folder, "switch", "main");
  // Excluded here rather than in a `.gitignore`, so both folders are ignored in whichever copy is
  // current and no kept file changes.
  write(folder, { ".git/info/exclude": "/.korvel/\nnode_modules/\n" });
  write(folder, { ".korvel/bin/korvel": "new", "node_modules/vite/index.js": "new" });

  await checkpoints.workInCopy(folder, "older");
  const korvels = () => readFileSync(join(folder, ".korvel/bin/korvel"), "utf8");
  expect(korvels()).toBe("new");
  // The package gave way to the copy's "old" one, while Korvel's file stayed "new". `filesIn`
  // doesn't list that file, which is why it is read by itself.
  expect(filesIn(folder)).toEqual({ "a.txt": "1", "node_modules/vite/index.js": "old" });
  expect(git(folder, "status", "--porcelain")).toBe("");

  // By somebody else's hand.
  git(folder, "add", "--force", ".korvel");
  // Now the copy being left has the folder and `main` doesn't. A plain switch would delete it.
  git(folder, "commit", "--message", "With Korvel's folder");
  await checkpoints.workInCopy(folder, "main");
  expect(korvels()).toBe("new");
  expect(git(folder, "status", "--porcelain")).toBe("");
});

test("a folder in one copy can be a link in another", async () => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({ "menu/cake": "1" });
  symlinkSync("menu", join(folder, "today"));
  await checkpoints.keep(folder, "First");
  await checkpoints.startSafeCopy(folder, "other");
  // Removes the link alone: `menu/cake` stays, and `today` becomes a real folder in this copy.
  rmSync(join(folder, "today"));
  write(folder, { "today/bread": "2" });
  await checkpoints.keep(folder, "Second");
  const log = vi.spyOn(console, "error");
  await checkpoints.workInCopy(folder, "main");
  // `main` keeps no file of this name. It can be read only if `today` is a link to `menu` again.
  expect(readFileSync(join(folder, "today/cake"), "utf8")).toBe("1");
  expect(log).not.toHaveBeenCalled();
});

test("a file that only one copy ignores stays in the folder when work moves to and fro", async () => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({ "a.txt": "1" });
  await checkpoints.keep(folder, "First");
  // Branches off before `.gitignore` exists, so `menu` doesn't ignore `sent/`.
  git(folder, "branch", "menu");
  write(folder, { ".gitignore": "sent/\n", "sent/cake.jpg": "cake" });
  await checkpoints.keep(folder, "Second");

  await checkpoints.workInCopy(folder, "menu");
  // From here `menu` tracks the picture and `main` ignores it, so git would delete it on the way
  // to `main`.
  await checkpoints.keep(folder, "Takes it in");
  await checkpoints.workInCopy(folder, "main");
  expect(readFileSync(join(folder, "sent/cake.jpg"), "utf8")).toBe("cake");
  expect(git(folder, "status", "--porcelain")).toBe("");
  // The ignored file has the same content as the one in `menu`, so it is not in the way, unlike in
  // the first test.
  expect(await checkpoints.workInCopy(folder, "menu")).toMatchObject({ current: "menu" });
});

test("names that no copy can have, or that say nothing new", async () => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({ "a.txt": "1" });
  await checkpoints.keep(folder, "First");
  const { startSafeCopy, workInCopy } = checkpoints;
  await expect(startSafeCopy(folder, "-Menu")).rejects.toThrow(t("main.keeping.notAName"));
  await expect(startSafeCopy(folder, "main")).rejects.toThrow(t("main.keeping.nameAlreadyUsed"));
  // A real option of `git switch`, which must not reach git as a name.
  await expect(workInCopy(folder, "--orphan")).rejects.toThrow(t("main.keeping.notAName"));
  await expect(workInCopy(folder, "menu")).rejects.toThrow(t("main.keeping.noSuchCopy"));
  await expect(workInCopy(folder, "main")).rejects.toThrow(t("main.keeping.alreadyInThatCopy"));
});

/*
 * Runs the keeper on real repositories in temporary folders, to check which repository a folder
 * belongs to and what its versions may hold. The cases are a repository around the project, one
 * inside it, a second worktree, none at all, and one with longer ids. One test is about order
 * instead: works on folders of the same repository run one after the other.
 */
import { rmSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { t } from "../../../shared/texts/lookup";
import { git } from "../../../test/git-repository";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createKeeper, filesIn, projectWith, write } from "../../../test/versions";

test("a project inside a bigger repository shares its versions", async () => {
  const { checkpoints } = createKeeper();
  const bigger = projectWith({ "outside.txt": "1", "ü/app/a.txt": "1" });
  const folder = join(bigger, "ü/app");
  const { sha } = await checkpoints.keep(folder, "First");
  expect(filesIn(bigger)).toEqual({ "outside.txt": "1", "ü/app/a.txt": "1" });

  // The `.env` file is new as well, but the list below does not name it, since no version takes it
  // in.
  write(bigger, { "outside.txt": "2", "ü/app/a.txt": "2", "ü/app/.env": "K=1" });
  expect(await checkpoints.changedNow(folder)).toEqual([
    { name: "outside.txt", how: "changed" },
    { name: "ü/app/a.txt", how: "changed" },
  ]);
  await checkpoints.goBackTo(folder, sha, "owner");
  // Going back has left the file where it was. Only the end of its path is compared, because git
  // may print the `ü` before it in quotes, as escaped bytes.
  expect(git(bigger, "status", "--porcelain")).toContain("/app/.env");
  expect(await checkpoints.status(folder)).toMatchObject({ sharesHistoryWithBiggerFolder: true });
});

test("no version takes in the owner's whole home", async () => {
  const home = projectWith({ "letters/private.txt": "1", "app/a.txt": "1" });
  const { checkpoints } = createKeeper({ home });
  const refusal = t("main.checkpoints.unsafeFolder");
  // The second folder is refused too: it has no repository of its own yet, so the search upwards
  // ends at the one of the home.
  for (const folder of [home, join(home, "app")]) {
    await expect(checkpoints.keep(folder, "No")).rejects.toThrow(refusal);
    await expect(checkpoints.changedNow(folder)).rejects.toThrow(refusal);
  }

  git(join(home, "app"), "init");
  // The keeper has already dealt with this folder when it still belonged to the home's repository,
  // so it has to look anew.
  checkpoints.forget(join(home, "app"));
  await checkpoints.keep(join(home, "app"), "First");
  expect(filesIn(join(home, "app"))).toEqual({ "a.txt": "1" });
});

test("a repository inside the project is kept as a pointer, and named", async () => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({ "a.txt": "1", "shop/index.html": "1", "empty/a.txt": "1" });
  const [shop, empty] = [join(folder, "shop"), join(folder, "empty")];
  for (const inside of [shop, empty]) git(inside, "init");
  git(shop, "add", ".");
  git(shop, "commit", "--message", "Its own");
  const { sha, leftOut } = await checkpoints.keep(folder, "First");
  // Both are named, but only `shop` has a commit that a pointer can hold. That is why `empty` is
  // missing from the tree below.
  expect(leftOut).toEqual(["empty", "shop"]);
  expect(git(folder, "ls-tree", "-r", "--name-only", "HEAD")).toBe("a.txt\nshop");

  // Only what it has kept itself is new to the project.
  write(folder, { "shop/index.html": "2" });
  expect(await checkpoints.changedNow(folder)).toEqual([]);
  git(shop, "commit", "--all", "--message", "Its own");
  // The commit moves the pointer, which is the one change listed; this later edit is not committed
  // and adds nothing.
  write(folder, { "shop/index.html": "3" });
  expect(await checkpoints.changedNow(folder)).toEqual([{ name: "shop", how: "changed" }]);
  expect((await checkpoints.keep(folder, "Second")).leftOut).toEqual(["empty", "shop"]);

  await checkpoints.goBackTo(folder, sha, "owner");
  // Going back leaves the files inside alone: the edit to "3" is still there as a change that
  // `shop` has not committed.
  expect(git(shop, "diff", "--shortstat")).toContain("1 file changed");

  // The path held a pointer in the last version and must now be able to hold a plain file.
  rmSync(shop, { recursive: true });
  write(folder, { shop: "a file now" });
  await checkpoints.keep(folder, "Replaced");
  expect(filesIn(folder)).toMatchObject({ shop: "a file now" });
});

test("where an assistant works on the side is no part of the project's versions", async () => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({ "a.txt": "1" });
  await checkpoints.keep(folder, "First");
  // The worktree has a commit, yet it shares the project's own versions, and so it gets no
  // pointer, unlike a repository inside.
  git(folder, "worktree", "add", "--quiet", "work/side");
  expect(await checkpoints.changedNow(folder)).toEqual([]);
  write(folder, { "a.txt": "2", "work/side/a.txt": "3" });
  expect((await checkpoints.keep(folder, "Second")).leftOut).toEqual(["work/side"]);
  expect(git(folder, "ls-tree", "--name-only", "HEAD")).toBe("a.txt");
});

test("a folder without a history has none to tell, until one is started", async () => {
  const { checkpoints } = createKeeper();
  const folder = temporaryFolder();
  // Without a repository, asking gives empty answers and only keeping fails. After `git init` it
  // still fails while there is no file, but with another message.
  expect(await checkpoints.status(folder)).toEqual({
    latest: null,
    changedFiles: 0,
    sharesHistoryWithBiggerFolder: false,
  });
  expect(await checkpoints.list(folder)).toEqual([]);
  const failure = t("main.checkpoints.couldNotKeep");
  await expect(checkpoints.keep(folder, "No")).rejects.toThrow(failure);

  git(folder, "init");
  const nothing = t("main.keeping.nothingToKeep");
  await expect(checkpoints.keep(folder, "No")).rejects.toThrow(nothing);
  write(folder, { "a.txt": "1" });
  expect(await checkpoints.keep(folder, "First")).toMatchObject({ safeCopy: "main" });
});

test("works of one repository wait for each other, and none can wait for itself", async () => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({ "a.txt": "1", "inside/b.txt": "1" });
  const inside = join(folder, "inside");
  for (const project of [folder, inside]) await checkpoints.list(project);
  const order: string[] = [];
  let begin = () => {};
  const hasBegun = new Promise<void>((resolve) => {
    begin = resolve;
  });
  const first = checkpoints.exclusive(folder, async () => {
    begin();
    // Asked from within the running work, this would wait for a work that itself waits for it, so
    // it is rejected at once and "second" never gets into the order.
    const waiting = checkpoints.exclusive(inside, async () => order.push("second"));
    await expect(waiting).rejects.toThrow("asks for another");
    await expect(checkpoints.keep(folder, "No")).rejects.toThrow();
    order.push("first");
    // The failure is on purpose: it must reach the caller of `first` and still let the next work
    // have its turn.
    throw new Error("failed");
  });
  await hasBegun;
  // This one is asked from outside while the first is under way, so it waits instead of being
  // rejected, although it names another folder.
  const later = checkpoints.exclusive(inside, async () => order.push("later"));
  await expect(first).rejects.toThrow("failed");
  await later;
  expect(order).toEqual(["first", "later"]);
});

test("a repository whose versions have longer ids is kept like any other", async () => {
  const { checkpoints } = createKeeper();
  const folder = temporaryFolder();
  // Ids then have 64 hexadecimal digits instead of 40, which whatever reads or compares them has
  // to allow for.
  git(folder, "init", "--object-format=sha256");
  write(folder, { "a.txt": "1" });
  const { sha } = await checkpoints.keep(folder, "First");
  const { id } = await checkpoints.create(folder, "First");
  write(folder, { "a.txt": "2", "b.txt": "1" });
  // Only `a.txt` belongs to that version; `b.txt` was written after it.
  expect((await checkpoints.changesIn(folder, { kind: "kept", sha })).files).toHaveLength(1);

  await checkpoints.goBackTo(folder, sha, "owner");
  expect(filesIn(folder)).toEqual({ "a.txt": "1" });
  write(folder, { "b.txt": "2" });
  // The checkpoint was made before there was a `b.txt`, so restoring it takes the file away and
  // says so.
  expect((await checkpoints.restore(folder, id)).removed).toEqual(["b.txt"]);
});

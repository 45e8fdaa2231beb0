/*
 * Checks the saves that Korvel makes beside the owner's versions: that making one leaves git's
 * index and branch alone, that restoring one brings files back and can itself be undone, and that
 * one can be turned into a version. The tests look at the refs and trees with git directly, so
 * they do not depend on the keeper's word alone. Files such as ".env" and "app.db" run through
 * several of them, since a save must neither hold them nor touch them.
 */
import { mkdirSync, readdirSync, readFileSync, renameSync, rmSync, symlinkSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { t } from "../../../shared/texts/lookup";
import { git } from "../../../test/git-repository";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createKeeper, filesIn, projectWith, write } from "../../../test/versions";

const REFS = "refs/korvel/checkpoints";

test("a checkpoint touches neither git's index nor its branch", async () => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({ "a.txt": "1", ".env": "K=1", "app.db": "1", ".env.sample": "K=" });
  // Forced, so that git takes in even files that its rules would ignore. A save has to leave
  // ".env" and the database out although they are tracked.
  git(folder, "add", "--force", ".");
  git(folder, "commit", "--message", "By hand");
  write(folder, { "a.txt": "2", "b.txt": "2", ".env": "K=2" });
  // Leaves the index different from the last commit, so that a save that reset or refilled it
  // would be noticed.
  git(folder, "add", "b.txt");
  // The index is compared byte by byte, since even a mere refresh by git would rewrite it.
  const before = () => [
    readFileSync(join(folder, ".git/index")),
    git(folder, "log", "--format=%H"),
  ];
  const untouched = before();

  const created = await checkpoints.create(folder, "\n\tMenu\r\n done  ");
  // The id is the time without its punctuation: 2026-09-25T10:11:12.345Z would give
  // 20260925T101112345Z. In the label the line break becomes a blank beside the one already there,
  // and the ends are trimmed.
  expect(created).toEqual({
    id: created.createdAt.replace(/[-:.]/g, ""),
    createdAt: expect.stringMatching(/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{3}Z$/),
    label: "Menu  done",
  });
  expect(filesIn(folder, `${REFS}/${created.id}`)).toEqual({
    ".env.sample": "K=",
    "a.txt": "2",
    "b.txt": "2",
  });
  expect(before()).toEqual(untouched);

  // A ref whose name is no id must not be taken for the latest save.
  git(folder, "update-ref", `${REFS}/unknown`, "HEAD");
  expect(await checkpoints.status(folder)).toMatchObject({ latest: created, changedFiles: 0 });
  // Four files change, but two of them are never part of a save, so two are counted.
  write(folder, { ".env.sample": "K=?", ".env": "K=3", "app.db": "3", "a.txt": "3" });
  expect(await checkpoints.status(folder)).toMatchObject({ latest: created, changedFiles: 2 });
});

test("checkpoints made in one moment each get an id, and follow one another", async () => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({ "a.txt": "1" });
  // All three are asked for at once, so they may fall into the same millisecond and still need ids
  // of their own.
  const made = await Promise.all(
    ["a", "b", "\n"].map((label) => checkpoints.create(folder, label)),
  );
  expect(await checkpoints.list(folder)).toEqual(made.toReversed());
  expect(made[2]?.label).toBe("Checkpoint");
  // Read from the last save alone: the log reaches the other two because each save has the one
  // before it as its parent.
  expect(git(folder, "log", "--format=%s|%an", `${REFS}/${made[2]?.id}`)).toBe(
    "Checkpoint|Korvel\nb|Korvel\na|Korvel",
  );
});

test("a restored checkpoint brings its files back, and how things were can be restored too", async () => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({ "a.txt": "1", "gone.txt": "1", "folder/b.txt": "1", "app.db": "1" });
  const { id } = await checkpoints.create(folder, "First");
  rmSync(join(folder, "gone.txt"));
  // What the link leads to is not the project's.
  const outside = temporaryFolder();
  renameSync(join(folder, "folder"), join(outside, "folder"));
  // A link now stands where the folder was. A restore that wrote or deleted through it would
  // change files outside the project.
  symlinkSync(join(outside, "folder"), join(folder, "folder"));
  write(folder, { "a.txt": "2", "new/deep.txt": "2", "app.db": "2", ".env": "K=2" });

  const changed = ["a.txt", "folder/b.txt", "gone.txt"];
  // The link itself is removed under the name "folder", and the real folder comes back with the
  // "b.txt" listed above.
  const removed = ["folder", "new/deep.txt"];
  expect(await checkpoints.previewRestore(folder, id)).toEqual({ changed, removed });
  const { safetyCheckpointId, ...restored } = await checkpoints.restore(folder, id);
  // What the preview announced is what the restore did.
  expect(restored).toEqual({ changed, removed, notRemoved: [] });
  // The folder "new" is gone along with its one file, while ".env" stays although the save never
  // held it.
  expect(readdirSync(folder).sort()).toEqual([
    ".env",
    ".git",
    "a.txt",
    "app.db",
    "folder",
    "gone.txt",
  ]);
  expect(readFileSync(join(folder, "app.db"), "utf8")).toBe("2");
  expect(readdirSync(join(outside, "folder"))).toEqual(["b.txt"]);

  expect((await checkpoints.list(folder))[0]).toMatchObject({
    id: safetyCheckpointId,
    label: "Before going back",
  });
  // The save made just before the restore holds the state it replaced, so going back to it undoes
  // the restore.
  await checkpoints.restore(folder, safetyCheckpointId);
  expect(readFileSync(join(folder, "new/deep.txt"), "utf8")).toBe("2");
});

test("what stays although it should go is told", async () => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({ "a.txt": "1" });
  const { id } = await checkpoints.create(folder, "First");
  // A project with a history of its own inside the first one. The earlier save does not know it,
  // so it would have to go, but its files and versions are nowhere else.
  const inside = join(folder, "shop");
  mkdirSync(inside);
  git(inside, "init");
  write(inside, { "b.txt": "1" });
  git(inside, "add", ".");
  git(inside, "commit", "--message", "Its own");
  expect(await checkpoints.restore(folder, id)).toMatchObject({
    removed: [],
    notRemoved: ["shop"],
  });
  expect(readFileSync(join(inside, "b.txt"), "utf8")).toBe("1");
});

test("a checkpoint becomes a version, and the folder stays as it is", async () => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({ "a.txt": "1", ".env": "K=1", "app.db": "1" });
  git(folder, "add", ".");
  git(folder, "commit", "--message", "By hand");
  write(folder, { "a.txt": "2", "b.txt": "2" });
  const { id } = await checkpoints.create(folder, "Second");
  // From here on the folder has "3" and the save "2", which shows from which of them the version
  // is made.
  write(folder, { "a.txt": "3" });

  const kept = await checkpoints.keepThisSave(folder, id, "From a save");
  expect(kept).toMatchObject({ safeCopy: "main", leftOut: [".env", "app.db"] });
  expect(filesIn(folder)).toEqual({ ".env": "K=1", "a.txt": "2", "b.txt": "2" });
  expect(git(folder, "log", "-1", "--format=%B")).toBe("From a save");
  // The version holds "2" and the folder still "3", so the owner's later work counts as unsaved.
  expect(await checkpoints.changedNow(folder)).toEqual([{ name: "a.txt", how: "changed" }]);
  const refusal = t("main.keeping.nothingToKeep");
  // The newest version already equals this save, so a second one would add nothing.
  await expect(checkpoints.keepThisSave(folder, id, "Again")).rejects.toThrow(refusal);
});

test("a checkpoint that is not there changes nothing", async () => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({ "a.txt": "1" });
  const malformed = t("main.ipc.noSuchCheckpoint");
  await expect(checkpoints.restore(folder, "HEAD")).rejects.toThrow(malformed);
  // Has the form of an id, but no save goes by it. It therefore passes the first check and fails
  // later, with a message that says whether something was changed.
  const missing = "20260925T101112345Z";
  const refusal = t("main.checkpoints.restoreNothingChanged");
  await expect(checkpoints.restore(folder, missing)).rejects.toThrow(refusal);
  await expect(checkpoints.previewRestore(folder, missing)).rejects.toThrow(
    t("main.checkpoints.couldNotPreview"),
  );
});

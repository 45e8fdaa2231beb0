/*
 * Checks how a line of versions is read back from real git folders, and when a line called master
 * may be renamed. Versions come partly from the keeper and partly from plain git commands, because
 * both kinds have to be read. The rename test walks one folder through its states in order, each
 * prepared by the step before.
 */
import { expect, test } from "vitest";
import { t } from "../../../shared/texts/lookup";
import { git } from "../../../test/git-repository";
import { createKeeper, importVersions, projectWith, write } from "../../../test/versions";

test("a line tells of each version, whatever its message holds", async () => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({ "a.txt": "1" });
  // A folder without commits already has a current line, main, but no versions on it.
  expect(await checkpoints.line(folder)).toEqual({
    current: "main",
    rename: null,
    more: false,
    versions: [],
  });

  // Control characters and a sentence that looks like git's own summary must come back as ordinary
  // text and not break a version apart.
  const how = { description: "One\x1f\n\n 3 files changed\n", savedBy: "assistant" } as const;
  const { sha } = await checkpoints.keep(folder, "メニュー\x1e\x1f", how);
  write(folder, { "a.txt": "2", "b.txt": "2" });
  git(folder, "add", ".");
  // Nobody is not one of the known savers, so the line stays in the description and savedBy is
  // null.
  git(folder, "commit", "--message", "By hand\n\nSaved-by: nobody");
  const when = expect.stringMatching(/^\d{4}-.*T.*(?:[+-]\d\d:\d\d|Z)$/);
  const { versions } = await checkpoints.line(folder);
  expect(versions).toEqual([
    {
      sha: git(folder, "rev-parse", "HEAD"),
      title: "By hand",
      description: "Saved-by: nobody",
      author: "Ada",
      when,
      savedBy: null,
      files: 2,
    },
    {
      sha,
      title: "メニュー\x1e\x1f",
      description: "One\x1f\n\n 3 files changed",
      author: "Korvel",
      when,
      savedBy: "assistant",
      files: 1,
    },
  ]);
  // HEAD~ is the first of the two versions, so one remains, and without a branch the line has no
  // name.
  git(folder, "switch", "--detach", "HEAD~");
  expect(await checkpoints.line(folder)).toMatchObject({ current: null, versions: { length: 1 } });
});

test("a version without a message is called by its id", async () => {
  const folder = projectWith({ "a.txt": "1" });
  git(folder, "add", ".");
  // With no text for a title, the short id has to stand in for it.
  git(folder, "commit", "--allow-empty-message", "--message", "");
  const { versions } = await createKeeper().checkpoints.line(folder);
  expect(versions[0]?.title).toBe(git(folder, "rev-parse", "--short=7", "HEAD"));
});

// Of 301 versions the newest 300 are read, so the list starts with 301 and the oldest is the one
// missing.
test("a long line says that there is more", async () => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({});
  importVersions(folder, 301);
  const { versions, more } = await checkpoints.line(folder);
  expect([versions.length, versions[0]?.title, more]).toEqual([300, "301", true]);
});

test("a line called master can be called main where nobody else knows it", async () => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({ "a.txt": "1" });
  const renameOf = async () => (await checkpoints.line(folder)).rename;
  const nothing = t("main.checkpoints.nothingToRename");
  await expect(checkpoints.renameToMain(folder)).rejects.toThrow(nothing);

  // The branch has no commit yet, so the first keep lands on master.
  git(folder, "branch", "-m", "master");
  await checkpoints.keep(folder, "First");
  expect(await renameOf()).toBe("offer");
  // Having a remote configured is enough to block the rename; its address is not contacted.
  git(folder, "remote", "add", "origin", "https://example.test/shop.git");
  expect(await renameOf()).toBe("has-remote");
  const hasRemote = t("main.checkpoints.renameHasRemote");
  await expect(checkpoints.renameToMain(folder)).rejects.toThrow(hasRemote);

  git(folder, "remote", "remove", "origin");
  await checkpoints.renameToMain(folder);
  expect(await checkpoints.line(folder)).toMatchObject({ current: "main", rename: null });
  // Now main exists beside master, so the name is taken and nothing is offered.
  git(folder, "switch", "--create", "master");
  expect(await renameOf()).toBe(null);
});

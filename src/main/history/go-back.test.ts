/*
 * Takes real folders back to older versions with checkpoints.goBackTo and checks the files on disk
 * as well as the history that results. contentsOf reads the disk without asking git, so it also
 * sees ignored files, while filesIn and git itself tell what a version holds. Going back adds to
 * the history: unsaved work becomes a version first, and the old state then follows as a new one
 * on top. So HEAD~ often stands for the work from just before, and the tests use it to look there
 * or to return.
 */
import { execFileSync } from "node:child_process";
import {
  chmodSync,
  lstatSync,
  readdirSync,
  readFileSync,
  readlinkSync,
  rmSync,
  symlinkSync,
} from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { t } from "../../../shared/texts/lookup";
import { git } from "../../../test/git-repository";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createKeeper, filesIn, projectWith, write } from "../../../test/versions";

/** Every file and link of a folder but git's own, with what it holds. */
function contentsOf(folder: string): Record<string, string> {
  // The pattern drops ".git" and what is below it, but keeps names such as ".gitignore". Folders
  // are left out too, so an empty one that stays behind goes unnoticed.
  const found = readdirSync(folder, { recursive: true, encoding: "utf8" }).filter(
    (name) => !/^\.git(?:\/|$)/.test(name) && !lstatSync(join(folder, name)).isDirectory(),
  );
  return Object.fromEntries(
    found.sort().map((name) => {
      const path = join(folder, name);
      const status = lstatSync(path);
      // A link is told by its target and not followed, so a file with the same text in its place
      // counts as a difference.
      const what = status.isSymbolicLink()
        ? `-> ${readlinkSync(path)}`
        : readFileSync(path, "utf8");
      // The star stands for the owner's right to execute: 0o755 has that bit, 0o644 does not. It
      // makes a change of mode alone visible.
      return [name, (status.mode & 0o100) === 0 ? what : `${what} *`];
    }),
  );
}

test("a file that another program holds leaves the whole folder as it was", async (context) => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({ "a.txt": "1", "held/b.txt": "1", "z.txt": "1" });
  const { sha } = await checkpoints.keep(folder, "First");
  rmSync(join(folder, "a.txt"));
  // The way back now has to bring back one file, remove one and change two, with the held one
  // among them.
  write(folder, { "held/b.txt": "2", "new.txt": "2", "z.txt": "2" });
  await checkpoints.keep(folder, "Second");
  const before = contentsOf(folder);

  const held = join(folder, "held/b.txt");
  // Mounted onto itself, the file becomes a mount point, which the system refuses to delete or
  // replace while its text can still be read.
  try {
    // As on Windows, nobody can remove it then.
    execFileSync("mount", ["--bind", held, held], { stdio: "ignore" });
  } catch {
    // Mounting needs Linux and the rights for it.
    return context.skip();
  }
  try {
    const going = checkpoints.goBackTo(folder, sha, "owner");
    await expect(going).rejects.toThrow(t("main.checkpoints.couldNotGoBack"));
    // Not even "a.txt", which nothing holds, may have come back.
    expect(contentsOf(folder)).toEqual(before);
  } finally {
    // Has to happen also when an expectation fails, or the temporary folder could not be removed.
    // The lazy way works even while something still uses the file.
    execFileSync("umount", ["--lazy", held]);
  }
  // The index has to match the second version again too, not only the files.
  expect(git(folder, "status", "--porcelain")).toBe("");
  // The same call succeeds once the file is free, so the failed try left nothing in the way.
  await checkpoints.goBackTo(folder, sha, "owner");
  expect(contentsOf(folder)).toEqual({ "a.txt": "1", "held/b.txt": "1", "z.txt": "1" });
});

test("the way back also goes by an index that git keeps in two parts", async () => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({ "a.txt": "1" });
  const { sha } = await checkpoints.keep(folder, "First");
  write(folder, { "a.txt": "2" });
  git(folder, "config", "core.splitIndex", "true");
  // The setting alone changes nothing on disk. This commit writes the index anew, and only then is
  // it split into a shared part and a small one.
  git(folder, "commit", "--all", "--message", "By hand");
  await checkpoints.goBackTo(folder, sha, "owner");
  expect(contentsOf(folder)).toEqual({ "a.txt": "1" });
  expect(git(folder, "status", "--porcelain")).toBe("");
});

test("the way back also goes where git keeps its references in tables", async (context) => {
  const { checkpoints } = createKeeper();
  const folder = temporaryFolder();
  try {
    git(folder, "init", "--ref-format=reftable");
  } catch {
    // Before 2.45 git has none.
    return context.skip();
  }
  write(folder, { "a.txt": "1" });
  const { sha } = await checkpoints.keep(folder, "First");
  write(folder, { "a.txt": "2" });
  await checkpoints.goBackTo(folder, sha, "owner");
  expect(contentsOf(folder)).toEqual({ "a.txt": "1" });
  // Newest first: the unsaved "2" got a version of its own before the old state came on top, and
  // "First" is still below.
  expect(git(folder, "log", "--format=%s")).toBe(
    "Go back to “First”\nUnsaved work before going back\nFirst",
  );
});

test("files that a newer version ignores are still there after a look at one from before it did", async () => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({ "a.txt": "1" });
  const { sha: first } = await checkpoints.keep(folder, "First");
  // The doubled backslashes reach git as single ones, so the brackets stand for themselves.
  // Unescaped, "[our]" would match one letter out of three, and "from o customers" would be
  // ignored in place of the real folder.
  write(folder, { ".gitignore": "/from \\[our\\] customers/\n" });
  const { sha: second } = await checkpoints.keep(folder, "Second");
  write(folder, { "from [our] customers/é.jpg": "cake", "from o customers/1.jpg": "bread" });
  const before = contentsOf(folder);
  // The first version has no ".gitignore", so there nothing in the project itself says that the
  // pictures are ignored. The second round starts from what the first left behind.
  for (const _ of ["once", "again"]) {
    await checkpoints.goBackTo(folder, first, "owner");
    await checkpoints.goBackTo(folder, second, "owner");
    // This one was never ignored. It is unsaved work, which is kept before the first way back and
    // is not part of "Second", so it is rightly gone there.
    const { "from o customers/1.jpg": _kept, ...ignored } = before;
    expect(contentsOf(folder)).toEqual(ignored);
    expect(git(folder, "status", "--porcelain")).toBe("");
  }
});

test("packages that older versions hold neither come back over the installed ones nor take them away", async () => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({ "a.txt": "1", "node_modules/vite/index.js": "old" });
  const withPackages = await checkpoints.keep(folder, "With packages");
  // Takes the packages out of the index only; the installed files stay in the folder.
  git(folder, "rm", "--quiet", "-r", "--cached", "node_modules");
  // This list of ignored files lies in git's own folder and belongs to no version, so it holds
  // whichever version the folder goes to.
  write(folder, { ".git/info/exclude": "node_modules/\n", "a.txt": "2" });
  const without = await checkpoints.keep(folder, "Without");
  write(folder, { "node_modules/vite/index.js": "new", "node_modules/react/index.js": "new" });
  const installed = { "node_modules/react/index.js": "new", "node_modules/vite/index.js": "new" };

  await checkpoints.goBackTo(folder, withPackages.sha, "owner");
  expect(contentsOf(folder)).toEqual({ "a.txt": "1", ...installed });
  // The new version leaves the packages out, though the one it goes back to holds them.
  expect(filesIn(folder)).toEqual({ "a.txt": "1" });

  // Force is needed because the folder is excluded. Now the packages are tracked, and going to a
  // version without them would normally delete them.
  git(folder, "add", "--force", "node_modules");
  await checkpoints.keep(folder, "With packages again");
  await checkpoints.goBackTo(folder, without.sha, "owner");
  expect(contentsOf(folder)).toEqual({ "a.txt": "2", ...installed });
});

test("going back and coming forward again costs nothing", async () => {
  const { checkpoints } = createKeeper();
  // The names hold what breaks a careless reading of git's lists: quotes, a tab, a line end, a
  // separator character, a space at the end and letters beyond ASCII.
  const folder = projectWith({
    ".gitignore": "ignored\n",
    "changed.txt": "1",
    "gone.txt": "1",
    "was a file": "1",
    "was a folder/a": "1",
    'a "b"\t\nc\x1f ': "1",
    "日本語/は": "1",
    ignored: "mine",
    ".env": "K=1",
    "app.db": "1",
  });
  symlinkSync("changed.txt", join(folder, "link"));
  const first = contentsOf(folder);
  const { sha } = await checkpoints.keep(folder, "Menu “one”\n", { savedBy: "owner" });

  for (const name of [
    "gone.txt",
    "was a file",
    "was a folder",
    "link",
    'a "b"\t\nc\x1f ',
    "日本語",
  ]) {
    rmSync(join(folder, name), { recursive: true });
  }
  // File and folder change places here in both directions, and the link becomes a plain file.
  write(folder, {
    "changed.txt": "2",
    "was a folder": "2",
    "was a file/b": "2",
    link: "2",
    "new/deep": "2",
    ".env": "K=2",
    "app.db": "2",
  });
  chmodSync(join(folder, "changed.txt"), 0o755);
  const second = contentsOf(folder);
  // These stay as they are today both ways: ".env" is "K=2" after going back, though it was "K=1"
  // when the first version was kept.
  const untouched = { ignored: "mine", ".env": "K=2", "app.db": "2" };

  // Seven characters of the version's name are enough.
  const back = await checkpoints.goBackTo(folder, sha.slice(0, 7), "owner");
  expect(contentsOf(folder)).toEqual({ ...first, ...untouched });
  expect(back).toMatchObject({ safeCopy: "main", leftOut: [], leftOutMore: 0 });
  // The line end after the label is gone, its quotes are kept, and the version made on the way
  // does not count as saved by the owner.
  expect(git(folder, "log", "--format=%s|%(trailers:key=Saved-by,valueonly,separator=)")).toBe(
    `Go back to “Menu “one””|owner
Unsaved work before going back|korvel
Menu “one”|owner`,
  );
  expect(git(folder, "diff", "HEAD")).toBe("");

  // HEAD~ is the unsaved work from before, so this has to restore the swapped names, the lost link
  // and the changed mode exactly.
  await checkpoints.goBackTo(folder, git(folder, "rev-parse", "HEAD~"), "assistant");
  expect(contentsOf(folder)).toEqual(second);
});

test("keys and Korvel's own files stay as they are today, whatever an old version held", async () => {
  const { checkpoints } = createKeeper();
  const old = {
    ".env": "K=old",
    "app.db": "old",
    ".korvel/ask/1.json": "old",
    ".korvel/VERSION": "1",
  };
  const folder = projectWith({ ...old, "a.txt": "1" });
  // Committed by hand, so that a version really holds the keys and the data.
  git(folder, "add", ".");
  git(folder, "commit", "--message", "By hand");
  const sha = git(folder, "rev-parse", "HEAD");
  git(folder, "rm", "-r", "--cached", ...Object.keys(old));
  git(folder, "commit", "--message", "Not tracked any more");
  const today = { ".env": "K=new", "app.db": "new", ".korvel/VERSION": "2" };
  write(folder, { ...today, ".gitignore": ".env\n.korvel\n", "a.txt": "2" });
  // Absent today, so it must stay absent, though the old version holds it.
  rmSync(join(folder, ".korvel/ask/1.json"));
  await checkpoints.keep(folder, "Without keys");

  await checkpoints.goBackTo(folder, sha, "owner");
  expect(contentsOf(folder)).toEqual({ ...today, "a.txt": "1" });
  // The ".gitignore" went away with the step back, so it can no longer keep the keys out, and
  // still the new version has none of them.
  expect(filesIn(folder)).toEqual({ "a.txt": "1" });
  await checkpoints.goBackTo(folder, git(folder, "rev-parse", "HEAD~"), "owner");
  expect(contentsOf(folder)).toMatchObject({ ...today, "a.txt": "2" });
});

/**
 * The owner's file stands in for an old one in three ways: under the same name, as a folder where
 * a file was, and as a file where a folder was.
 */
const mine: Record<"before" | "now", Record<string, string>>[] = [
  { before: { report: "1" }, now: { report: "mine" } },
  { before: { report: "1" }, now: { "report/mine": "1" } },
  { before: { "report/1": "1" }, now: { report: "mine" } },
];
test.each(mine)(
  "$before does not come back over $now, which no version holds",
  async ({ before, now }) => {
    const { checkpoints } = createKeeper();
    const folder = projectWith({ ...before, "same.txt": "1", "a.txt": "1" });
    const { sha } = await checkpoints.keep(folder, "First");
    rmSync(join(folder, "report"), { recursive: true });
    rmSync(join(folder, "same.txt"));
    write(folder, { ".gitignore": "report\nsame.txt\n", "a.txt": "2" });
    await checkpoints.keep(folder, "Ignored from now on");
    // "same.txt" returns with the very text of the old version. Nothing would be lost by replacing
    // it, so the refusal names only "report".
    write(folder, { ...now, "same.txt": "1" });
    const contents = contentsOf(folder);

    const refusal = t("main.keeping.ignoredInTheWay", { files: "report" });
    await expect(checkpoints.goBackTo(folder, sha, "owner")).rejects.toThrow(refusal);
    expect(contentsOf(folder)).toEqual(contents);

    // With the one obstacle gone the same call goes through, although "same.txt" is still there
    // and ignored.
    rmSync(join(folder, "report"), { recursive: true });
    await checkpoints.goBackTo(folder, sha, "owner");
    expect(filesIn(folder)).toEqual({ ...before, "same.txt": "1", "a.txt": "1" });
  },
);

test("a file in the way is named also where its name has a line end", async () => {
  const { checkpoints } = createKeeper();
  const name = "our\nreport";
  const folder = projectWith({ [name]: "1" });
  const { sha } = await checkpoints.keep(folder, "First");
  rmSync(join(folder, name));
  // A pattern ends with its line, so the star has to stand for the line end in the name.
  write(folder, { ".gitignore": "our*report\n" });
  await checkpoints.keep(folder, "Ignored from now on");
  write(folder, { [name]: "mine" });
  // Expects the name as it is, not in the quoted form that git prints for such names.
  const refusal = t("main.keeping.ignoredInTheWay", { files: name });
  await expect(checkpoints.goBackTo(folder, sha, "owner")).rejects.toThrow(refusal);
});

test("what changes in the very moment is in a version too", async () => {
  // Keeps the write below from happening while the folder is set up. Repeated merges write the
  // same text, so they bring nothing new to keep.
  let isDue = false;
  const { checkpoints } = createKeeper({
    before: (command) => isDue && command === "merge" && write(folder, { "a.txt": "now" }),
  });
  const folder = projectWith({ "a.txt": "1" });
  const { sha } = await checkpoints.keep(folder, "First");
  write(folder, { "a.txt": "2" });
  isDue = true;
  await checkpoints.goBackTo(folder, sha, "owner");
  isDue = false;
  expect(contentsOf(folder)).toEqual({ "a.txt": "1" });
  // From old to new: "2" was kept as unsaved work, "now" came just before the merge and got a
  // version too, and the old state "1" lies on top.
  expect(filesIn(folder, "HEAD~1")).toEqual({ "a.txt": "now" });
  expect(filesIn(folder, "HEAD~2")).toEqual({ "a.txt": "2" });
  expect(git(folder, "status", "--porcelain")).toBe("");
});

test("versions that cannot be gone back to", async () => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({ "a.txt": "1", "app.db": "1" });
  git(folder, "add", ".");
  git(folder, "commit", "--message", "With data");
  const withData = git(folder, "rev-parse", "HEAD");
  // Differs from the commit before only by "app.db", which stays in the folder as it is. Going
  // back to either would change nothing, hence the same refusal for both.
  const { sha } = await checkpoints.keep(folder, "Without data");
  git(folder, "switch", "--create", "other");
  write(folder, { "a.txt": "2" });
  const other = await checkpoints.keep(folder, "Elsewhere");
  git(folder, "switch", "main");

  // The first two do not have the form of a version: one reads like an option, the other has
  // capitals. "abcdef0" has the form, but is no more in this line than the version of the other
  // branch.
  const refusals = {
    "--all": "main.checkpoints.noSuchVersion",
    ABCDEF0: "main.checkpoints.noSuchVersion",
    abcdef0: "main.checkpoints.notInThisLine",
    [other.sha]: "main.checkpoints.notInThisLine",
    [withData]: "main.checkpoints.alreadyLooksLikeThat",
    [sha]: "main.checkpoints.alreadyLooksLikeThat",
  } as const;
  for (const [version, because] of Object.entries(refusals)) {
    await expect(checkpoints.goBackTo(folder, version, "owner")).rejects.toThrow(t(because));
  }
  expect(git(folder, "rev-parse", "HEAD")).toBe(sha);
});

test("files that another program keeps elsewhere are not replaced by its notes", async () => {
  const { checkpoints } = createKeeper();
  // With such a filter git stores a short note in place of the file. Written out without the
  // filter's program, "note 1" would replace the picture.
  const folder = projectWith({ ".gitattributes": "*.psd filter=lfs", "logo.psd": "note 1" });
  const { sha } = await checkpoints.keep(folder, "First");
  write(folder, { "logo.psd": "a whole picture" });
  const refusal = t("main.checkpoints.unsafeFolder");
  await expect(checkpoints.goBackTo(folder, sha, "owner")).rejects.toThrow(refusal);
  expect(contentsOf(folder)).toMatchObject({ "logo.psd": "a whole picture" });
});

test("requests of the assistant are held while other files come into the folder", async () => {
  const moves: boolean[] = [];
  const { checkpoints, held } = createKeeper({
    // Notes for each merge or switch whether the folder is held at that moment. "folder" is
    // declared only below, which works because no such command runs before then.
    before: (command) => /^(merge|switch)$/.test(command) && moves.push(held.has(folder)),
  });
  const folder = projectWith({ "a.txt": "1" });
  const { sha } = await checkpoints.keep(folder, "First");
  const { id } = await checkpoints.create(folder, "First");
  await checkpoints.startSafeCopy(folder, "menu");
  write(folder, { "a.txt": "2" });
  await checkpoints.goBackTo(folder, sha, "assistant");
  await checkpoints.workInCopy(folder, "main");
  write(folder, { "a.txt": "3" });
  await checkpoints.restore(folder, id);
  // Starting the safe copy leaves the files as they are, so nothing is held. Going back, changing
  // to the other copy and restoring each bring in other files.
  expect(moves).toEqual([false, true, true, true]);
  expect(held.size).toBe(0);
});

test.each(["--assume-unchanged", "--skip-worktree"])(
  "a file that git was told to overlook by %s is in a version before it goes",
  async (flag) => {
    const { checkpoints } = createKeeper();
    const folder = projectWith({ "a.txt": "1", "b.txt": "1" });
    const { sha } = await checkpoints.keep(folder, "First");
    write(folder, { "a.txt": "2", "b.txt": "2" });
    await checkpoints.keep(folder, "Second");
    // From now on git reports "a.txt" as unchanged, so its status alone would not show that "mine"
    // is unsaved.
    git(folder, "update-index", flag, "a.txt");
    write(folder, { "a.txt": "mine" });
    await checkpoints.goBackTo(folder, sha, "owner");
    expect(contentsOf(folder)).toEqual({ "a.txt": "1", "b.txt": "1" });
    // The version made on the way has "mine" and not the "2" that git still takes the file to
    // hold.
    expect(filesIn(folder, "HEAD~1")).toEqual({ "a.txt": "mine", "b.txt": "2" });
  },
);

/*
 * Tries out how a folder gets its history, with real git in temporary folders: starting one,
 * joining one that was there before, or refusing. Starting also has to keep Korvel's own folders
 * out of the versions, so many tests compare the list of ignored files and what a later keep takes
 * in. The keeper and the starter from setUp share one home and one gitSafety. The last test swaps
 * git itself for small scripts to reach the failures.
 */
import { readFileSync, rmSync, symlinkSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { expect, onTestFinished, test, vi } from "vitest";
import { t } from "../../../shared/texts/lookup";
import { git } from "../../../test/git-repository";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createKeeper, filesIn, projectWith, write } from "../../../test/versions";
import { execGit } from "./exec-git";
import { GIT_ENV } from "./git-environment";
import { createHistoryStarter } from "./history-starter";

/**
 * The exact text that is written to .gitignore, so a change of wording there has to be made here
 * too.
 */
const HEADING = "# Left out by Korvel: its own folder, and the assistant's memory notes";
const BLOCK = `${HEADING}\n/.korvel/\n/.memsearch/\n`;
/**
 * The title of the version that takes Korvel's folders out of an existing history.
 */
const TITLE = "Stop keeping .korvel and .memsearch in the history";

/**
 * A home of its own for each test keeps the rule about the owner's home away from the real one.
 */
function setUp(home = temporaryFolder()) {
  const { checkpoints, gitSafety } = createKeeper({ home });
  const { start } = createHistoryStarter({
    execFileImpl: execGit,
    gitSafety,
    home,
    checkpoints,
  });
  return { start, checkpoints, home };
}
const ignoredIn = (folder: string) => readFileSync(join(folder, ".gitignore"), "utf8");

test("a folder without a history gets one, and its first version comes with the first keep", async () => {
  const { start, checkpoints } = setUp();
  const folder = temporaryFolder();
  write(folder, { "a.txt": "1", ".korvel/project.json": "{}" });
  // Asking for the versions of a folder without a history gives an empty list and does not fail.
  expect(await checkpoints.list(folder)).toEqual([]);
  expect(await start(folder)).toEqual({ state: "started" });
  expect(git(folder, "branch", "--show-current")).toBe("main");
  expect(ignoredIn(folder)).toBe(BLOCK);
  expect(await start(folder)).toEqual({ state: "already-keeping" });

  // Starting makes no version. The first keep holds the list of ignored files and a.txt, but not
  // .korvel/project.json.
  await checkpoints.keep(folder, "First");
  expect(Object.keys(filesIn(folder))).toEqual([".gitignore", "a.txt"]);
});

test("a folder that is opened twice at once gets one history", async () => {
  const { start } = setUp();
  const folder = temporaryFolder();
  // Promise.all keeps the order of the calls, so the first call is the one that starts the history
  // and the other three find it there. The block must be written once, not four times.
  const starts = await Promise.all(Array.from({ length: 4 }, () => start(folder)));
  const states = starts.map(({ state }) => state);
  expect(states).toEqual(["started", ...Array(3).fill("already-keeping")]);
  expect(ignoredIn(folder)).toBe(BLOCK);
});

test("a history of which a power failure has left too little is not told to be kept", async () => {
  const { start } = setUp();
  const folder = projectWith({ "a.txt": "1" });
  // A HEAD file cut off after two letters is no longer valid, so git does not see a repository
  // here.
  writeFileSync(join(folder, ".git/HEAD"), "re");
  expect(await start(folder)).toMatchObject({ state: "could-not-start" });
});

test("a history that was there before stops keeping Korvel's folder, once", async () => {
  const { start } = setUp();
  // The list of ignored files has no line end after "dist", so the block must not be glued to that
  // word.
  const folder = projectWith({ ".korvel/a": "1", ".gitignore": "dist", "a.txt": "1" });
  git(folder, "add", ".");
  git(folder, "commit", "--message", "By hand");
  // One edit is left unstaged and one file is staged, to show that the version made by start
  // touches neither.
  write(folder, { "a.txt": "2", "staged.txt": "2" });
  git(folder, "add", "staged.txt");
  const linked = join(temporaryFolder(), "link");
  symlinkSync(folder, linked);

  // The second round comes through a link to the same folder and must not add the version again.
  for (const place of [folder, linked]) {
    expect(await start(place)).toEqual({ state: "already-keeping" });
    expect(git(folder, "log", "--format=%s")).toBe(`${TITLE}\nBy hand`);
  }
  expect(ignoredIn(folder)).toBe(`dist\n\n${BLOCK}`);
  // The version still holds a.txt as "1", so the edit stayed out of it, and .korvel is no longer
  // part of it.
  expect(filesIn(folder)).toEqual({ ".gitignore": ignoredIn(folder).trimEnd(), "a.txt": "1" });
  // Removed from the versions, but still there on disk.
  expect(readFileSync(join(folder, ".korvel/a"), "utf8")).toBe("1");
  // Both states are as before: a.txt changed but unstaged, staged.txt staged.
  expect(git(folder, "status", "--porcelain")).toBe(" M a.txt\nA  staged.txt");
});

test("a branch from before Korvel does not take its folder in, nor the way back delete it", async () => {
  const { start, checkpoints } = setUp();
  const folder = projectWith({ "a.txt": "1" });
  git(folder, "add", ".");
  git(folder, "commit", "--message", "By hand");
  // This branch is made before start, so it never gets the lines in .gitignore that main gets.
  git(folder, "branch", "older");
  // Without this folder, start has to cope with a repository that has no place yet for its private
  // list of ignored files.
  rmSync(join(folder, ".git/info"), { recursive: true, force: true });
  write(folder, { ".korvel/bin/korvel": "1" });
  await start(folder);

  git(folder, "switch", "older");
  write(folder, { "a.txt": "2" });
  // If this keep took .korvel in, the switch back to main would delete it from the folder, because
  // git removes files that the other branch does not have.
  await checkpoints.keep(folder, "On the older branch");
  expect(Object.keys(filesIn(folder))).toEqual(["a.txt"]);
  git(folder, "switch", "main");
  expect(readFileSync(join(folder, ".korvel/bin/korvel"), "utf8")).toBe("1");
});

test("installed packages stay out of the versions of every part of an app, unless some are kept", async () => {
  const { start, checkpoints } = setUp();
  // A file under api/.venv is in the history from the beginning, which is what makes that folder
  // different from node_modules.
  const folder = projectWith({ "package.json": "{}", "api/.venv/lib/kept.py": "1" });
  git(folder, "add", ".");
  git(folder, "commit", "--message", "By hand");
  // The project is a part of the repository.
  expect(await start(join(folder, "api"))).toEqual({ state: "inside-a-bigger-folder" });
  write(folder, {
    "node_modules/express/index.js": "1",
    "packages/web/node_modules/vite/index.js": "1",
    "packages/web/index.js": "1",
    "api/.venv/lib/new.py": "1",
  });
  // New files in .venv are kept because others there already are, while node_modules stays out
  // both at the top and inside packages/web.
  await checkpoints.keep(folder, "With packages");
  expect(Object.keys(filesIn(folder))).toEqual([
    "api/.venv/lib/kept.py",
    "api/.venv/lib/new.py",
    "package.json",
    "packages/web/index.js",
  ]);
});

// A list of blank lines is replaced by the block. One that names both folders in some spelling is
// not touched, not even its Windows line ends or missing last one. Where one folder is named, just
// the other is added under the heading.
test.each([
  { before: "\n \n", after: BLOCK },
  { before: "a\r\n.korvel/\r\n/.memsearch", after: "a\r\n.korvel/\r\n/.memsearch" },
  {
    before: "/.korvel\n*.memsearch\n",
    after: `/.korvel\n*.memsearch\n\n${HEADING}\n/.memsearch/\n`,
  },
  { before: "caf\xe9\n", after: `caf\xe9\n\n${BLOCK}` },
])("what $before told git to ignore stays as it was", async ({ before, after }) => {
  const { start } = setUp();
  const folder = projectWith({});
  // Latin1 maps each byte to one character, so the comparison is byte for byte. The é is a single
  // byte here, which is not valid UTF-8 and would be lost if the file were read and written as
  // such.
  writeFileSync(join(folder, ".gitignore"), before, "latin1");
  await start(folder);
  expect(readFileSync(join(folder, ".gitignore"), "latin1")).toBe(after);
});

test("a list of what to ignore that is a link is left alone", async () => {
  const { start } = setUp();
  // Silences the expected message and counts it: leaving the link alone must not stop the history,
  // but has to be logged once.
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  const folder = projectWith({});
  const outside = join(temporaryFolder(), "ignored");
  writeFileSync(outside, "theirs");
  symlinkSync(outside, join(folder, ".gitignore"));
  expect(await start(folder)).toEqual({ state: "already-keeping" });
  expect(readFileSync(outside, "utf8")).toBe("theirs");
  expect(log).toHaveBeenCalledOnce();
});

test("no second history is started inside a bigger one, unless that one ignores the folder", async () => {
  const { start } = setUp();
  // The bigger history ignores apps but not site, so a folder under each shows both outcomes.
  const bigger = projectWith({
    ".gitignore": "/apps/\n",
    "site/deep/a.txt": "1",
    "apps/one/a.txt": "1",
  });
  expect(await start(join(bigger, "site/deep"))).toEqual({ state: "inside-a-bigger-folder" });
  expect(await start(join(bigger, "apps/one"))).toEqual({ state: "started" });
  // The new history in apps/one leaves the list of the bigger one as it was.
  expect(ignoredIn(bigger)).toBe("/apps/\n");
});

test("the owner's home never gets a history, and none of its own is used", async () => {
  const { start, checkpoints, home } = setUp();
  write(home, { "app/a.txt": "1" });
  expect(await start(home)).toEqual({ state: "folder-refused" });
  await expect(checkpoints.line(home)).rejects.toThrow(t("main.checkpoints.unsafeFolder"));
  // Once the home is itself a repository, a folder inside it is refused outright, rather than
  // reported as part of a bigger one.
  git(home, "init");
  expect(await start(join(home, "app"))).toEqual({ state: "folder-refused" });
});

test("a folder that is not there or cannot be made safe gets none", async () => {
  const { start } = setUp();
  const folder = projectWith({ file: "" });
  expect(await start(join(folder, "gone"))).toEqual({ state: "folder-unavailable" });
  // A plain file counts as unavailable, the same as a path that does not exist.
  expect(await start(join(folder, "file"))).toEqual({ state: "folder-unavailable" });
  // A filter with a process is among the settings that get a repository refused, as no answering
  // setting is given for it.
  git(folder, "config", "filter.big.process", "cat");
  expect(await start(folder)).toEqual({ state: "folder-refused" });
});

// Each git is the body of a shell script, or null for none at all. The last one denies that there
// is a repository, so that start goes on to init, which then fails. The details expected begin
// with what git wrote, followed by the failed command.
test.each([
  { git: null, outcome: { state: "cannot-run-git" } },
  { git: "echo 'xcrun: error: no tools' >&2; exit 1", outcome: { state: "cannot-run-git" } },
  {
    git: "case $* in *rev-parse*) echo broken >&2; exit 2;; esac",
    outcome: {
      state: "cannot-tell",
      detail: expect.stringMatching(/^broken\n\n\nCommand failed: git /),
    },
  },
  {
    git: "case $* in *' init '*) echo full >&2; exit 1;; esac; echo not a git repository >&2; exit 128",
    outcome: {
      state: "could-not-start",
      detail: expect.stringMatching(/^full\n\n\nCommand failed: git /),
    },
  },
])("a git like $git gives $outcome.state", async ({ git, outcome }) => {
  const { start } = setUp();
  const before = GIT_ENV.PATH;
  // GIT_ENV is shared by the tests in this file, so its PATH is put back even when the test fails.
  onTestFinished(() => {
    GIT_ENV.PATH = before;
  });
  // The new PATH holds one empty folder, so the real git cannot be found. The scripts get by with
  // what the shell has built in.
  GIT_ENV.PATH = temporaryFolder();
  if (git) writeFileSync(join(GIT_ENV.PATH, "git"), `#!/bin/sh\n${git}\n`, { mode: 0o755 });
  expect(await start(temporaryFolder())).toEqual(outcome);
});

/*
 * Runs the reader from createGit with real git on temporary folders and compares its answers with
 * fixed values or with what git says when asked directly. Each read passes through gitSafety.for
 * before its own command starts, so these tests cover both layers. The repositories are made by
 * the git helper, apart from the reader. One test swaps the search path in GIT_ENV, which the
 * whole module shares, and puts it back at its end.
 */
import { mkdirSync, writeFileSync } from "node:fs";
import { dirname, join } from "node:path";
import { expect, onTestFinished, test } from "vitest";
import { t } from "../../../shared/texts/lookup";
import { commitFile, git } from "../../../test/git-repository";
import { temporaryFolder } from "../../../test/temporary-folder";
import { execGit } from "./exec-git";
import { createGit } from "./git";
import { GIT_ENV } from "./git-environment";
import { createGitSafety } from "./git-safety";

function setUp() {
  const safeDir = join(temporaryFolder(), "git-safety");
  const gitSafety = createGitSafety({ execFileImpl: execGit, safeDir });
  const folder = temporaryFolder();
  return { folder, gitSafety, reader: createGit({ execFileImpl: execGit, gitSafety }) };
}

test("a folder before its first version", async () => {
  const { folder, reader } = setUp();
  expect(await reader.isRepo(folder)).toBe(false);
  // isRepo turns this same failure into false, while status passes on git's own words.
  await expect(reader.status(folder)).rejects.toThrow("not a git repository");

  git(folder, "init");
  expect(await reader.isRepo(folder)).toBe(true);
  expect(await reader.log(folder, 100)).toEqual([]);
  expect(await reader.status(folder)).toEqual({
    head: null,
    branch: "main",
    upstream: null,
    ahead: 0,
    behind: 0,
    staged: 0,
    unstaged: 0,
    untracked: 0,
    conflicted: 0,
    isClean: true,
  });
});

test("every kind of change is counted", async () => {
  const { folder, reader } = setUp();
  const origin = temporaryFolder();
  git(origin, "init");
  for (const name of ["both", "moved", "clash"]) commitFile(origin, name, `${name}\n`);
  git(folder, "clone", origin, ".");
  commitFile(origin, "clash", "theirs\n");
  commitFile(folder, "clash", "ours\n");
  commitFile(folder, "more", "");
  // Git counts against its own copy of origin/main, so without this the one commit made there
  // after cloning would leave behind at 0.
  git(folder, "fetch");
  expect(await reader.status(folder)).toMatchObject({ ahead: 2, behind: 1, isClean: true });

  expect(() => git(folder, "merge", "origin/main")).toThrow();
  writeFileSync(join(folder, "both"), "staged");
  git(folder, "add", "both");
  writeFileSync(join(folder, "both"), "and changed again");
  git(folder, "mv", "moved", "moved here");
  writeFileSync(join(folder, "new"), "");
  // "both" counts twice, as staged and as changed since. With the renamed file that makes 2 staged
  // and 1 unstaged, while "clash" counts only as conflicted.
  expect(await reader.status(folder)).toEqual({
    head: git(folder, "rev-parse", "HEAD"),
    branch: "main",
    upstream: "origin/main",
    ahead: 2,
    behind: 1,
    staged: 2,
    unstaged: 1,
    untracked: 1,
    conflicted: 1,
    isClean: false,
  });

  // Ends the merge first, as git does not switch in the middle of one.
  git(folder, "reset", "--hard");
  git(folder, "switch", "--detach");
  expect(await reader.status(folder)).toMatchObject({ branch: "(detached)", upstream: null });
});

test("so many changes that their list is long are counted too", async () => {
  const { folder, reader } = setUp();
  git(folder, "init");
  // Eight folder names of 120 characters make each path about 970 long, so the status of 1000
  // files passes the 1 MiB that Node's execFile takes by default.
  const file = (number: number) => join(folder, ...Array(8).fill("x".repeat(120)), `${number}`);
  mkdirSync(dirname(file(0)), { recursive: true });
  for (let number = 0; number < 1000; number++) writeFileSync(file(number), "");
  git(folder, "add", ".");
  expect(await reader.status(folder)).toMatchObject({ staged: 1000, isClean: false });
});

test("the newest versions come first", async () => {
  const { folder, reader } = setUp();
  git(folder, "init");
  for (const name of ["a", "b", "c"]) commitFile(folder, name, name);
  const log = await reader.log(folder, 2);
  expect(log.map(({ subject }) => subject)).toEqual(["Keep c: é", "Keep b: é"]);
  const sha = git(folder, "rev-parse", "HEAD");
  expect(log[0]).toEqual({
    sha,
    shortSha: sha.slice(0, 7),
    subject: "Keep c: é",
    author: "Ada",
    date: git(folder, "log", "-1", "--format=%aI"),
  });
});

test("line ends as on Windows are found in the folder and in what git stores, and expected where it cannot tell", async () => {
  const { folder, reader } = setUp();
  expect(await reader.storesCrlf(folder)).toBe(false);
  git(folder, "init");
  commitFile(folder, "a.txt", "one\n");
  expect(await reader.storesCrlf(folder)).toBe(false);
  writeFileSync(join(folder, "new.txt"), "one\r\n");
  expect(await reader.storesCrlf(folder)).toBe(true);
  // Now only the index holds mixed line ends, as the next write leaves plain ones in the folder.
  commitFile(folder, "new.txt", "one\r\ntwo\n");
  writeFileSync(join(folder, "new.txt"), "one\n");
  expect(await reader.storesCrlf(folder)).toBe(true);

  // With no such file left, true can only come from git failing on the damaged index.
  git(folder, "rm", "--quiet", "--force", "new.txt");
  writeFileSync(join(folder, ".git", "index"), "damaged");
  expect(await reader.storesCrlf(folder)).toBe(true);
});

test("a computer without git is told from a folder without history", async () => {
  const { folder, reader } = setUp();
  const before = GIT_ENV.PATH;
  onTestFinished(() => {
    GIT_ENV.PATH = before;
  });
  // forClone copies GIT_ENV anew for each command, so this takes effect at once.
  GIT_ENV.PATH = temporaryFolder();
  await expect(reader.isRepo(folder)).rejects.toThrow(t("main.git.notInstalled"));
  expect(await reader.storesCrlf(folder)).toBe(false);

  // A git that starts but ends with 1. settingsIn takes that code for a folder without settings,
  // so the failure shows only with the command itself.
  writeFileSync(
    join(GIT_ENV.PATH, "git"),
    "#!/bin/sh\necho 'xcrun: error: invalid active developer path' >&2; exit 1\n",
    { mode: 0o755 },
  );
  await expect(reader.isRepo(folder)).rejects.toThrow(
    "Git is on this computer but cannot run yet.",
  );
  expect(await reader.storesCrlf(folder)).toBe(false);
  // An empty folder is enough, as isBelowRepository only looks for the name on its way up from
  // "app".
  mkdirSync(join(folder, ".git"));
  mkdirSync(join(folder, "app"));
  expect(await reader.storesCrlf(join(folder, "app"))).toBe(true);
});

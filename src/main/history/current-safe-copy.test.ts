/*
 * Compares the branch and version that Korvel reads from git's own files with what git itself
 * says, in real repositories made for each case. The cases are those where the short way of
 * reading could go wrong: a branch without a file, no branch, a branch that stands for another, a
 * second worktree, a damaged file and references kept in tables.
 */
import { writeFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { git } from "../../../test/git-repository";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createKeeper } from "../../../test/versions";
import { currentSafeCopy, currentVersion } from "./current-safe-copy";

/**
 * The table uses this very array, because the test below recognises it by identity.
 * `--allow-empty` makes a commit without any files.
 */
const COMMIT = ["commit", "--allow-empty", "--message", "First"];

test.each([
  { name: "a new branch", steps: [["switch", "-c", "a/ü"]], branch: "a/ü" },
  { name: "an ordinary one", steps: [COMMIT], branch: "main" },
  { name: "a packed one", steps: [COMMIT, ["pack-refs", "--all"]], branch: "main" },
  { name: "none", steps: [COMMIT, ["switch", "--detach"]], branch: null },
  {
    name: "one that stands for another",
    steps: [
      COMMIT,
      ["symbolic-ref", "refs/heads/master", "refs/heads/main"],
      ["symbolic-ref", "HEAD", "refs/heads/master"],
    ],
    branch: "main",
  },
])("git is on $name: $branch", async ({ steps, branch }) => {
  const folder = temporaryFolder();
  git(folder, "init");
  for (const step of steps) git(folder, ...step);
  // Only a case that starts with a commit has a version. On the new branch `rev-parse HEAD` would
  // fail, so null is expected there.
  const version = steps[0] === COMMIT ? git(folder, "rev-parse", "HEAD") : null;
  // Checks the setup first: git prints nothing when it is on no branch.
  expect(git(folder, "branch", "--show-current")).toBe(branch ?? "");
  expect(await readIn(folder)).toEqual({ branch, version });
});

test("each place of work has its own, and a damaged one is no branch", async () => {
  const folder = temporaryFolder();
  git(folder, "init");
  git(folder, ...COMMIT);
  const other = join(temporaryFolder(), "other");
  git(folder, "worktree", "add", "-b", "other", other);
  git(other, "commit", "--allow-empty", "--message", "Second");
  const [version, second] = [folder, other].map((place) => git(place, "rev-parse", "HEAD"));
  expect(await readIn(folder)).toEqual({ branch: "main", version });
  expect(await readIn(other)).toEqual({ branch: "other", version: second });
  // An empty file is neither missing nor a version, so the short way gives up and git is asked,
  // which refuses.
  writeFileSync(join(folder, ".git/refs/heads/main"), "");
  await expect(readIn(folder)).rejects.toThrow("HEAD");
});

test("git is asked where it keeps its references in tables", async (context) => {
  const folder = temporaryFolder();
  try {
    git(folder, "init", "--ref-format=reftable");
  } catch {
    // Before 2.45 git has none.
    return context.skip();
  }
  expect(await readIn(folder)).toEqual({ branch: "main", version: null });
});

async function readIn(folder: string) {
  const repo = await createKeeper().checkpoints.repository(folder);
  return { branch: await currentSafeCopy(repo), version: await currentVersion(repo) };
}

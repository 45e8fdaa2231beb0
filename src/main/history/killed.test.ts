/*
 * Cuts work on a project's history short, or damages files under `.git`, and checks what a keeper
 * makes of the folder afterwards. The kill tests record the folder as it stood in mid-work and run
 * their checks on copies. The damage tests overwrite or remove single files in place and then
 * mostly open the folder through `keeperAfterCrash`. One test damages the branch after an orderly
 * quit instead and expects a refusal. What counts as survival is that the text can be read from
 * the folder or a version, and that another keep succeeds.
 */
import { spawn } from "node:child_process";
import { cpSync, existsSync, readFileSync, rmSync, utimesSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { setImmediate } from "node:timers/promises";
import { expect, test } from "vitest";
import { git } from "../../../test/git-repository";
import { temporaryFolder } from "../../../test/temporary-folder";
import {
  createKeeper,
  filesIn,
  keeperAfterCrash,
  projectWith,
  write,
} from "../../../test/versions";
import { isNotThere } from "../fs/is-not-there";
import { execGit } from "./exec-git";

type Project = Awaited<ReturnType<typeof unsavedWork>>;
type Checkpoints = ReturnType<typeof createKeeper>["checkpoints"];

/** Work that no version holds yet, in a folder with two versions and a checkpoint of the first. */
async function unsavedWork() {
  const { checkpoints } = createKeeper();
  const folder = projectWith({ "a.txt": "1", "gone.txt": "1" });
  const { sha } = await checkpoints.keep(folder, "First");
  const { id } = await checkpoints.create(folder, "First");
  write(folder, { "a.txt": "2" });
  await checkpoints.keep(folder, "Second");
  // The three texts tell the states apart: "1" is in the first version, "2" in the second, and "3"
  // only in the folder. `gone.txt` is deleted below but not listed here, because `unsaved` names
  // only texts that must survive.
  const unsaved = { "a.txt": "3", "new/b.txt": "3" };
  write(folder, unsaved);
  rmSync(join(folder, "gone.txt"));
  return { folder, unsaved, sha, id };
}

/** As the disk is when everything ends at once: what would have followed never happens. */
function copyOf(folder: string): string {
  const copy = temporaryFolder();
  // Links are copied with their targets as written. Resolved ones could lead back into the
  // original folder, and the copy would no longer stand alone.
  cpSync(folder, copy, { recursive: true, verbatimSymlinks: true });
  for (const name of ["index.lock", "gc.pid"]) {
    const lock = join(copy, ".git", name);
    // Nobody starts Korvel again within seconds.
    if (existsSync(lock)) utimesSync(lock, 0, 0);
  }
  return copy;
}

/** Whatever was unsaved is in the folder or in what was kept last, and the next keep works. */
async function expectNothingLost(folder: string, unsaved: Record<string, string>): Promise<void> {
  // The versions are listed before a new keeper opens the folder, so a text has to be in what the
  // kill left behind and can't be supplied by the later keep. All refs count, not just the current
  // branch.
  const versions = git(folder, "rev-list", "--all").split("\n");
  // After going back to the first version `a.txt` reads "1", not "3", so it lands in this list and
  // some version must hold "3". Files are read out of the versions only when the list isn't empty.
  const lost = Object.entries(unsaved).filter(
    ([name, text]) => readIfThere(join(folder, name)) !== text,
  );
  const kept = lost.length === 0 ? [] : versions.map((version) => filesIn(folder, version));
  for (const [name, text] of lost) {
    expect(kept.map((files) => files[name])).toContain(text);
  }

  const { checkpoints } = await keeperAfterCrash(folder);
  write(folder, { "next.txt": "4" });
  await checkpoints.keep(folder, "Next");
  expect(filesIn(folder)).toMatchObject({ "next.txt": "4" });
  // Empty output means that folder, index and branch agree, so the interrupted step left no
  // half-staged changes.
  expect(git(folder, "status", "--porcelain")).toBe("");
}

/** All that a step can change but what nothing points to yet. */
function stateOf(folder: string): string {
  const names = ["a.txt", "gone.txt", "new/b.txt", ".git/index", ".git/refs/heads/main"];
  // Latin-1 gives each byte one character, so a binary index compares exactly. A missing file
  // joins as an empty string and looks the same as an empty one.
  const contents = names.map((name) => readIfThere(join(folder, name)));
  return [existsSync(join(folder, ".git/index.lock")), ...contents].join();
}

/** Git may take a file away in the very moment in which it is looked for. */
function readIfThere(path: string): string | null {
  try {
    return readFileSync(path, "latin1");
  } catch (cause) {
    if (isNotThere(cause)) return null;
    throw cause;
  }
}

test.each<{ what: string; work: (keeper: Checkpoints, project: Project) => Promise<unknown> }>([
  { what: "a keep", work: (keeper, { folder }) => keeper.keep(folder, "Third") },
  { what: "going back", work: (keeper, { folder, sha }) => keeper.goBackTo(folder, sha, "owner") },
  { what: "a restore", work: (keeper, { folder, id }) => keeper.restore(folder, id) },
])("killed at any step of $what, nothing is lost", async ({ work }) => {
  const project = await unsavedWork();
  const { folder, unsaved } = project;
  const copies = new Map<string, string>();
  const look = () => {
    const state = stateOf(folder);
    // The folder is copied only the first time a state is seen, as many looks find nothing
    // changed.
    if (!copies.has(state)) copies.set(state, copyOf(folder));
  };
  const { checkpoints } = createKeeper({ before: look });
  await work(checkpoints, project);
  look();
  // At least two different states must have been seen. With one alone, the loop below would check
  // no step in between.
  expect(copies.size).toBeGreaterThan(1);
  for (const copy of copies.values()) await expectNothingLost(copy, unsaved);
});

test("killed while files move, nothing is lost", async () => {
  const filesWith = (text: string) =>
    Object.fromEntries(Array.from({ length: 3000 }, (_, at) => [`${at}.txt`, text]));
  const folder = projectWith(filesWith("1"));
  const killed = new Promise<void>((resolve) => {
    const { checkpoints } = createKeeper({
      async run(file, args, options) {
        // Only the git call with `merge` among its arguments is started here, so that the test
        // holds the process and can kill it. Other calls run as usual.
        if (!args.includes("merge")) return execGit(file, args, options);
        const { cwd, env } = options;
        const git = spawn(file, args, { cwd, env, stdio: "ignore" });
        git.on("exit", () => resolve());
        // `0.txt` reads "2" until git replaces it, so "1" shows that files have begun to move.
        // Waiting by `setImmediate` lets other events through between two reads.
        while (readIfThere(join(folder, "0.txt")) !== "1") await setImmediate();
        git.kill("SIGKILL");
        // This promise never settles, so the keeper can't go on to clean up after the failed call,
        // just as if it had died too.
        return new Promise(() => {});
      },
    });
    checkpoints.keep(folder, "First").then(({ sha }) => {
      write(folder, filesWith("2"));
      return checkpoints.goBackTo(folder, sha, "owner");
    });
  });
  // Resolves when git has exited, so nothing is still writing while the folder is copied.
  await killed;
  await expectNothingLost(copyOf(folder), filesWith("2"));
});

test("after a power failure the branch goes on where it was, and no lock stays", async () => {
  const { folder, unsaved } = await unsavedWork();
  const before = git(folder, "rev-parse", "HEAD");
  writeFileSync(join(folder, ".git/refs/heads/main"), "");
  writeFileSync(join(folder, ".git/index.lock"), "");
  utimesSync(join(folder, ".git/index.lock"), 0, 0);

  const { checkpoints } = await keeperAfterCrash(folder);
  // The array must match in length too: exactly two versions, the newest being the one from before
  // the damage.
  expect((await checkpoints.line(folder)).versions).toMatchObject([{ sha: before }, {}]);
  await checkpoints.keep(folder, "Third");
  expect(git(folder, "rev-parse", "HEAD^")).toBe(before);
  expect(filesIn(folder)).toEqual(unsaved);
  expect(git(folder, "status", "--porcelain")).toBe("");
});

test("what was damaged while Korvel was not at work is left as it is", async () => {
  const userData = temporaryFolder();
  const folder = projectWith({ "a.txt": "1" });
  // Both keepers share `userData`, so the second finds what the first stored there. `quit` comes
  // before the damage, which sets this apart from a crash.
  const { checkpoints, gitSafety } = createKeeper({ userData });
  await checkpoints.keep(folder, "First");
  gitSafety.quit();
  const branch = join(folder, ".git/refs/heads/main");
  writeFileSync(branch, "");
  await expect(createKeeper({ userData }).checkpoints.line(folder)).rejects.toThrow();
  expect(readFileSync(branch, "utf8")).toBe("");
});

/** Where git keeps a version or one of its files. */
function objectFile(folder: string, name: string): string {
  // Git names a loose object by its id: `ab12…` lies at `ab/12…`. The result is relative to the
  // project folder, and `rev-parse` must still work, so call this before doing the damage.
  const id = git(folder, "rev-parse", name);
  return join(".git/objects", id.slice(0, 2), id.slice(2));
}

test.each<[lost: string, file: (folder: string) => string, text: string]>([
  ["the branch it was on", () => ".git/HEAD", ""],
  ["git's settings", () => ".git/config", "\0".repeat(92)],
  ["git's index", () => ".git/index", ""],
  ["what was being merged", () => ".git/MERGE_HEAD", ""],
  ["the newest version", (folder) => objectFile(folder, "HEAD"), ""],
  ["a file that has not changed since", (folder) => objectFile(folder, "HEAD:same.txt"), ""],
  ["a file that no version holds yet", (folder) => objectFile(folder, ":a.txt"), ""],
])("a power failure takes %s, and the next version is whole", async (_, fileIn, text) => {
  const folder = projectWith({ "a.txt": "1", "same.txt": "1 and 2" });
  await createKeeper().checkpoints.keep(folder, "First");
  write(folder, { "b.txt": "2" });
  await createKeeper().checkpoints.keep(folder, "Second");
  git(folder, "switch", "--create", "try");
  write(folder, { "a.txt": "3" });
  // Staging stores the text "3" as an object that no version refers to, which the row with
  // `:a.txt` then empties.
  git(folder, "add", "a.txt");
  const file = join(folder, fileIn(folder));
  // Git's own are protected against writing.
  rmSync(file, { force: true });
  writeFileSync(file, text);

  const { checkpoints } = await keeperAfterCrash(folder);
  expect((await checkpoints.line(folder)).current).toBe("try");
  // Whoever else works there, such as the assistant, needs a git that goes on too.
  git(folder, "status");
  const { safeCopy } = await checkpoints.keep(folder, "Third");
  expect(safeCopy).toBe("try");
  expect(filesIn(folder)).toEqual({ "a.txt": "3", "b.txt": "2", "same.txt": "1 and 2" });
  // One row empties the commit of "Second" itself, so only "First" is asked for.
  expect((await checkpoints.line(folder)).versions.map(({ title }) => title)).toContain("First");
});

test("the last copy of what a power failure took is kept before another version's comes", async () => {
  const folder = projectWith({ "a.txt": "1" });
  const { checkpoints } = createKeeper();
  const { sha } = await checkpoints.keep(folder, "First");
  write(folder, { "a.txt": "2" });
  await checkpoints.keep(folder, "Second");
  // Now the folder holds the only "2", and going back to the first version will overwrite it with
  // "1".
  rmSync(join(folder, objectFile(folder, "HEAD:a.txt")));

  await (await keeperAfterCrash(folder)).checkpoints.goBackTo(folder, sha, "owner");
  expect(filesIn(folder)).toEqual({ "a.txt": "1" });
  // Going back adds a version on top, so the one before it has to hold the "2" taken from the
  // folder.
  expect(filesIn(folder, "HEAD^")).toEqual({ "a.txt": "2" });
});

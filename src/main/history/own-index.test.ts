/*
 * Damages git's index or objects, leaves locks behind, or makes a change that git could miss, and
 * checks that the keeper still sees and keeps what is in the folder. The tests set up a project,
 * do the harm, then ask for the changes or keep a version, and compare the outcome with the files.
 */
import { readdirSync, rmSync, truncateSync, utimesSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { git } from "../../../test/git-repository";
import { createKeeper, filesIn, projectWith, write } from "../../../test/versions";
import { execGit } from "./exec-git";

test("a change that came in the moment of git's last look is seen", async () => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({ "a.txt": "1" });
  const setTime = (name: string, seconds: number) =>
    utimesSync(join(folder, name), seconds, seconds);
  // Git would otherwise notice the change by the file's ctime, which `utimesSync` cannot set back.
  git(folder, "config", "core.trustctime", "false");
  setTime("a.txt", 1_700_000_000);
  git(folder, "add", ".");
  git(folder, "commit", "--message", "By hand");
  setTime(".git/index", 1_700_000_000);

  // Neither length nor time tell of it.
  write(folder, { "a.txt": "2" });
  // The time is now that of the index itself. Git compares the bytes of a file that is no older
  // than its index, so the change can still be found.
  setTime("a.txt", 1_700_000_000);
  expect(await checkpoints.changedNow(folder)).toEqual([{ name: "a.txt", how: "changed" }]);
  await checkpoints.keep(folder, "Kept");
  expect(filesIn(folder)).toEqual({ "a.txt": "2" });
});

test.each([
  { damage: "has gone", harm: (index: string) => rmSync(index) },
  { damage: "was cut off", harm: (index: string) => truncateSync(index, 20) },
])("git's index $damage, and nothing is lost", async ({ harm }) => {
  const { checkpoints } = createKeeper();
  // `dist/app.js` is ignored and gets into the version only by force. An index made anew from the
  // folder alone, and not from that version, would drop it.
  const folder = projectWith({ ".gitignore": "dist", "dist/app.js": "1", ".env": "K=1" });
  git(folder, "add", "--force", ".");
  git(folder, "commit", "--message", "By hand");
  write(folder, { "a.txt": "1" });
  harm(join(folder, ".git/index"));

  expect(await checkpoints.changedNow(folder)).toEqual([{ name: "a.txt", how: "new" }]);
  await checkpoints.keep(folder, "Kept");
  expect(Object.keys(filesIn(folder))).toEqual([".env", ".gitignore", "a.txt", "dist/app.js"]);
  expect(git(folder, "status", "--porcelain")).toBe("");
});

test("what a killed git left beside Korvel's own index is in nobody's way", async () => {
  const folder = projectWith({ "a.txt": "1" });
  const { checkpoints, indexDir } = createKeeper();
  await checkpoints.keep(folder, "Kept");
  const [index = ""] = readdirSync(indexDir);
  writeFileSync(join(indexDir, `${index}.lock`), "");
  // The lock is removed when git's index is copied again, and a commit made outside the keeper
  // gives cause for that.
  git(folder, "commit", "--allow-empty", "--message", "By hand");
  await checkpoints.changedNow(folder);
  expect(readdirSync(indexDir)).toEqual([index]);
});

test.each(["keep", "create"] as const)(
  "what git has staged and then lost is read again, to %s it",
  async (way) => {
    const { checkpoints } = createKeeper();
    const folder = projectWith({ "a.txt": "1" });
    git(folder, "add", ".");
    const id = git(folder, "hash-object", "a.txt");
    // The index still names the blob, but its object is gone.
    rmSync(join(folder, ".git/objects", id.slice(0, 2)), { recursive: true });
    await checkpoints[way](folder, "First");
    expect(git(folder, "cat-file", "blob", id)).toBe("1");
  },
);

test.skipIf(process.platform === "win32").each(["status", "update-index"])(
  "a file that is written anew during git's %s is kept all the same",
  async (command) => {
    let isDue = true;
    const { checkpoints } = createKeeper({
      run: (file, args, options) => {
        if (!isDue || !args.includes(command)) return execGit(file, args, options);
        // Cleared before the run, so that later calls reach the real git.
        isDue = false;
        // As it ends git, with its lock left behind.
        return execGit("sh", ["-c", 'touch "$GIT_INDEX_FILE.lock"; kill -BUS $$'], options);
      },
    });
    const folder = projectWith({ "a.txt": "1" });
    await checkpoints.keep(folder, "Kept");
    // Without this the test could pass although the command never ran.
    expect(isDue).toBe(false);
    expect(filesIn(folder)).toEqual({ "a.txt": "1" });
  },
);

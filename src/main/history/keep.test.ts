/*
 * Runs the keeper against real repositories and compares its answers with what git itself then
 * reports. Most tests build a project, keep a version, and look at three things that must agree:
 * the files in the newest commit, the names reported as left out, and the state of the index. The
 * cases cover secrets and data, ignored and tracked files, owner settings and hooks, unfinished
 * git work, and disks, names or permissions that git handles in unusual ways.
 */
import { execFileSync } from "node:child_process";
import {
  chmodSync,
  chownSync,
  linkSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  writeFileSync,
} from "node:fs";
import { dirname, join } from "node:path";
import { expect, onTestFinished, test } from "vitest";
import { t } from "../../../shared/texts/lookup";
import { git } from "../../../test/git-repository";
import { until } from "../../../test/until";
import { createKeeper, filesIn, projectWith, write } from "../../../test/versions";

/**
 * Several names come close to a secret or a database without being one, such as "key",
 * "environment" and "database.dbx". Others hold quotes, a tab, a line break or a trailing space,
 * which break any reading of git's output that splits on lines or trims.
 */
const KEPT = [
  "a.txt",
  "deep/er/b.txt",
  ".env.example",
  "deep/.ENV.Sample",
  "environment",
  "key",
  "database.dbx",
  "日本語.txt",
  'a "b"\t\nc\x1f ',
  ".korvel/manifest.json",
];
/**
 * Mixed case, as in "App.DB" and "server.KEY", shows that the rules do not depend on the case of a
 * name.
 */
const LEFT_OUT = [
  ".env",
  ".env.local",
  ".npmrc",
  "App.DB",
  "data/app.sqlite3-wal",
  "deep/.env",
  "deep/.ENV.production",
  "deep/id_ed25519",
  "server.KEY",
];

test("a version holds every file but secrets and data, and names those", async () => {
  const { checkpoints } = createKeeper();
  // The last two files are expected in neither list: they are not kept, and they are not reported
  // either. By contrast ".env" is ignored through .gitignore below and still has to be named.
  const files = [...KEPT, ...LEFT_OUT, ".korvel/ask/1.json", "node_modules/x/test.pem"];
  const folder = projectWith({
    ...Object.fromEntries(files.map((name) => [name, name])),
    ".gitignore": "node_modules\n.env\n",
  });
  const kept = [...KEPT, ".gitignore"];
  const changed = await checkpoints.changedNow(folder);
  expect(new Set(changed)).toEqual(new Set(kept.map((name) => ({ name, how: "new" }))));

  const { leftOut, leftOutMore } = await checkpoints.keep(folder, "First");
  expect({ leftOut, leftOutMore }).toEqual({ leftOut: LEFT_OUT.sort(), leftOutMore: 0 });
  expect(new Set(Object.keys(filesIn(folder)))).toEqual(new Set(kept));
  expect(await checkpoints.changedNow(folder)).toEqual([]);
  // An empty staged difference shows that git's own index has followed the new version.
  expect(git(folder, "diff", "--cached", "--name-only")).toBe("");
});

test("what git tracks stays tracked although it is ignored, and what it stopped tracking does not", async () => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({
    ".gitignore": "dist\n.env*\npackages\n",
    ".env.example": "K=",
    "dist/app.js": "1",
    "packages/one.js": "1",
    "run.sh": "echo",
  });
  // With this setting git does not read the run permission from the disk. The one for run.sh is
  // then set in the index alone, so the 100755 expected below can come from nowhere else.
  git(folder, "config", "core.fileMode", "false");
  git(folder, "add", "--force", ".");
  git(folder, "update-index", "--chmod=+x", "run.sh");
  // Mode 160000 is git's entry for a repository inside another. It refers to a commit that this
  // repository need not contain, and the entry must survive with just an empty folder on the disk.
  const module = `160000,${"1".repeat(40)},module`;
  git(folder, "update-index", "--add", "--cacheinfo", module);
  mkdirSync(join(folder, "module"));
  git(folder, "commit", "-m", "By hand");

  // All three are ignored, yet they fare differently: app.js is tracked and gets its new content,
  // added.js comes in by the forced add, and new.js stays out.
  write(folder, { "dist/app.js": "2", "dist/new.js": "not added", "dist/added.js": "added" });
  git(folder, "add", "--force", "dist/added.js");
  // This takes the folder out of the index and leaves it on the disk, where .gitignore now applies
  // to it, so the next version is without it.
  git(folder, "rm", "-r", "--cached", "packages");
  await checkpoints.keep(folder, "Kept");
  expect(
    git(folder, "ls-tree", "-r", "HEAD")
      .replace(/ \w+ \w+\t/g, " ")
      .split("\n"),
  ).toEqual([
    "100644 .env.example",
    "100644 .gitignore",
    "100644 dist/added.js",
    "100644 dist/app.js",
    "160000 module",
    "100755 run.sh",
  ]);
  expect(git(folder, "show", "HEAD:dist/app.js")).toBe("2");
  expect(git(folder, "status", "--porcelain")).toBe("");
});

test("secrets stay in the history as they once were, and data goes out of it", async () => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({ ".env": "K=1", "old.pem": "1", "app.db": "1", "a.txt": "1" });
  git(folder, "add", ".");
  git(folder, "commit", "-m", "By hand");
  write(folder, { ".env": "K=2", "new.key": "1", "app.db": "2", "a.txt": "2" });
  rmSync(join(folder, "old.pem"));
  git(folder, "add", ".");
  write(folder, { ".env": "K=3" });
  // Neither the edits of .env, staged as K=2 and on the disk as K=3, nor the deletion of old.pem,
  // nor the new key and the database count as a change.
  expect(await checkpoints.changedNow(folder)).toEqual([{ name: "a.txt", how: "changed" }]);

  const { leftOut } = await checkpoints.keep(folder, "Kept");
  expect(leftOut).toEqual([".env", "app.db", "new.key"]);
  // The secrets stand as first committed: K=1, and old.pem although it was deleted. The database
  // is gone from the version, and new.key never came in.
  expect(filesIn(folder)).toEqual({ ".env": "K=1", "old.pem": "1", "a.txt": "2" });
  // Leaving the history must not touch the database on the disk.
  expect(readFileSync(join(folder, "app.db"), "utf8")).toBe("2");

  write(folder, { ".env": "K=4" });
  // A change in a secret alone leaves nothing to make a version of.
  await expect(checkpoints.keep(folder, "Again")).rejects.toThrow(t("main.keeping.nothingToKeep"));
});

test("a version tells who kept it, in words of any kind", async () => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({ "a.txt": "1" });
  const keepAs = async (name: string, how?: Parameters<typeof checkpoints.keep>[2]) => {
    // Random content gives each call a change to keep; without one it would be refused.
    write(folder, { "a.txt": `${Math.random()}` });
    await checkpoints.keep(folder, name, how);
    return git(folder, "log", "-1", "--format=%an <%ae>%n%B");
  };
  const korvel = "Korvel <korvel@localhost>";

  // A name of nothing but white space falls back to a standard one, and without savedBy there is
  // no closing line.
  expect(await keepAs(" \n\t ")).toBe(`${korvel}\nA point you kept`);
  // The leading "-m" must not be read as an option, nor "#1" dropped as a comment. The line break
  // becomes a space, the null character disappears, and a description that is only a line break
  // adds no paragraph.
  expect(await keepAs('-m "メニュー"\n\x1f\0 #1', { description: "\n", savedBy: "owner" })).toBe(
    `${korvel}\n-m "メニュー" \x1f #1\n\nSaved-by: owner`,
  );
  git(folder, "config", "user.name", "Grace");
  git(folder, "config", "user.email", "");
  // A name without an address is not enough to sign with, so the version is still signed as
  // Korvel.
  expect(await keepAs("Half a name")).toBe(`${korvel}\nHalf a name`);
  git(folder, "config", "user.email", "grace@example.test");
  expect(await keepAs("Menu", { description: " Two\n\nlines ", savedBy: "assistant" })).toBe(
    "Grace <grace@example.test>\nMenu\n\nTwo\n\nlines\n\nSaved-by: assistant",
  );
});

test("neither a hook nor a setting of the owner's takes part, and none is changed", async () => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({ "a.txt": "1\r\n" });
  // Together with "input" below, this makes a plain git add refuse a file with Windows line ends,
  // because they would not come back on checkout.
  git(folder, "config", "core.safecrlf", "true");
  git(folder, "config", "core.autocrlf", "input");
  git(folder, "config", "commit.gpgSign", "true");
  const settings = readFileSync(join(folder, ".git/config"), "utf8");
  for (const hook of ["pre-commit", "commit-msg", "post-index-change", "reference-transaction"]) {
    // A hook that took part would end in failure, and the file it creates would show up in the
    // listing of the project.
    writeFileSync(join(folder, ".git/hooks", hook), "#!/bin/sh\ntouch ran\nexit 1\n", {
      mode: 0o755,
    });
  }
  await checkpoints.keep(folder, "Kept");
  expect(readFileSync(join(folder, ".git/config"), "utf8")).toBe(settings);
  expect(readdirSync(folder)).toEqual([".git", "a.txt"]);
});

test.each([
  {
    place: "on no branch",
    because: "main.keeping.notOnASafeCopy",
    prepare: ["checkout", "--detach"],
  },
  {
    place: "during a merge",
    because: "main.checkpoints.mergeInProgress",
    prepare: ["merge", "other"],
  },
  {
    place: "half checked out",
    because: "main.checkpoints.unsafeFolder",
    prepare: ["sparse-checkout", "set", "x"],
  },
] as const)("nothing is kept $place", async ({ because, prepare }) => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({ "x/a.txt": "1", "y/a.txt": "1" });
  const commit = () => git(folder, "commit", "--all", "--message", "By hand");
  git(folder, "add", ".");
  commit();
  git(folder, "switch", "-c", "other");
  write(folder, { "x/a.txt": "2" });
  commit();
  git(folder, "switch", "main");
  // Both branches have now changed the same line of x/a.txt, so the merge case stops in a conflict
  // and stays unfinished.
  write(folder, { "x/a.txt": "3" });
  commit();
  try {
    // The conflicting merge makes git exit with an error, which is the state wanted here, so the
    // error is passed over.
    git(folder, ...prepare);
  } catch {}
  write(folder, { "new.txt": "1" });
  const before = git(folder, "log", "--all", "--format=%H");

  // Reading the line of versions still has to work in each of these states; only keeping and going
  // back are refused.
  const { sha } = (await checkpoints.line(folder)).versions[0] ?? expect.fail();
  await expect(checkpoints.keep(folder, "No")).rejects.toThrow(t(because));
  await expect(checkpoints.goBackTo(folder, sha, "owner")).rejects.toThrow(t(because));
  // Listing the commits of all branches also shows one that was made somewhere other than the
  // current branch.
  expect(git(folder, "log", "--all", "--format=%H")).toBe(before);
});

test("what an assistant has left in conflict becomes no version before it is settled", async () => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({ "a.txt": "1\n" });
  const { sha } = await checkpoints.keep(folder, "First");
  git(folder, "switch", "--create", "other");
  write(folder, { "a.txt": "2\n" });
  await checkpoints.keep(folder, "Second");
  write(folder, { "b.txt": "1\n" });
  await checkpoints.keep(folder, "Third");
  git(folder, "switch", "main");
  write(folder, { "a.txt": "3\n" });
  await checkpoints.keep(folder, "Another second");
  // The first of the two commits turns "1" into "2" where main has "3", so git stops there with
  // "other" still waiting.
  expect(() => git(folder, "cherry-pick", "other~1", "other")).toThrow();

  const because = t("main.team.markersStill", { files: "a.txt" });
  await expect(checkpoints.keep(folder, "No")).rejects.toThrow(because);
  await expect(checkpoints.goBackTo(folder, sha, "owner")).rejects.toThrow(because);
  expect(git(folder, "status", "--porcelain")).toBe("UU a.txt");

  // Most assistants do not tell git, and then go on with the next.
  write(folder, { "a.txt": "2 to 3\n" });
  // The markers are gone from the file, which is enough for a version, although git has not been
  // told that the conflict is settled.
  await checkpoints.keep(folder, "Settled");
  expect(filesIn(folder)).toEqual({ "a.txt": "2 to 3" });
  // Git can still go on with the commit that was waiting, which brings b.txt. Keeping a version in
  // between must not end the cherry-pick.
  git(folder, "cherry-pick", "--continue");
  expect(filesIn(folder)).toEqual({ "a.txt": "2 to 3", "b.txt": "1" });
});

test("a new case of a name is kept where the disk does not tell", async () => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({ "menu.js": "1", "a.txt": "1" });
  await checkpoints.keep(folder, "One");
  // Such a disk finds a file by both names.
  linkSync(join(folder, ".git/HEAD"), join(folder, ".git/head"));
  linkSync(join(folder, "menu.js"), join(folder, "Menu.js"));
  // Both paths can be opened, yet the new spelling counts as added and the old one as gone, so
  // that a version never holds the two side by side.
  expect(await checkpoints.changedNow(folder)).toEqual([
    { name: "Menu.js", how: "new" },
    { name: "menu.js", how: "gone" },
  ]);
  await checkpoints.keep(folder, "Two");
  expect(filesIn(folder)).toEqual({ "Menu.js": "1", "a.txt": "1" });
});

test("on a disk where every file can be run, nothing has changed by that", async () => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({ "a.txt": "1", "b.txt": "1" });
  await checkpoints.keep(folder, "One");
  checkpoints.forget(folder);
  // With HEAD runnable too, the folder looks like a disk that marks everything so, and not like
  // one where somebody has made two files runnable on purpose.
  for (const name of ["a.txt", "b.txt", ".git/HEAD"]) chmodSync(join(folder, name), 0o755);
  expect(await checkpoints.changedNow(folder)).toEqual([]);
  write(folder, { "a.txt": "2" });
  await checkpoints.keep(folder, "Two");
  // The rewritten a.txt must keep its old mode as well, not just the untouched b.txt.
  expect(git(folder, "ls-tree", "HEAD").match(/^\d+/gm)).toEqual(["100644", "100644"]);
});

test("the versions of another computer stay, which a program for the cloud has put aside", async () => {
  const folder = projectWith({ "a.txt": "1" });
  await createKeeper().checkpoints.keep(folder, "Here");
  const here = git(folder, "rev-parse", "main");
  git(folder, "commit", "--allow-empty", "-m", "There");
  const heads = join(folder, ".git/refs/heads");
  // The commit "There" now hangs on a file whose name holds spaces, which git does not accept for
  // a branch, while main is set back to "Here".
  renameSync(join(heads, "main"), join(heads, "main (Ana's conflicted copy 2027-01-02)"));
  writeFileSync(join(heads, "main"), here);

  const { checkpoints } = createKeeper();
  write(folder, { "a.txt": "2" });
  await checkpoints.keep(folder, "Here again");
  const other = "main-ana-s-conflicted-copy-2027-01-02";
  // The rescued branch carries a name that git accepts. It may appear after the version is done,
  // so the test asks repeatedly.
  await until(() => expect(git(folder, "log", "-1", "--format=%s", other)).toBe("There"));
});

test("git packs its files now and then", async () => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({ "a.txt": "1" });
  git(folder, "add", ".");
  for (const message of ["One", "Two"]) {
    git(folder, "commit", "--allow-empty", "--message", message);
    // Packing after each commit leaves two packs, which is above the limit of 1 set below and so
    // gives git a reason to join them.
    git(folder, "repack");
  }
  git(folder, "config", "gc.autoPackLimit", "1");
  write(folder, { "a.txt": "2" });
  await checkpoints.keep(folder, "Three");
  // Packing can go on after the version is returned, hence the repeated look. The line break in
  // the expected text keeps "packs: 1" from matching 10 or more.
  await until(() => expect(git(folder, "count-objects", "-v")).toContain("packs: 1\n"));
});

test.skipIf(process.platform !== "linux")("a name can be any bytes", async () => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({});
  const name = Buffer.from("Men\xfc", "latin1");
  // The path is put together as bytes because a string would be written as UTF-8. The byte 0xfc
  // alone is not valid UTF-8, so decoding the name on the way would change it.
  writeFileSync(Buffer.concat([Buffer.from(`${folder}/`), name]), "1");
  await checkpoints.keep(folder, "Kept");
  // Git prints such a byte in octal: 0xfc is 252, or 374.
  expect(git(folder, "ls-tree", "--name-only", "HEAD")).toBe('"Men\\374"');
});

// Only root can give a file to another account.
test.skipIf(process.getuid?.() !== 0)(
  "what cannot be read is named, and all else kept",
  async () => {
    const { checkpoints, indexDir } = createKeeper();
    const folder = projectWith({
      "a.txt": "1",
      "volume/theirs": "1",
      "volume/ours": "1",
      "database/1": "1",
    });
    // The project and the keeper's own folder go to the other account first, so that it can work
    // there. Afterwards one file and one folder return to root, with modes that shut everyone else
    // out.
    execFileSync("chown", ["-R", "12345", folder, dirname(indexDir)]);
    chownSync(join(folder, "volume/theirs"), 0, 0);
    chmodSync(join(folder, "volume/theirs"), 0o600);
    chownSync(join(folder, "database"), 0, 0);
    chmodSync(join(folder, "database"), 0o700);

    process.seteuid?.(12345);
    // Only the effective user changes, so the process can become root again when the test ends.
    onTestFinished(() => process.seteuid?.(0));
    const { leftOut } = await checkpoints.keep(folder, "Kept");
    // The closed folder is named as a whole, as its contents cannot be listed. In "volume", which
    // can be read, just the one file is named.
    expect(leftOut).toEqual(["database", "volume/theirs"]);
    expect(filesIn(folder)).toEqual({ "a.txt": "1", "volume/ours": "1" });
  },
);

test.skipIf(process.platform === "win32")(
  "what git cannot take in is named, and all else kept",
  async () => {
    const { checkpoints } = createKeeper();
    const folder = projectWith({ "log.txt": "1", "sales.csv": "1" });
    await checkpoints.keep(folder, "First");
    // The attribute tells git to convert each .csv from UTF-16, which fails for the two plain ones
    // here. Git also refuses "git~1", the short name that Windows can give to .git.
    write(folder, {
      ".gitattributes": "*.csv working-tree-encoding=UTF-16",
      "a.txt": "1",
      "sales.csv": "not UTF-16",
      "visits.csv": "nor this",
      "git~1": "1",
    });
    // Git requires the byte order mark at the start of a UTF-16 file, so this one converts and is
    // kept.
    writeFileSync(join(folder, "stock.csv"), "\ufeffåä", "utf16le");
    rmSync(join(folder, "log.txt"));
    // A named pipe has no content to store, and opening it to read would wait for a writer.
    execFileSync("mkfifo", [join(folder, "log.txt")]);

    const { leftOut } = await checkpoints.keep(folder, "Second");
    expect(leftOut).toEqual(["git~1", "log.txt", "sales.csv", "visits.csv"]);
    const { ".gitattributes": _, ...kept } = filesIn(folder);
    // What had an earlier version keeps that content, as log.txt and sales.csv do with "1", while
    // the new visits.csv is simply absent.
    expect(kept).toEqual({ "a.txt": "1", "log.txt": "1", "sales.csv": "1", "stock.csv": "åä" });
  },
);

test("the files of a repository inside are kept once it has lost its own history", async () => {
  const { checkpoints } = createKeeper();
  const folder = projectWith({ "a.txt": "1", "shop/b.txt": "1" });
  const inside = join(folder, "shop");
  git(inside, "init");
  git(inside, "commit", "--allow-empty", "--message", "By hand");
  // A folder with a history of its own is left out under its own name, not file by file.
  expect((await checkpoints.keep(folder, "First")).leftOut).toEqual(["shop"]);

  rmSync(join(inside, ".git"), { recursive: true });
  // Git's own list of those that are to be fetched.
  write(folder, { ".gitmodules": '[submodule "shop"]\n\tpath = shop\n' });
  git(folder, "add", ".gitmodules");
  // While .gitmodules claims the folder, its files are not offered as new, even though its .git is
  // gone.
  expect(await checkpoints.changedNow(folder)).toEqual([{ name: ".gitmodules", how: "new" }]);
  git(folder, "rm", "--quiet", "--force", ".gitmodules");

  expect(await checkpoints.changedNow(folder)).toContainEqual({ name: "shop/b.txt", how: "new" });
  await checkpoints.keep(folder, "Second");
  expect(filesIn(folder)).toEqual({ "a.txt": "1", "shop/b.txt": "1" });
  expect(git(folder, "status", "--porcelain")).toBe("");
});

/*
 * Tries watchFolder on real folders with the system's real events. Each test builds a small tree
 * whose `matters` callback doubles as a probe: a path it is asked about is emitted on `told` under
 * its own name, next to "any" for each reported change. Making a marker folder and waiting for its
 * name shows that earlier changes have been dealt with, which is also how the tests prove silence.
 */
import { pbkdf2 } from "node:crypto";
import { EventEmitter, once } from "node:events";
import { cpSync, mkdirSync, renameSync, rmSync, symlinkSync, writeFileSync } from "node:fs";
import { dirname, join } from "node:path";
import { expect, onTestFinished, test, vi } from "vitest";
import { temporaryFolder } from "../../../test/temporary-folder";
import { watchFolder } from "./watch-folder";

function watchNewFolder() {
  // The extra level lets a test move the parent away and stay within the temporary folder.
  const folder = join(temporaryFolder(), "disk", "project");
  mkdirSync(join(folder, "a", "b"), { recursive: true });
  writeFileSync(join(folder, "a", "b", "file"), "1");

  const told = new EventEmitter();
  let markers = 0;
  const matters = (path: string) => {
    // A slash at the end asks whether to enter a folder and is no change, so nothing is emitted.
    if (path.endsWith("/")) return !path.endsWith("skipped/");
    // Put off until the change itself has been reported: whoever waited for a marker can then
    // listen for "any" without catching the marker's own.
    setImmediate(() => told.emit(path));
    return true;
  };
  const watcher = watchFolder(
    folder,
    () => told.emit("any"),
    (error) => told.emit("dead", error),
    matters,
  );
  onTestFinished(watcher.close);

  /** The system tells of changes in their order, so this waits for all that came before. */
  async function settle() {
    // A new name each time, so that a late event of an earlier marker cannot end the wait.
    const marker = `marker${++markers}`;
    mkdirSync(join(folder, marker));
    await once(told, marker);
  }

  async function expectTold(path: string, change: (path: string) => void) {
    await settle();
    // Listens before the change is made, as an event emitted earlier would be missed.
    const heard = Promise.all([once(told, path), once(told, "any")]);
    change(join(folder, path));
    await heard;
  }

  return { folder, told, watcher, settle, expectTold };
}

const save = (path: string) => writeFileSync(path, "2");

test("hears of a file at any depth, also after it was replaced", async () => {
  const { folder, expectTold } = watchNewFolder();
  await expectTold("a/b/file", save);
  // A rename puts another file under the same name, which a watch tied to the old file would lose.
  await expectTold("a/b/file", (path) => {
    writeFileSync(join(folder, "new"), "3");
    renameSync(join(folder, "new"), path);
  });
  await expectTold("a/b/file", save);
  await expectTold("a/b/file", (path) => rmSync(path));
});

test("follows folders that are made, moved, replaced and removed", async () => {
  const { folder, expectTold } = watchNewFolder();
  // The inner folders may exist before "new" is watched, so they have to be found by listing it.
  mkdirSync(join(folder, "new", "deep", "er"), { recursive: true });
  await expectTold("new/deep/er/file", save);

  // The watches have to take on the new name too, or the change would be told as
  // "new/deep/er/file".
  renameSync(join(folder, "new"), join(folder, "moved"));
  await expectTold("moved/deep/er/file", save);

  // The same names now stand for other folders, and watches kept from the old ones would hear
  // nothing here.
  rmSync(join(folder, "a"), { recursive: true });
  mkdirSync(join(folder, "a", "b"), { recursive: true });
  await expectTold("a/b/file", save);
});

test("a folder that was moved away tells nothing more", async () => {
  const { folder, told, settle } = watchNewFolder();
  await settle();
  const heard: string[] = [];
  told.on("a/b/file", () => heard.push("a/b/file"));
  renameSync(join(folder, "a"), `${folder}-away`);
  await settle();
  // A watch left open on "b" would still report this under the old path.
  save(join(`${folder}-away`, "b", "file"));
  await settle();
  expect(heard).toEqual([]);
});

test("hears of the folder's own removal, and again once it is back", async () => {
  const { folder, told, expectTold, settle } = watchNewFolder();
  await settle();
  const gone = once(told, "any");
  renameSync(folder, `${folder}-away`);
  await gone;

  const back = once(told, "any");
  renameSync(`${folder}-away`, folder);
  await back;
  await expectTold("a/b/file", save);
});

test("hears of a copy that has taken the place of the disk with the folder", async () => {
  // Keeps every thread that looks at files busy, so that the first look comes late.
  for (let i = 0; i < 8; i++) pbkdf2("", "", 100_000, 64, "sha512", () => {});
  const { folder, told, expectTold, settle } = watchNewFolder();
  const disk = dirname(folder);
  await settle();
  const replaced = once(told, "any");
  // Nothing below the folder changes here, so it takes the regular look at its identity to notice.
  renameSync(disk, `${disk}-away`);
  // The copy has the same names and contents but is another folder to the system, which is what
  // that look compares.
  cpSync(`${disk}-away`, disk, { recursive: true });
  await replaced;
  await expectTold("a/b/file", save);
});

test("never enters a link or a folder that cannot matter", async () => {
  const { folder, told, settle } = watchNewFolder();
  const elsewhere = temporaryFolder();
  symlinkSync(elsewhere, join(folder, "link"));
  mkdirSync(join(folder, "skipped"));
  await settle();

  const heard: string[] = [];
  for (const path of ["link/file", "skipped/file"]) told.on(path, () => heard.push(path));
  for (const path of ["link/file", "skipped/file"]) save(join(folder, path));
  // Without this wait, an empty list could just mean that the events had not arrived yet.
  await settle();
  expect(heard).toEqual([]);
});

test("a missing folder and a file cannot be watched", () => {
  const { folder } = watchNewFolder();
  // The missing path already fails when its identity is taken. The file passes that and, where
  // each folder is watched singly, fails when it is listed.
  for (const path of ["missing", "a/b/file"]) {
    expect(() => watchFolder(join(folder, path), vi.fn(), vi.fn())).toThrow(/ENOENT|ENOTDIR/);
  }
});

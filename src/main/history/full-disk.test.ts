/*
 * Runs the keeper of versions on a real file system of 8 MiB and checks that the files and git's
 * status come out right when room runs out. A test calls smallDisk before it makes its project,
 * since the disk takes effect through TMPDIR. Then fill uses up the room but for a chosen number
 * of bytes, and the function it gives returns that room. Where mounting fails, the tests are
 * skipped.
 */
import { execFileSync } from "node:child_process";
import { randomBytes } from "node:crypto";
import { readFileSync, rmSync, statfsSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { expect, onTestFinished, test, vi } from "vitest";
import { t } from "../../../shared/texts/lookup";
import { git } from "../../../test/git-repository";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createKeeper, filesIn, projectWith, write } from "../../../test/versions";

/** A small disk with all temporary folders of the test on it; null where nobody may make one. */
function smallDisk(): string | null {
  const disk = temporaryFolder();
  try {
    execFileSync("mount", ["-t", "tmpfs", "-o", "size=8m", "tmpfs", disk], { stdio: "ignore" });
  } catch {
    return null;
  }
  // Set after the mount, so that the mount point itself does not lie on the disk.
  vi.stubEnv("TMPDIR", disk);
  onTestFinished(() => {
    vi.unstubAllEnvs();
    // A plain umount fails while something on the disk is still in use.
    execFileSync("umount", ["--lazy", disk]);
  });
  return disk;
}

/** Leaves so many bytes free, until the function that it gives is called. */
function fill(disk: string, freeBytes: number): () => void {
  const filler = join(disk, "filler");
  const { bavail, bsize } = statfsSync(disk);
  // With 2000 blocks of 4096 bytes available and 307200 bytes to leave, the filler takes 8192000 -
  // 307200 = 7884800. Buffer.alloc throws on a negative size, hence at least 0.
  writeFileSync(filler, Buffer.alloc(Math.max(0, bavail * bsize - freeBytes), 1));
  return () => rmSync(filler);
}

test("on a full disk nothing is lost, and with room again everything works on", async (context) => {
  const disk = smallDisk();
  if (!disk) return context.skip();
  vi.spyOn(console, "error").mockImplementation(() => {});
  const { checkpoints } = createKeeper();
  const change = (folder: string) => {
    // Random bytes hardly compress, so a version needs real room in git's store too: 20,000 bytes
    // give 26,668 characters here.
    const text = randomBytes(20_000).toString("base64");
    writeFileSync(join(folder, "a.txt"), text);
    return text;
  };
  const textIn = (folder: string) => readFileSync(join(folder, "a.txt"), "utf8");

  const folder = projectWith({});
  const first = change(folder);
  const { sha } = await checkpoints.keep(folder, "First");
  const outcomes = new Set<string>();
  for (const kilobytes of [0, 8, 24, 40, 56, 200]) {
    const unsaved = change(folder);
    let makeRoom = fill(disk, kilobytes * 1024);
    // Either ending is allowed for a single size; what must hold afterwards is the same for both.
    outcomes.add(
      await checkpoints.keep(folder, "Full").then(
        () => "kept",
        () => "not kept",
      ),
    );
    expect(textIn(folder)).toBe(unsaved);
    makeRoom();
    await checkpoints.keep(folder, "Room").catch(() => {});
    expect(filesIn(folder)).toEqual({ "a.txt": unsaved });
    expect(git(folder, "status", "--porcelain")).toBe("");

    makeRoom = fill(disk, kilobytes * 1024);
    outcomes.add(
      await checkpoints.goBackTo(folder, sha, "owner").then(
        () => "back",
        () => "not back",
      ),
    );
    makeRoom();
    // With -S, the log lists versions that add or remove this text, so an empty answer would mean
    // that going back had lost it.
    expect(git(folder, "log", "--format=%H", "-S", unsaved)).not.toBe("");
    await checkpoints.goBackTo(folder, sha, "owner").catch(() => {});
    expect(textIn(folder)).toBe(first);
    expect(git(folder, "status", "--porcelain")).toBe("");
  }
  // Fails when the sizes no longer reach both endings of both actions, as the loop would then
  // prove too little.
  expect(outcomes).toEqual(new Set(["kept", "not kept", "back", "not back"]));
});

/** On the branch "try", with an earlier version on "main" whose files are bigger but for one. */
async function smallerFiles(checkpoints: ReturnType<typeof createKeeper>["checkpoints"]) {
  const size = (kilobytes: number) => "a".repeat(kilobytes * 1024);
  // Going back needs 890 KiB more for b.txt and 1999 more for c.txt, while a.txt shrinks by 990.
  const folder = projectWith({ "a.txt": size(10), "b.txt": size(900), "c.txt": size(2000) });
  const { sha } = await checkpoints.keep(folder, "Big");
  await checkpoints.startSafeCopy(folder, "try");
  write(folder, { "a.txt": size(1000), "b.txt": size(10), "c.txt": size(1) });
  await checkpoints.keep(folder, "Small");
  return { folder, sha };
}

test("files for which the disk has no room are not begun with", async (context) => {
  const disk = smallDisk();
  if (!disk) return context.skip();
  const { checkpoints } = createKeeper();
  const { folder, sha } = await smallerFiles(checkpoints);
  const makeRoom = fill(disk, 300 * 1024);

  const noRoom = t("main.noRoom");
  await expect(checkpoints.goBackTo(folder, sha, "owner")).rejects.toThrow(noRoom);
  await expect(checkpoints.workInCopy(folder, "main")).rejects.toThrow(noRoom);
  makeRoom();
  // The branch line alone means that no file was touched and the branch is still the same.
  expect(git(folder, "status", "--porcelain", "--branch")).toBe("## try");

  await checkpoints.workInCopy(folder, "main");
  expect(git(folder, "status", "--porcelain", "--branch")).toBe("## main");
});

test("files are put back when another program takes the room half-way", async (context) => {
  const disk = smallDisk();
  if (!disk) return context.skip();
  let makeRoom = () => {};
  const before = (command: string) => {
    // Room is taken only once git is about to merge, so the failure comes later than the refusal
    // tested above.
    if (command === "merge") makeRoom = fill(disk, 300 * 1024);
  };
  const { checkpoints } = createKeeper({ before });
  const { folder, sha } = await smallerFiles(checkpoints);

  await expect(checkpoints.goBackTo(folder, sha, "owner")).rejects.toThrow(
    t("main.checkpoints.couldNotGoBack"),
  );
  makeRoom();
  expect(git(folder, "status", "--porcelain")).toBe("");
});

test("a disk that takes nothing any more is told as one", async (context) => {
  const disk = smallDisk();
  if (!disk) return context.skip();
  const folder = projectWith({ "a.txt": "1" });
  // The project is on the disk by now; the keeper's own temporary folders shall not be.
  vi.unstubAllEnvs();
  const { checkpoints } = createKeeper();
  execFileSync("mount", ["-o", "remount,ro", disk]);
  const failure = await checkpoints.keep(folder, "First").catch((error) => error);
  execFileSync("mount", ["-o", "remount,rw", disk]);
  expect(failure.hint).toBe(`${t("main.checkpoints.couldNotKeep")} ${t("main.notWritable")}`);
});

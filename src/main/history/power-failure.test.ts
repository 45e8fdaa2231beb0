/*
 * Checks that a kept version has reached the disk and not only the system's memory. One test saves
 * inside a file system that lives in an ordinary file, copies that file while it is still mounted,
 * and mounts the copy as the disk that a power failure would leave. The other puts a `sync` that
 * hangs on the path and turns the clock by hand, to see that keeping holds no lock meanwhile and
 * stops waiting.
 */
import { execFileSync } from "node:child_process";
import { cpSync, existsSync, mkdirSync, truncateSync, writeFileSync } from "node:fs";
import { readFile, writeFile } from "node:fs/promises";
import { join } from "node:path";
import { expect, onTestFinished, test, vi } from "vitest";
import { git } from "../../../test/git-repository";
import { programsOnPath } from "../../../test/programs-on-path";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createKeeper, projectWith, write } from "../../../test/versions";

const run = (program: string, ...args: string[]) => execFileSync(program, args, { stdio: "pipe" });

/** Null where nobody may do so, or a tool is missing. */
function mountNew(kind: string, disk: string): string | null {
  writeFileSync(disk, "");
  // Gives the empty file a length of 134,217,728 bytes without writing them; mkfs takes the size
  // of the new file system from it.
  truncateSync(disk, 128 * 1024 * 1024);
  try {
    run(`mkfs.${kind}`, "-q", disk);
    return mount(disk);
  } catch {
    return null;
  }
}

function mount(disk: string): string {
  const place = temporaryFolder();
  run("mount", "-o", "loop", disk, place);
  onTestFinished(() => void run("umount", "--lazy", place));
  return place;
}

test.for(["ext4", "btrfs"])(
  "on %s what was saved is there when the power fails",
  async (kind, context) => {
    const [disk, copy] = [join(temporaryFolder(), "disk"), join(temporaryFolder(), "disk")];
    const mounted = mountNew(kind, disk);
    if (!mounted) return context.skip();
    const folder = join(mounted, "app");
    mkdirSync(folder);
    git(folder, "init");
    const { checkpoints } = createKeeper();
    write(folder, { "a.txt": "1" });
    await checkpoints.keep(folder, "First");
    // The first version is written out by the test itself, so that only the second depends on what
    // `keep` does.
    run("sync", "--file-system", folder);

    write(folder, { "a.txt": "2" });
    const { sha } = await checkpoints.keep(folder, "Second");
    // Of what the system still holds in its memory, the disk's own file has nothing.
    cpSync(disk, copy);
    const later = join(mount(copy), "app");
    expect(git(later, "rev-parse", "HEAD")).toBe(sha);
    expect(git(later, "show", "HEAD:a.txt")).toBe("2");
  },
);

test.runIf(existsSync("/dev/shm"))(
  "a disk that is busy is in no other git's way, and keeps nobody waiting for ever",
  async () => {
    // There everything has to be written out that anybody has written.
    vi.stubEnv("TMPDIR", "/dev/shm");
    const place = temporaryFolder();
    const [asked, done] = [join(place, "asked"), join(place, "done")];
    run("mkfifo", asked, done);
    // Opening a pipe waits for its other end: reading `asked` returns only once this `sync` runs,
    // and `cat` then holds it until `done` is written.
    vi.stubEnv("PATH", programsOnPath({ sync: `echo > ${asked}; cat ${done}` }).PATH);
    vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
    onTestFinished(() => {
      vi.useRealTimers();
      vi.unstubAllEnvs();
    });

    const folder = projectWith({ "a.txt": "1" });
    const kept = createKeeper().checkpoints.keep(folder, "First");
    await readFile(asked);
    // This needs the lock of the index, which `keep` must not hold while it waits for the disk.
    git(folder, "rm", "--cached", "a.txt");
    vi.advanceTimersByTime(10_000);
    expect(await kept).toMatchObject({ safeCopy: "main" });
    await writeFile(done, "");
  },
);

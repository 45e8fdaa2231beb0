/*
 * Runs the writer against real temporary folders and then looks at the text or bytes, the rights
 * and the folder's listing. The listing is what shows that no temporary file stays behind, after
 * success as after failure. The creation mask belongs to the whole process, so a test that changes
 * it puts it back when it finishes.
 */
import { execFileSync } from "node:child_process";
import { mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { expect, onTestFinished, test } from "vitest";
import { temporaryFolder } from "../../../test/temporary-folder";
import { writeFileAtomicSync } from "./write-file-atomic";

// Under 0o777 the temporary file is created with no rights at all, and the writer's fchmod brings
// the owner's 0o600 back.
test.each([0o000, 0o022, 0o777])("replaces text and rights under the mask %o", (mask) => {
  const before = process.umask(mask);
  onTestFinished(() => void process.umask(before));
  const folder = temporaryFolder();
  const file = join(folder, "list.json");
  writeFileSync(file, "old and longer", { mode: 0o666 });

  writeFileAtomicSync(file, "new", 0o600);
  expect(readFileSync(file, "utf8")).toBe("new");
  expect(statSync(file).mode & 0o777).toBe(0o600);
  expect(readdirSync(folder)).toEqual(["list.json"]);
});

test("makes the folders on the way, and the mask still holds for others", () => {
  const before = process.umask(0o027);
  onTestFinished(() => void process.umask(before));
  const file = join(temporaryFolder(), "a", "b", "bytes.bin");
  // The mask 0o027 turns 0o644 into 0o640. The writer gives back just the owner's bits, so others
  // stay without reading.
  writeFileAtomicSync(file, Uint8Array.of(0, 255), 0o644);
  expect([...readFileSync(file)]).toEqual([0, 255]);
  expect(statSync(file).mode & 0o777).toBe(0o640);
});

test("a refused rename leaves nothing behind", () => {
  const folder = temporaryFolder();
  mkdirSync(join(folder, "taken"));
  // A file cannot be renamed over a folder, so this fails after the temporary file is fully
  // written.
  expect(() => writeFileAtomicSync(join(folder, "taken"), "new", 0o600)).toThrow("EISDIR");
  expect(readdirSync(folder)).toEqual(["taken"]);
});

// Only root may mount the small disk.
test.skipIf(process.getuid?.() !== 0)("a full disk leaves the file as it was", () => {
  const disk = temporaryFolder();
  execFileSync("mount", ["-t", "tmpfs", "-o", "size=64k", "tmpfs", disk]);
  onTestFinished(() => void execFileSync("umount", [disk]));
  const file = join(disk, "list.json");
  writeFileAtomicSync(file, "old", 0o600);

  // 100,000 bytes do not fit into 64k, so the write to the temporary file fails and the rename is
  // not reached.
  expect(() => writeFileAtomicSync(file, "x".repeat(100_000), 0o600)).toThrow("ENOSPC");
  expect(readFileSync(file, "utf8")).toBe("old");
  expect(readdirSync(disk)).toEqual(["list.json"]);
});

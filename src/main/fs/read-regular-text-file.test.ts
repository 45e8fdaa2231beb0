import { execFileSync } from "node:child_process";
import { mkdirSync, rmSync, symlinkSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { afterEach, expect, test, vi } from "vitest";
import { temporaryFolder } from "../../../test/temporary-folder";
import { readRegularTextFile } from "./read-regular-text-file";

const afterFirstLook = vi.hoisted(() => ({ run: () => {} }));
vi.mock("node:fs/promises", async (original) => {
  const real = await original<typeof import("node:fs/promises")>();
  const lstat = async (path: string) => {
    const found = await real.lstat(path);
    afterFirstLook.run();
    return found;
  };
  return { ...real, lstat };
});
afterEach(() => {
  afterFirstLook.run = () => {};
});

const MIB = 1024 * 1024;

test("null where no file is", async () => {
  const folder = temporaryFolder();
  writeFileSync(join(folder, "file"), "");
  mkdirSync(join(folder, "folder"));
  for (const path of ["missing", "missing/file", "file/below", "folder"]) {
    expect(await readRegularTextFile(join(folder, path))).toBeNull();
  }
});

test("reads up to the limit, with characters that lie across two reads", async () => {
  const file = join(temporaryFolder(), "file");
  const text = `x${"é".repeat(MIB / 2 - 1)}x`;
  writeFileSync(file, text);
  expect(await readRegularTextFile(file)).toBe(text);

  writeFileSync(file, `${text}x`);
  await expect(readRegularTextFile(file)).rejects.toMatchObject({
    name: "NotReadableError",
    code: "ETOOBIG",
    message: `${file} is too big for Korvel to read.`,
  });
});

test("refuses what is no ordinary file, without waiting for a pipe's writer", async () => {
  const folder = temporaryFolder();
  const link = join(folder, "link");
  const pipe = join(folder, "pipe");
  writeFileSync(join(folder, "file"), "text");
  symlinkSync(join(folder, "file"), link);
  execFileSync("mkfifo", [pipe]);
  for (const path of [link, pipe]) {
    await expect(readRegularTextFile(path)).rejects.toMatchObject({
      name: "NotReadableError",
      code: "ENOTREGULAR",
      message: `${path} is not an ordinary file, so Korvel did not read it.`,
    });
  }
});

test.each([
  { becomes: "a pipe", swap: (file: string) => execFileSync("mkfifo", [file]) },
  { becomes: "a link", swap: (file: string) => symlinkSync("/etc/passwd", file) },
])("refuses a file that becomes $becomes after the first look", async ({ swap }) => {
  const file = join(temporaryFolder(), "file");
  writeFileSync(file, "text");
  afterFirstLook.run = () => {
    rmSync(file);
    swap(file);
  };
  await expect(readRegularTextFile(file)).rejects.toMatchObject({ code: "ENOTREGULAR" });
});

// The system gives this file's size as 0, as if all of it were added while it is read.
test.runIf(process.platform === "linux")("stops reading a file that grows", async () => {
  await expect(readRegularTextFile("/proc/self/status", 100)).rejects.toMatchObject({
    code: "ETOOBIG",
  });
});

import { existsSync, mkdirSync } from "node:fs";
import { rename } from "node:fs/promises";
import { join } from "node:path";
import { expect, test } from "vitest";
import { temporaryFolder } from "../../../test/temporary-folder";
import { renamePatiently } from "./rename-patiently";

// Trying again takes both Windows and a code that means the file is held: a full disk there, or
// EPERM on Linux, fails at the first try.
test.each([
  { platform: "win32", code: "EPERM", isMoved: true },
  { platform: "win32", code: "ENOSPC", isMoved: false },
  { platform: "linux", code: "EPERM", isMoved: false },
])("on $platform $code for a moment: $isMoved", async ({ platform, code, isMoved }) => {
  const folder = temporaryFolder();
  const [from, to] = [join(folder, "new"), join(folder, "place")];
  mkdirSync(from);
  let isHeld = true;
  const moved = renamePatiently(from, to, {
    platform,
    async rename(...paths) {
      if (!isHeld) return rename(...paths);
      // The second try, about 100 ms later, gets through.
      isHeld = false;
      throw Object.assign(new Error("held"), { code });
    },
  });
  if (isMoved) await moved;
  else await expect(moved).rejects.toMatchObject({ code });
  expect(existsSync(to)).toBe(isMoved);
});

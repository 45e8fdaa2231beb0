/*
 * Runs each check twice on real files: once with the system's own no-follow flag and once without
 * it. The second round takes the way through lstat, so that one is tried out also on a system that
 * has the flag.
 */
import { constants, readFileSync, symlinkSync, writeFileSync } from "node:fs";
import { lstat, open } from "node:fs/promises";
import { join } from "node:path";
import { describe, expect, test } from "vitest";
import { temporaryFolder } from "../../../test/temporary-folder";
import { openNoFollow } from "./open-no-follow";

/**
 * O_TRUNC empties a file on opening, so going through the link would show in the target without
 * any write.
 */
const toWrite = constants.O_WRONLY | constants.O_CREAT | constants.O_TRUNC;

describe.each([
  { system: "with the system's flag", noFollow: constants.O_NOFOLLOW },
  { system: "as on Windows", noFollow: undefined },
])("$system", ({ noFollow }) => {
  const system = { noFollow, lstat, open };

  test("refuses a link and leaves its target alone", async () => {
    const folder = temporaryFolder();
    const target = join(folder, "target");
    const link = join(folder, "link");
    const dangling = join(folder, "dangling");
    writeFileSync(target, "kept");
    symlinkSync(target, link);
    // With O_CREAT, following this one would create "nowhere".
    symlinkSync(join(folder, "nowhere"), dangling);

    for (const path of [link, dangling]) {
      await expect(openNoFollow(path, toWrite, 0o600, system)).rejects.toMatchObject({
        code: "ELOOP",
      });
    }
    expect(readFileSync(target, "utf8")).toBe("kept");
  });

  test("creates a missing file and follows links among the folders above", async () => {
    const folder = temporaryFolder();
    // Leads back to the folder itself, so "same/new" and "new" are one file.
    symlinkSync(folder, join(folder, "same"));
    const file = await openNoFollow(join(folder, "same", "new"), toWrite, 0o600, system);
    await file.writeFile("here");
    await file.close();
    expect(readFileSync(join(folder, "new"), "utf8")).toBe("here");
  });
});

/*
 * Lays out a move between two versions that stopped halfway, where one has a link and the other a
 * folder of the same name, and checks that putting back spares the file behind the link.
 */
import { readFileSync, rmSync, symlinkSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { git } from "../../../test/git-repository";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createKeeper, projectWith, write } from "../../../test/versions";
import { differencesBetween } from "./differences";
import { putBackHalfMoved } from "./put-back-half-moved";

test("what git has not come to is not taken away behind a link", async () => {
  const { checkpoints } = createKeeper();
  const elsewhere = temporaryFolder();
  const folder = projectWith({ "a.txt": "1" });
  symlinkSync(elsewhere, join(folder, "data"));
  const from = (await checkpoints.keep(folder, "With a link")).sha;
  rmSync(join(folder, "data"));
  write(folder, { "data/rows.txt": "1", "new.txt": "1" });
  const to = (await checkpoints.keep(folder, "With a folder")).sha;

  // The link stands again, as if git had not come to `data` yet, while `new.txt` below is as if
  // git had already written it.
  git(folder, "reset", "--hard", from);
  writeFileSync(join(elsewhere, "rows.txt"), "another app's");
  writeFileSync(join(folder, "new.txt"), "1");
  const repo = await checkpoints.repository(folder);
  const differences = await differencesBetween(repo, from, to);
  // With `since` at 0 no file counts as too old to remove, so only the look for a link saves
  // `rows.txt`.
  await putBackHalfMoved(repo, differences, { index: join(repo.gitDir, "index"), since: 0 });
  expect(readFileSync(join(elsewhere, "rows.txt"), "utf8")).toBe("another app's");
  expect(git(folder, "status", "--porcelain")).toBe("");
});

/*
 * Tries the rules by which an environment counts as ready, using empty files whose ages alone
 * decide. Each row of the table builds a fresh folder through `project` and asks `venvReady` about
 * it. The last test runs `prepareVenvForSetup` on real links and then asks the same question.
 */
import { mkdirSync, readFileSync, symlinkSync, utimesSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { temporaryFolder } from "../../../test/temporary-folder";
import { prepareVenvForSetup, venvReady } from "./venv-state";

const PYTHON = ".venv/bin/python";
const CREATED = ".venv/.korvel-created";
const ATTEMPTED = ".venv/.korvel-attempted";
const PACKAGES_OK = ".venv/.korvel-packages-ok";

type Files = { [path: string]: number };

/** A project whose files were last changed at these seconds. */
function project(files: Files) {
  const folder = temporaryFolder();
  mkdirSync(join(folder, ".venv", "bin"), { recursive: true });
  for (const [path, changedAt] of Object.entries(files)) {
    writeFileSync(join(folder, path), "");
    // `utimesSync` takes seconds and the code under test reads milliseconds; only which file is
    // older matters, so small numbers do.
    utimesSync(join(folder, path), changedAt, changedAt);
  }
  return folder;
}

// Equal ages pass: success at 5 after an attempt at 5 is ready, while success at 4 is older than
// that attempt and is not.
test.each<{ files: Files; ready: boolean }>([
  { files: {}, ready: false },
  { files: { [PACKAGES_OK]: 5 }, ready: false },
  { files: { [PYTHON]: 1, "requirements.txt": 9 }, ready: true },
  { files: { [PYTHON]: 1, [CREATED]: 1 }, ready: false },
  { files: { [PYTHON]: 1, [ATTEMPTED]: 2 }, ready: false },
  { files: { [PYTHON]: 1, [ATTEMPTED]: 5, [PACKAGES_OK]: 4 }, ready: false },
  { files: { [PYTHON]: 1, [ATTEMPTED]: 5, [PACKAGES_OK]: 5, [CREATED]: 1 }, ready: true },
  { files: { [PYTHON]: 9, [PACKAGES_OK]: 5, "requirements.txt": 5, "app.py": 9 }, ready: true },
  { files: { [PYTHON]: 1, [PACKAGES_OK]: 5, "requirements.txt": 6 }, ready: false },
  { files: { [PYTHON]: 1, [PACKAGES_OK]: 5, "pyproject.toml": 6 }, ready: false },
])("with $files an environment is ready: $ready", async ({ files, ready }) => {
  expect(await venvReady(project(files), "linux")).toBe(ready);
});

test("what a project has put in the place of a marker is not written to", async () => {
  const folder = project({ [PYTHON]: 1, "shop.db": 1 });
  writeFileSync(join(folder, "shop.db"), "bread");
  // Each link leads to the owner's file, so writing through one would replace "bread". Afterwards
  // the attempt is marked and the success marker is gone, hence not ready.
  for (const marker of [ATTEMPTED, PACKAGES_OK, ".venv/.korvel-install.py"]) {
    symlinkSync(join(folder, "shop.db"), join(folder, marker));
  }
  await prepareVenvForSetup(folder, "linux");
  expect(readFileSync(join(folder, "shop.db"), "utf8")).toBe("bread");
  expect(await venvReady(folder, "linux")).toBe(false);
});

import { mkdtempSync, realpathSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterAll, onTestFinished } from "vitest";
import { until } from "./until";

/** A folder of the running test's own, gone when the test ends. */
export function temporaryFolder(): string {
  const folder = newFolder();
  onTestFinished(() => remove(folder));
  return folder;
}

/** A folder for all tests of a file, which asks for it outside of them. */
export function sharedFolder(): string {
  const folder = newFolder();
  afterAll(() => remove(folder));
  return folder;
}

function newFolder(): string {
  return mkdtempSync(join(realpathSync(tmpdir()), "korvel-test-"));
}

/** Git and browsers may still write there for a moment after their work is done. */
function remove(folder: string): Promise<void> {
  return until(() => rmSync(folder, { recursive: true, force: true }));
}

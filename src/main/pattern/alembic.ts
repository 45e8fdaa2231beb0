import { linesOf } from "./lines-of";
import { MOST_FILES_READ } from "./scan-source";
import type { Snapshot } from "./snapshot";

export const PYTHON_VERSION_FILE = /^migrations\/versions\/[^/]+\.py$/;
const DECLARES_REVISION = /^revision[ \t]*(?::.*)?=/m;
const SCRIPT_LOCATION_IS_MIGRATIONS =
  /^\s*script_location\s*=\s*(?:%\(here\)s\/)?migrations\/?\s*$/;

/** Whether an alembic.ini has the recorded changes in the folder "migrations". */
export function alembicPointsAtMigrations(text: string | null): boolean {
  let section = "";
  return linesOf(text).some((line) => {
    section = /^\s*\[([^\]]*)\]/.exec(line)?.[1]?.trim() ?? section;
    return section === "alembic" && SCRIPT_LOCATION_IS_MIGRATIONS.test(line);
  });
}

/** Whether git keeps at least one recorded change. */
export function hasRevisionFile({ tracked, read }: Snapshot): boolean {
  return tracked
    .filter((path) => PYTHON_VERSION_FILE.test(path))
    .slice(0, MOST_FILES_READ)
    .some((path) => DECLARES_REVISION.test(read(path) ?? ""));
}

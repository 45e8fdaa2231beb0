import type { LocalDatabaseTarget, LocalDbFailure } from "../../../shared/contract/local-db";
import type { PatternOrNull } from "../pattern/area";
import type { KnownProjects } from "../projects/known-projects";
import { describeFailure } from "./describe-failure";
import { describeTarget, type LocalTarget, resolveLocalDatabase } from "./local-database";
import { mayOpenStore } from "./pattern-gate";
import { createPostgresReader } from "./postgres-reader";
import type { Reader } from "./reader";
import type { Dialect } from "./row-filters";
import type { SqliteHelpers } from "./sqlite-helpers";

type Needs = {
  knownProjects: Pick<KnownProjects, "projectFolderOf">;
  patternOrNull: PatternOrNull;
  sqliteHelpers: Pick<SqliteHelpers, "readerOf">;
};
/** What was done with a database, or why it could not be. */
export type Use<Value, Failure> = { ok: true; value: Value } | { ok: false; failure: Failure };
export type LocalStore = ReturnType<typeof createLocalStore>;

/** The database that a project's app uses on this computer. */
export function createLocalStore({ knownProjects, patternOrNull, sqliteHelpers }: Needs) {
  async function detect(projectId: string): Promise<LocalDatabaseTarget> {
    const found = await resolveForProject(projectId);
    return found ? describeTarget(found) : { state: "no-project" };
  }

  async function withLocalDatabase<Value>(
    projectId: string,
    use: (reader: Reader, dialect: Dialect) => Promise<Value>,
  ): Promise<Use<Value, LocalDbFailure>> {
    const mayOpen = mayOpenStore(await patternOrNull(projectId));
    const found = mayOpen ? await resolveForProject(projectId) : null;
    if (found?.state !== "found") return { ok: false, failure: { state: "nothing-to-open" } };

    const { target } = found;
    try {
      return { ok: true, value: await use(readerFor(target), target.kind) };
    } catch (error) {
      return { ok: false, failure: describeFailure(error, target) };
    }
  }

  async function resolveForProject(projectId: string) {
    const folder = await knownProjects.projectFolderOf(projectId);
    return folder === null ? null : resolveLocalDatabase(folder);
  }

  function readerFor(target: LocalTarget): Reader {
    return target.kind === "sqlite"
      ? sqliteHelpers.readerOf(target.absolutePath)
      : createPostgresReader(target.connectionString);
  }

  return { detect, withLocalDatabase };
}

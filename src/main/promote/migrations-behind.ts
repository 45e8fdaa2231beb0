import { join, posix } from "node:path";
import type { PatternReport } from "../../../shared/contract/pattern";
import type { MigrationNames, PlaceName } from "../../../shared/contract/places";
import type { KorvelProject } from "../../../shared/contract/projects";
import type { Row } from "../../../shared/contract/tables";
import { MAX_ROWS } from "../../../shared/data-limits";
import type { PlaceDatabases } from "../db/place-databases";
import type { Reader } from "../db/reader";
import { readRegularTextFile } from "../fs/read-regular-text-file";
import type { Git } from "../history/git";
import { PYTHON_VERSION_FILE } from "../pattern/alembic";
import { alembicHead } from "./alembic-head";

const IS_MIGRATION = /(?:^|\/)migrations\/[^/]/;

type Needs = {
  trackedFiles: Git["trackedFiles"];
  withReader: PlaceDatabases["withReader"];
  stackOf: (projectId: string) => Promise<PatternReport["stack"]>;
};
/** The app's migrations, and those of them that a database has not run. */
type Migrations = { declared: string[]; behind: (reader: Reader) => Promise<MigrationNames> };
export type MigrationsBehind = ReturnType<typeof createMigrationsBehind>;

/** Tells which of the app's migrations Dev's and Live's databases have not run yet. */
export function createMigrationsBehind({ trackedFiles, withReader, stackOf }: Needs) {
  return async function migrationsBehind(
    project: KorvelProject,
  ): Promise<Record<PlaceName, MigrationNames>> {
    const tracked = await trackedFiles(project.localPath);
    const stack = await stackOf(project.id).catch(() => null);
    const migrations =
      stack === "python"
        ? await alembicMigrations(project.localPath, tracked)
        : stack && nodeMigrations(tracked);

    async function readBehind(place: PlaceName): Promise<MigrationNames> {
      if (!project[place] || !migrations) return "unknown";
      // Nobody has to reach a database for that.
      if (migrations.declared.length === 0)
        return place === "dev" || project.liveOpen ? [] : "unknown";
      const read = (reader: Reader) => migrations.behind(reader);
      return withReader(project, place, read).catch(() => "unknown");
    }
    const [dev, live] = await Promise.all([readBehind("dev"), readBehind("live")]);
    return { dev, live };
  };
}

/** The names under which a Node.js app's database notes what it has run. */
export function declaredMigrations(files: string[]): string[] {
  const migrations = files.filter((path) => IS_MIGRATION.test(path));
  return migrations.map((path) => posix.parse(path).name).sort();
}

function nodeMigrations(tracked: string[]): Migrations {
  const declared = declaredMigrations(tracked);
  return {
    declared,
    async behind(reader) {
      const rows = await rowsOf(reader, "kysely_migration");
      const ran = new Set(rows.map(({ name }) => name));
      return declared.filter((name) => !ran.has(name));
    },
  };
}

/** Null when nobody can tell which revision is the newest. */
async function alembicMigrations(folder: string, tracked: string[]): Promise<Migrations | null> {
  const files = await Promise.all(
    tracked
      .filter((path) => PYTHON_VERSION_FILE.test(path))
      .map((path) => readRegularTextFile(join(folder, path))),
  );
  const texts = files.filter((text) => text !== null);
  const head = texts.length < files.length ? "unknown" : alembicHead(texts);
  if (head === "unknown") return null;

  const declared = head === null ? [] : [head];
  return {
    declared,
    async behind(reader) {
      // A database holds only the newest that it has run; several are branches of their own.
      const rows = await rowsOf(reader, "alembic_version");
      if (rows.length > 1) return "unknown";
      return rows[0]?.version_num === head ? [] : declared;
    },
  };
}

/** Nothing when there is no such table. */
async function rowsOf(reader: Reader, name: string): Promise<Row[]> {
  const table = (await reader.listTables()).find((one) => one.name === name);
  const rows: Row[] = [];
  while (table && rows.length % MAX_ROWS === 0) {
    const page = { schema: table.schema, table: name, filters: [], orderBy: null };
    const more = await reader.listRows({ ...page, limit: MAX_ROWS, offset: rows.length });
    if (more.length === 0) break;
    rows.push(...more);
  }
  return rows;
}

/*
 * Holds the text keys that the owner sees for each part of the check, and the English instructions
 * that the assistant follows when a part fails. One full table exists for Node and one for Python,
 * both built from common keys with their own fixes laid over them. The functions return copies
 * with some entries replaced, according to what the caller found out about the app, and leave the
 * tables as they are. Smaller sets serve start commands on Windows, data tools that are not
 * supported, and apps of no known kind.
 */
import type { PatternPartId } from "../../../shared/contract/pattern";
import type { TextKey } from "../../../shared/texts/catalogue";

/** What the owner reads of a part that holds and of one that fails, and what the assistant does then. */
export type Sentences = { ok: TextKey; fail: TextKey; fix: string };

/**
 * Only what Node and Python share stands here: "recognised" lacks an ok key and "port" a fail key,
 * because these differ between the two, and the runtime has no entry at all. "as const" keeps each
 * key a literal instead of widening it to string.
 */
const COMMON = {
  recognised: { fail: "main.pattern.recognised.fail" },
  starts: { ok: "main.pattern.starts.ok", fail: "main.pattern.starts.fail" },
  port: { ok: "main.pattern.port.ok" },
  databaseUrl: { ok: "main.pattern.databaseUrl.ok", fail: "main.pattern.databaseUrl.fail" },
  localSqlite: { ok: "main.pattern.localSqlite.ok", fail: "main.pattern.localSqlite.fail" },
  migrations: { ok: "main.pattern.migrations.ok", fail: "main.pattern.migrations.fail" },
  migrateCommand: {
    ok: "main.pattern.migrateCommand.ok",
    fail: "main.pattern.migrateCommand.fail",
  },
  postgres: { ok: "main.pattern.postgres.ok", fail: "main.pattern.postgres.fail" },
} as const;

/** For an app that may do the same by other means. */
const OTHER_WAY = {
  databaseUrl: { ...COMMON.databaseUrl, fail: "main.pattern.databaseUrl.failOtherWay" },
  localSqlite: { ...COMMON.localSqlite, fail: "main.pattern.localSqlite.failOtherWay" },
  migrations: { ...COMMON.migrations, fail: "main.pattern.migrations.failOtherWay" },
  migrateCommand: { ...COMMON.migrateCommand, fail: "main.pattern.migrateCommand.failOtherWay" },
} as const;

/** A file in place of the one in use would show the owner an app without data. */
const localSqliteFix = (address: string, driver: string) =>
  `Point DATABASE_URL in .env (untracked) at the SQLite file that the app really uses, or at ${address} when it has none, and depend on ${driver}; never a server database locally. When the app's data is on a server now, say so, and ask the owner before you leave it there.`;

/**
 * Both tables below point at this one object, so a change here reaches Node and Python apps alike.
 * The files beside the database matter as well: a -wal file can hold rows that are not in the main
 * file yet.
 */
export const NO_DATABASE_FILE_SAVED: Sentences = {
  ok: "main.pattern.noDbFile.ok",
  fail: "main.pattern.noDbFile.fail",
  fix: "Stop tracking every *.db, *.db3, *.s3db, *.sqlite and *.sqlite3 file, also with -wal, -journal or -shm behind it (git rm --cached <file>, keep it on disk), and add those patterns to .gitignore.",
};

/**
 * The Record type makes the compiler ask for an entry here whenever PatternPartId gains a member.
 * In the entries, the spread brings the shared keys and the lines after it add the rest. The fix
 * for "local-sqlite" is put together: it ends up naming file:./data/app.db as the address and
 * better-sqlite3 as the package to depend on.
 */
export const NODE_SENTENCES: Record<PatternPartId, Sentences> = {
  recognised: {
    ...COMMON.recognised,
    ok: "main.pattern.recognised.node",
    fix: "Adapt this app to the Korvel Node setup: a package.json at the root of the folder.",
  },
  starts: {
    ...COMMON.starts,
    fix: 'Add a "start" script to package.json that starts the production server (and a "dev" script for local work if useful).',
  },
  "start-uses-port": {
    ...COMMON.port,
    fail: "main.pattern.port.failFixed",
    fix: 'Remove the literal port from the "start" script (--port <n> / -p <n>); listen on process.env.PORT (e.g. --port $PORT).',
  },
  runtime: {
    ok: "main.pattern.runtime.nodeOk",
    fail: "main.pattern.runtime.nodeFail",
    fix: 'Make package.json "engines.node" / .nvmrc ask for a current Node LTS (22 or newer) that Korvel can install.',
  },
  "reads-database-url": {
    ...COMMON.databaseUrl,
    fix: "Open the database connection from process.env.DATABASE_URL in tracked source (e.g. db.mjs); never hard-code a path or host.",
  },
  "local-sqlite": {
    ...COMMON.localSqlite,
    fix: localSqliteFix("file:./data/app.db", "better-sqlite3"),
  },
  "no-database-file-saved": NO_DATABASE_FILE_SAVED,
  migrations: {
    ...COMMON.migrations,
    fix: "Record every schema change as a Kysely migration file under a migrations/ directory (e.g. migrations/001-initial.mjs), committed to git; the first one recreates the current tables.",
  },
  "migrate-command": {
    ...COMMON.migrateCommand,
    fix: 'Add a "db:migrate" script to package.json that runs every migration in migrations/ against DATABASE_URL (Kysely Migrator, SQLite or Postgres by URL).',
  },
  "postgres-driver": {
    ...COMMON.postgres,
    fix: 'Add "pg" to package.json dependencies and use it when DATABASE_URL starts with postgres:// or postgresql://.',
  },
};

/** For an app without a start script, which may still run on this computer. */
export function sentencesWithoutStart(runsHere: boolean): typeof NODE_SENTENCES {
  const { starts, "start-uses-port": port } = NODE_SENTENCES;
  // The port's ok key changes whether or not the app runs here, since without a start script there
  // is no command that could use $PORT. Of "starts" only the fail key changes, and only when the
  // app runs here; its fix stays that of the Node table. The inner spreads copy the entries, which
  // keeps NODE_SENTENCES itself unchanged for other callers.
  return {
    ...NODE_SENTENCES,
    starts: runsHere ? { ...starts, fail: "main.pattern.starts.failOnline" } : starts,
    "start-uses-port": { ...port, ok: "main.pattern.port.notFixed" },
  };
}

/**
 * The port rule is stricter than a ban on fixed ports: usesGivenPort wants $PORT in the web line,
 * so "uvicorn app.main:app" fails although it names no port. That is why the fail key here differs
 * from Node's, and why the fix asks for two things, to bind to $PORT and to remove literal
 * numbers.
 */
const PYTHON_SENTENCES: Record<PatternPartId, Sentences> = {
  recognised: {
    ok: "main.pattern.recognised.python",
    fail: "main.pattern.recognised.noPackageList",
    fix: "Adapt this app to the Korvel Python setup: requirements.txt or pyproject.toml plus a Procfile at the root of the folder.",
  },
  starts: {
    ...COMMON.starts,
    fix: 'Add a Procfile at the root with a "web:" line that starts the server, e.g. "web: uvicorn app.main:app --host 0.0.0.0 --port $PORT".',
  },
  "start-uses-port": {
    ...COMMON.port,
    fail: "main.pattern.port.failNotGiven",
    fix: 'Make the Procfile "web:" line bind to $PORT (e.g. --port $PORT or -b 0.0.0.0:$PORT) and remove any literal port number.',
  },
  runtime: {
    ok: "main.pattern.runtime.pythonOk",
    fail: "main.pattern.runtime.pythonFail",
    fix: "python3 >= 3.10 must be on the owner’s PATH (Korvel never installs Python); tell the owner to install it, e.g. from https://www.python.org or Homebrew.",
  },
  "reads-database-url": {
    ...COMMON.databaseUrl,
    fix: 'Create the SQLAlchemy engine from os.environ["DATABASE_URL"] in tracked .py source (and in migrations/env.py); never hard-code a path or host.',
  },
  "local-sqlite": {
    ...COMMON.localSqlite,
    fix: localSqliteFix("sqlite:///app.db", "SQLAlchemy"),
  },
  "no-database-file-saved": NO_DATABASE_FILE_SAVED,
  migrations: {
    ...COMMON.migrations,
    fix: 'Set up Alembic with alembic.ini "script_location = migrations" and commit migrations/versions/*.py. Keep the revisions that there are, also those of Flask-Migrate; without any, the first one recreates the current tables.',
  },
  "migrate-command": {
    ...COMMON.migrateCommand,
    fix: 'Add "release: alembic upgrade head" to the Procfile.',
  },
  "postgres-driver": {
    ...COMMON.postgres,
    fix: "Add psycopg[binary] to the requirements.txt / pyproject.toml dependencies.",
  },
};

/** Alembic's recorded changes may lie in another folder, and another command may apply them. */
export function pythonSentences(has: {
  /**
   * True for any .py file directly in a folder named versions, tracked or not, wherever it lies in
   * the project.
   */
  revisions: boolean;
  /**
   * True for any release command, also one that has nothing to do with Alembic.
   */
  releaseCommand: boolean;
}): typeof PYTHON_SENTENCES {
  const { migrations, "migrate-command": migrateCommand } = PYTHON_SENTENCES;
  // The order of the spreads counts: OTHER_WAY comes last and replaces the fail key, but it has no
  // fix, so the Python fix survives. With the release command "python manage.py migrate", say,
  // "migrate-command" does not hold, as that is not "alembic upgrade head", and the owner reads
  // the failOtherWay text instead of the plain one.
  return {
    ...PYTHON_SENTENCES,
    migrations: has.revisions ? { ...migrations, ...OTHER_WAY.migrations } : migrations,
    "migrate-command": has.releaseCommand
      ? { ...migrateCommand, ...OTHER_WAY.migrateCommand }
      : migrateCommand,
  };
}

/**
 * The end of a longer sentence: it begins in lower case and brings its own full stop, so the text
 * before it must stop without one and leave a space.
 */
const ONLY_WHEN_ASKED =
  "only when the owner still asks for it then: on a branch of its own, and never half-way.";

/** For an app whose data goes through something that Korvel does not support. */
export function sentencesForOtherTool(tool: string, supported: string) {
  const fix = `This app keeps its data with ${tool}, and Korvel does not support that. Say so plainly, and move the app to ${supported} ${ONLY_WHEN_ASKED}`;
  // Just the five parts that concern data, not a full table: what is said of starting, port,
  // runtime and saved database files does not depend on the tool. All five carry the same fix. The
  // driver takes its keys from COMMON, as OTHER_WAY has none for it.
  return {
    "reads-database-url": { ...OTHER_WAY.databaseUrl, fix },
    "local-sqlite": { ...OTHER_WAY.localSqlite, fix },
    migrations: { ...OTHER_WAY.migrations, fix },
    "migrate-command": { ...OTHER_WAY.migrateCommand, fix },
    "postgres-driver": { ...COMMON.postgres, fix },
  };
}

/** For a start command that PowerShell would not run. */
export const WINDOWS_START_SENTENCES: Record<"and" | "host", Sentences> = {
  and: {
    ok: "main.pattern.starts.ok",
    fail: "main.pattern.starts.failWindowsAnd",
    fix: 'The Procfile "web:" line runs in Windows PowerShell 5.1 on this PC, where "&&" is a parse error. Make the web line a single command: move setup steps (e.g. alembic upgrade head) to the "release:" line, or into the app\'s own start code.',
  },
  host: {
    ok: "main.pattern.starts.ok",
    fail: "main.pattern.starts.failWindowsHost",
    fix: 'The Procfile "web:" line runs in Windows PowerShell on this PC, where $HOST is PowerShell\'s own automatic variable, not the host to bind. Replace $HOST with a literal 0.0.0.0 (e.g. --host 0.0.0.0 --port $PORT).',
  },
};

/**
 * Sentences demands an ok key even here, where no kind of app is known, so it borrows the one of
 * Node.
 */
export const UNRECOGNISED: Sentences = {
  ok: "main.pattern.recognised.node",
  fail: "main.pattern.unknown",
  fix: `Adapt this app to one of the two Korvel setups: Node (package.json, start script on $PORT, Kysely migrations + db:migrate) or Python (requirements.txt/pyproject.toml + Procfile web: on $PORT, Alembic + release: alembic upgrade head). An app in another language is one that Korvel does not support: say so plainly, and move it ${ONLY_WHEN_ASKED}`,
};

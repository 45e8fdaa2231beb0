/*
 * Judges a Python app from its manifests, its files and the computer it is to run on, and returns
 * which parts hold, what is said of each, and the commands that start and migrate it. On Windows
 * the web command is first searched for what PowerShell misreads; such a problem both fails the
 * start and swaps its sentences. Data, migrations and drivers have no say in whether the app can
 * run locally.
 */
import { alembicPointsAtMigrations, hasRevisionFile } from "./alembic";
import type { Findings } from "./findings";
import type { Manifests } from "./manifests";
import { usesGivenPort } from "./port-in-command";
import { MOST_FILES_READ } from "./scan-source";
import { pythonSentences, WINDOWS_START_SENTENCES } from "./sentences";
import type { Snapshot } from "./snapshot";

const PYTHON_POSTGRES_DRIVERS = ["psycopg", "psycopg2", "psycopg2-binary", "asyncpg"];
const PYTHON_SQL_TOOLKITS = ["sqlalchemy", "sqlmodel", "flask-sqlalchemy"];
const MIN_PYTHON = { major: 3, minor: 10 };
const SQLITE_URL = /^\s*sqlite(?:\+\w+)?:\/\//i;
const DJANGO_SETTINGS = /(?:^|\/)settings(?:\/[^/]+)?\.py$/;
const ALEMBIC_REVISION = /(?:^|\/)versions\/[^/]+\.py$/;
const APPLIES_MIGRATIONS = /\balembic\s+upgrade\s+head\b/;

/** What the computer that the app is to run on brings along. */
export type Computer = {
  /** What its Python 3 says of its version; null without one. */
  python3: string | null;
  platform: string;
};

export function pythonParts(
  snapshot: Snapshot,
  { listsPythonPackages, web, release, alembicIni, databaseUrl, pythonPackages }: Manifests,
  { python3, platform }: Computer,
): Findings {
  const problem = platform === "win32" && web !== null ? windowsWebLineProblem(web) : null;
  // These four alone decide canRunLocally below, so a key added here also becomes a condition for
  // running the app on this computer.
  const runParts = {
    recognised: listsPythonPackages,
    starts: web !== null && problem === null,
    "start-uses-port": web !== null && usesGivenPort(web),
    runtime: pythonVersionOk(python3),
  };
  // Also of what is not saved yet, only the truth is to be told.
  const files = [...new Set([...snapshot.tracked, ...snapshot.present])];
  const sentences = pythonSentences({
    revisions: files.some((path) => ALEMBIC_REVISION.test(path)),
    releaseCommand: release !== null,
  });
  const starts = problem ? WINDOWS_START_SENTENCES[problem] : sentences.starts;
  // A database URL that is given decides "local-sqlite" alone. Without one, an SQL toolkit among
  // the packages or Django settings that name the SQLite backend are enough.
  return {
    packages: pythonPackages,
    sentences: { ...sentences, starts },
    holds: {
      ...runParts,
      "local-sqlite":
        databaseUrl === null
          ? PYTHON_SQL_TOOLKITS.some((name) => pythonPackages.has(name)) ||
            djangoKeepsAFile(files, snapshot)
          : SQLITE_URL.test(databaseUrl),
      migrations:
        snapshot.tracked.includes("alembic.ini") &&
        alembicPointsAtMigrations(alembicIni) &&
        hasRevisionFile(snapshot),
      "migrate-command": release !== null && APPLIES_MIGRATIONS.test(release),
      "postgres-driver": PYTHON_POSTGRES_DRIVERS.some((name) => pythonPackages.has(name)),
    },
    canRunLocally: Object.values(runParts).every(Boolean),
    startCommand: web,
    migrateCommand: release,
  };
}

function djangoKeepsAFile(files: string[], { read }: Pick<Snapshot, "read">): boolean {
  return files
    .filter((path) => DJANGO_SETTINGS.test(path))
    .slice(0, MOST_FILES_READ)
    .some((path) => read(path)?.includes("django.db.backends.sqlite3"));
}

function pythonVersionOk(version: string | null): boolean {
  // Compared as numbers, 3.9 fails and 3.12 passes; as text it would be the reverse. Without a
  // version both are NaN, and each comparison is false.
  const [, major, minor] = /(?<!\d)(\d+)\.(\d+)/.exec(version ?? "") ?? [];
  const isNewer = Number(major) > MIN_PYTHON.major;
  return isNewer || (Number(major) === MIN_PYTHON.major && Number(minor) >= MIN_PYTHON.minor);
}

/** What PowerShell, which starts apps on Windows, reads in another way than it is meant. */
function windowsWebLineProblem(web: string): "and" | "host" | null {
  if (web.includes("&&")) return "and";
  // PowerShell ignores case in variable names, so $host counts too, while \b leaves $HOSTNAME
  // alone.
  return /\$\{?HOST\b/i.test(web) ? "host" : null;
}

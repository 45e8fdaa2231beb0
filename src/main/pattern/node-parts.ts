/*
 * Judges the parts of a Node app from its package file, its scripts, its local database URL and
 * its tracked paths. It reads no file itself: everything comes from the snapshot's lists and the
 * manifests.
 */
import { commandFor, packageManagerFor } from "../run/package-manager";
import type { Findings } from "./findings";
import { hasMigrationFiles } from "./keeps-data";
import type { Manifests } from "./manifests";
import { commandPinsAPort } from "./port-in-command";
import { NODE_SENTENCES, sentencesWithoutStart } from "./sentences";
import type { Snapshot } from "./snapshot";

const NODE_POSTGRES_DRIVERS = ["pg", "postgres"];
/**
 * Consulted only when no database URL is set. Otherwise the URL alone decides: "file:dev.db"
 * passes, while a "postgres:" URL fails even with one of these installed.
 */
const NODE_SQLITE_DRIVERS = ["better-sqlite3", "sqlite3"];
const SQLITE_URL = /^\s*(?:sqlite3?|file):/i;

export function nodeParts({ tracked, present }: Snapshot, manifests: Manifests): Findings {
  const { packageJson, scripts, hasRunnableScripts, databaseUrl } = manifests;
  const { dependencies, devDependencies } = packageJson ?? {};
  // Development packages count for SQLite and for naming other tools, but the Postgres driver has
  // to be among `dependencies`.
  const packages = { ...dependencies, ...devDependencies };
  // Without this script only `starts` fails; `start-uses-port` then holds, as there is no command
  // to pin a port.
  const start = scripts.get("start");
  const manager = packageManagerFor(present);
  return {
    packages: new Set(Object.keys(packages)),
    sentences: start === undefined ? sentencesWithoutStart(hasRunnableScripts) : NODE_SENTENCES,
    holds: {
      recognised: packageJson !== null,
      starts: start !== undefined,
      "start-uses-port": start === undefined || !commandPinsAPort(start),
      // Korvel gets whichever Node.js the app asks for.
      runtime: true,
      "local-sqlite":
        databaseUrl === null
          ? NODE_SQLITE_DRIVERS.some((name) => name in packages)
          : SQLITE_URL.test(databaseUrl),
      migrations: hasMigrationFiles(tracked),
      "migrate-command": scripts.has("db:migrate"),
      "postgres-driver": NODE_POSTGRES_DRIVERS.some((name) => name in { ...dependencies }),
    },
    canRunLocally: hasRunnableScripts,
    startCommand: start === undefined ? null : commandFor(manager, "start"),
    migrateCommand: scripts.has("db:migrate") ? commandFor(manager, "db:migrate") : null,
  };
}

/*
 * Looks for signs of kept data in file paths, manifest values and package names, without opening a
 * file. One sign is enough. The path checks are shared with the rules that judge single parts.
 */
import type { PackageJson } from "../node/package-json";
import { looksLikeDataDependency } from "./data-dependency";
import type { Manifests } from "./manifests";
import type { Snapshot } from "./snapshot";

/**
 * Matches at the end of a path, side files included: "app.sqlite3-wal" matches, "app.db.bak"
 * doesn't.
 */
const DATABASE_FILE = /\.(?:db3?|s3db|sqlite3?)(?:-(?:wal|journal|shm))?$/i;
/**
 * The directory may lie at any depth but must hold something: "db/migrations/1.sql" matches,
 * "old-migrations/1.sql" doesn't.
 */
const UNDER_MIGRATIONS_DIRECTORY = /(?:^|\/)migrations\/./;

/** Whether anything but the app's source says that the app keeps data. */
export function folderKeepsData(
  { tracked, present }: Snapshot,
  { scripts, release, databaseUrl, packageJson, pythonPackages }: Manifests,
): boolean {
  return (
    hasMigrationFiles(tracked) ||
    holdsDatabaseFile([...tracked, ...present]) ||
    tracked.includes("alembic.ini") ||
    databaseUrl !== null ||
    scripts.has("db:migrate") ||
    release !== null ||
    [...nodeDependencyNames(packageJson), ...pythonPackages].some(looksLikeDataDependency)
  );
}

export function hasMigrationFiles(paths: readonly string[]): boolean {
  return paths.some((path) => UNDER_MIGRATIONS_DIRECTORY.test(path));
}

export function holdsDatabaseFile(paths: readonly string[]): boolean {
  return paths.some((path) => DATABASE_FILE.test(path));
}

function nodeDependencyNames(packageJson: PackageJson | null): string[] {
  // Without a package file each group is undefined, which spreads to nothing and gives an empty
  // list.
  const { dependencies, devDependencies, optionalDependencies, peerDependencies } =
    packageJson ?? {};
  return Object.keys({
    ...dependencies,
    ...devDependencies,
    ...optionalDependencies,
    ...peerDependencies,
  });
}

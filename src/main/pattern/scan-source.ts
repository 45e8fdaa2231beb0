import { createPauses } from "../pauses";
import type { Snapshot } from "./snapshot";

export const MOST_FILES_READ = 200;
export const NODE_SOURCE_FILE = /\.[cm]?[jt]sx?$/;
export const PYTHON_SOURCE_FILE = /\.py$/;

const NOT_SCANNED =
  /(?:^|\/)(?:node_modules|\.venv|venv|\.git|__pycache__|\.railway|\.korvel)(?:\/|$)/;
/** Also inside names such as "redisClient", but not in a licence that allows redistribution. */
const DATA_IN_SOURCE =
  /DATABASE_URL|sqlite|DatabaseSync|create_engine|mongoose|MongoClient|redis(?!tribut)|prisma|knex|sequelize|typeorm|drizzle|supabase|postgres/i;
const DATABASE_FILE_NAMED = /\.(?:db|sqlite3?)["'`]/i;

type Scan = {
  /** Saved source of the app's own kind takes the place of its data from the setting. */
  readsDatabaseUrl: boolean;
  /** Some source has to do with data, or there is too much of it to tell. */
  sourceSaysData: boolean;
};

/** Reads the app's source as far as is needed to tell how it finds its data. */
export async function scanSource(
  { tracked, present, read }: Snapshot,
  ownSource: RegExp,
): Promise<Scan> {
  const otherSource = ownSource === PYTHON_SOURCE_FILE ? NODE_SOURCE_FILE : PYTHON_SOURCE_FILE;
  const isTracked = new Set(tracked);
  const untracked = present.filter((path) => !isTracked.has(path) && !NOT_SCANNED.test(path));
  const ownFiles = tracked.filter((path) => ownSource.test(path));
  const files = [
    ...ownFiles,
    ...tracked.filter((path) => otherSource.test(path)),
    ...untracked.filter((path) => ownSource.test(path)),
    ...untracked.filter((path) => otherSource.test(path)),
  ];

  let sourceSaysData = files.length > MOST_FILES_READ;
  const pause = createPauses();
  for (const [index, file] of files.slice(0, MOST_FILES_READ).entries()) {
    await pause();
    const text = read(file) ?? "";
    if (index < ownFiles.length && text.includes("DATABASE_URL")) {
      return { readsDatabaseUrl: true, sourceSaysData: true };
    }
    sourceSaysData ||= DATA_IN_SOURCE.test(text) || DATABASE_FILE_NAMED.test(text);
  }
  return { readsDatabaseUrl: false, sourceSaysData };
}

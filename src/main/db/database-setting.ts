import { readdir } from "node:fs/promises";
import { join } from "node:path";
import type { EnvFileSource } from "../../../shared/contract/environment";
import { readRegularTextFile } from "../fs/read-regular-text-file";
import { readEnvValue } from "./env-file";

const ENV_FILES = [".env.local", ".env"] as const;
const DATABASE_FILE_PATTERN = /\.(?:sqlite3?|db)$/i;
const MAX_DATABASE_FILES = 10;

export type DatabaseSetting = { value: string; source: EnvFileSource };

/** The names of the database files at the top of a project's folder. */
export async function databaseFilesIn(folder: string): Promise<string[]> {
  const names = (await readdir(folder)).filter((name) => DATABASE_FILE_PATTERN.test(name));
  return names.sort().slice(0, MAX_DATABASE_FILES);
}

/** Where the project's settings say that its database is. The first file that says so decides. */
export async function databaseSettingIn(
  folder: string,
  readText = readRegularTextFile,
): Promise<DatabaseSetting | null> {
  for (const source of ENV_FILES) {
    const contents = await readText(join(folder, source));
    const value = contents === null ? null : readEnvValue(contents, "DATABASE_URL");
    if (value !== null) return { value, source };
  }
  return null;
}

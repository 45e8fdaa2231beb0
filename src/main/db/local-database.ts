import { existsSync } from "node:fs";
import { isAbsolute, resolve } from "node:path";
import type { EnvFileSource } from "../../../shared/contract/environment";
import type { LocalDatabaseTarget, LocalDbOrigin } from "../../../shared/contract/local-db";
import { readRegularTextFile } from "../fs/read-regular-text-file";
import { summariseConnectionString } from "./connection-string";
import { containedPath } from "./contained-path";
import { type DatabaseSetting, databaseFilesIn, databaseSettingIn } from "./database-setting";
import { IN_MEMORY, sqlitePathsFrom } from "./sqlite-paths";

/** What Korvel opens. It never leaves the core: it holds the credentials and the whole path. */
export type LocalTarget =
  | { kind: "sqlite"; absolutePath: string; file: string; origin: LocalDbOrigin }
  | {
      kind: "postgres";
      connectionString: string;
      host: string | null;
      port: number | null;
      database: string | null;
      origin: EnvFileSource;
    };

type Resolution =
  | Exclude<LocalDatabaseTarget, { state: "sqlite" | "postgres" | "no-project" }>
  | { state: "found"; target: LocalTarget; otherFiles: string[] };

/** Looks afresh each time, so a change of the settings counts with the next request. */
export async function resolveLocalDatabase(projectPath: string): Promise<Resolution> {
  const files = await databaseFilesIn(projectPath).catch(() => null);
  if (files === null) return { state: "folder-unavailable" };

  const setting = await databaseSettingIn(projectPath, (path) =>
    readRegularTextFile(path).catch(() => null),
  );
  if (setting) return fromSetting(projectPath, setting, files);
  const [first] = files;
  return first === undefined
    ? { state: "none" }
    : sqliteFile(projectPath, [first], "folder", files);
}

/** A setting decides, also when it names what Korvel does not open. */
async function fromSetting(
  projectPath: string,
  { value, source: origin }: DatabaseSetting,
  files: string[],
): Promise<Resolution> {
  const paths = sqlitePathsFrom(value);
  if (paths?.includes(IN_MEMORY)) return { state: "in-memory", origin };
  if (paths) {
    const places = paths.map((path) => asToolsTakeIt(projectPath, path));
    return sqliteFile(projectPath, places, origin, files);
  }

  const connectionString = value.trim().replace(/^(postgres(?:ql)?)\+\w+:/i, "$1:");
  const summary = summariseConnectionString(connectionString, origin, files);
  if (summary.state !== "connection-string") return { state: "setting-unreadable", origin };
  const { kind, host, port, database } = summary;
  if (kind !== "postgres") return { state: "unsupported-kind", kind, origin };
  const target = { kind, connectionString, host, port, database, origin };
  return { state: "found", target, otherFiles: files };
}

/** Prisma looks for a file beside its schema, and Flask's SQLAlchemy in the app's "instance" folder. */
function asToolsTakeIt(projectPath: string, path: string): string {
  if (isAbsolute(path)) return path;
  const places = [path, `prisma/${path}`, `instance/${path}`];
  return places.find((place) => existsSync(`${projectPath}/${place}`)) ?? path;
}

async function sqliteFile(
  projectPath: string,
  paths: string[],
  origin: LocalDbOrigin,
  files: string[],
): Promise<Resolution> {
  for (const path of paths) {
    const file = await containedPath(projectPath, path);
    if (file === null) continue;
    const target = {
      kind: "sqlite",
      absolutePath: resolve(projectPath, path),
      file,
      origin,
    } as const;
    return { state: "found", target, otherFiles: files.filter((other) => other !== file) };
  }
  return { state: "outside-project", origin };
}

/** What the window may know of it. */
export function describeTarget(resolution: Resolution): LocalDatabaseTarget {
  if (resolution.state !== "found") return resolution;
  const { target, otherFiles } = resolution;
  if (target.kind === "sqlite") {
    return { state: "sqlite", file: target.file, origin: target.origin, otherFiles };
  }
  const { host, port, database, origin } = target;
  return { state: "postgres", host, port, database, origin };
}

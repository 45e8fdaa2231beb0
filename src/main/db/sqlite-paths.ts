import { percentDecoded } from "./percent-decoded";

export const IN_MEMORY = ":memory:";

/** The first form that fits says which files to try, in this order. */
const FORMS: readonly [RegExp, (path: string) => string[]][] = [
  [/^sqlite(?:3|\+[\w.-]+)?:\/\/(?:\/(?::memory:)?)?$/i, () => [IN_MEMORY]],
  [/^sqlite(?:3|\+[\w.-]+)?:\/\/\/(\/.+)$/i, (path) => [path]],
  [/^sqlite3?:\/\/\/(.+)$/i, (path) => [`/${path}`, path]],
  [/^sqlite\+[\w.-]+:\/\/\/(.+)$/i, (path) => [path]],
  [/^file:\/\/\/(.+)$/i, (path) => [`/${path}`]],
  [/^(?:sqlite(?:3|\+[\w.-]+)?|file):((?!\/\/).+)$/i, (path) => [path]],
];

/** The files that a setting may mean. Null for one that names no file of SQLite's. */
export function sqlitePathsFrom(value: string): string[] | null {
  const address = value.trim().replace(/[?#].*$/s, "");
  for (const [form, pathsOf] of FORMS) {
    const match = form.exec(address);
    if (!match) continue;
    const path = percentDecoded(match[1] ?? "");
    return path === null || path.includes("\0") ? null : pathsOf(path);
  }
  return null;
}

import { type PlatformPath, posix, win32 } from "node:path";

export type Environment = Readonly<Record<string, string | undefined>>;

/** Where a rule looks for a program. Given, so that every system's rules run on any of them. */
export type Surroundings = {
  platform: string;
  env: Environment;
  exists: (path: string) => boolean;
};

export type SearchPath = {
  platform: string;
  path: string;
  exists: (path: string) => boolean;
  /** The endings that make a file a program on Windows. */
  pathext?: string;
};

export function pathsOf(platform: string): PlatformPath {
  return platform === "win32" ? win32 : posix;
}

export function pathDelimiter(platform: string): string {
  return pathsOf(platform).delimiter;
}

/** Windows spells the variable in any case, mostly "Path". */
export function pathKey(env: Environment): string {
  return Object.keys(env).find(isPathKey) ?? "PATH";
}

export function searchPathOf(env: Environment): string {
  return env[pathKey(env)] ?? "";
}

/** The environment with this as its only search path. */
export function withPath(env: Environment, value: string): Environment {
  const others = Object.entries(env).filter(([name]) => !isPathKey(name));
  return { ...Object.fromEntries(others), [pathKey(env)]: value };
}

/**
 * Leaves out the places that depend on the folder in which a program starts. In an owner's project the
 * project's own programs would lie there.
 */
export function absolutePlaces(path: string, platform: string): string {
  const { delimiter, isAbsolute } = pathsOf(platform);
  return path.split(delimiter).filter(isAbsolute).join(delimiter);
}

export function whichOnPath(
  name: string,
  { platform, path, exists, pathext = ".COM;.EXE;.BAT;.CMD" }: SearchPath,
): string | null {
  const paths = pathsOf(platform);
  const folders = path.split(paths.delimiter).filter(paths.isAbsolute);
  const endings = platform === "win32" ? pathext.toLowerCase().split(";").filter(Boolean) : [""];
  const candidates = folders.flatMap((folder) =>
    endings.map((ending) => paths.join(folder, `${name}${ending}`)),
  );
  return candidates.find(exists) ?? null;
}

function isPathKey(name: string): boolean {
  return name.toUpperCase() === "PATH";
}

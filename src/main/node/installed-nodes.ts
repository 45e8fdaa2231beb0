import { execFile } from "node:child_process";
import { readdir } from "node:fs/promises";
import { homedir } from "node:os";
import { join } from "node:path";
import { promisify } from "node:util";
import { describeError } from "../describe-error";
import { isNotThere } from "../fs/is-not-there";
import { type Environment, pathsOf } from "../system/program-path";
import { programFiles } from "../system/windows-folders";
import { nodeExeName } from "./node-exe-name";
import { parseNodeVersion, versionText } from "./node-version";

const TIMEOUT_MS = 3000;

export type InstalledNode = { version: string; binDir: string };

type NodePlaces = {
  /** Where version managers keep a folder for each version, and where in it the program lies. */
  versionRoots: { root: string; programs: string }[];
  /** Folders that may hold the program itself. */
  binDirs: string[];
};

/** Every Node.js on this computer that a project's app could run with. */
export async function installedNodes(managedBinDir: string | null): Promise<InstalledNode[]> {
  const { versionRoots, binDirs } = nodePlaces({
    platform: process.platform,
    env: process.env,
    home: homedir(),
    managedBinDir,
  });
  const found = await Promise.all([...versionRoots.map(versionsIn), ...binDirs.map(versionOf)]);
  return found.flat();
}

type Computer = {
  platform: string;
  env: Environment;
  home: string;
  managedBinDir: string | null;
};

export function nodePlaces({ platform, env, home, managedBinDir }: Computer): NodePlaces {
  const { join } = pathsOf(platform);
  const managed = managedBinDir === null ? [] : [managedBinDir];
  if (platform !== "win32") {
    return {
      versionRoots: [{ root: join(home, ".nvm", "versions", "node"), programs: "bin" }],
      binDirs: [...managed, "/opt/homebrew/bin", "/usr/local/bin"],
    };
  }

  const appData = env.APPDATA || join(home, "AppData", "Roaming");
  const roots = [
    ...(env.NVM_HOME ? [{ root: env.NVM_HOME, programs: "" }] : []),
    { root: join(appData, "nvm"), programs: "" },
    ...(env.FNM_DIR
      ? [{ root: join(env.FNM_DIR, "node-versions"), programs: "installation" }]
      : []),
    { root: join(appData, "fnm", "node-versions"), programs: "installation" },
  ];
  const isListed = (root: string, before: number) =>
    roots.slice(0, before).some((other) => other.root.toLowerCase() === root.toLowerCase());
  return {
    versionRoots: roots.filter(({ root }, index) => !isListed(root, index)),
    binDirs: [
      ...managed,
      ...(env.NVM_SYMLINK ? [env.NVM_SYMLINK] : []),
      join(programFiles(env), "nodejs"),
    ],
  };
}

/** Trusted by the names of the folders: there may be too many versions to run each. */
async function versionsIn({
  root,
  programs,
}: NodePlaces["versionRoots"][number]): Promise<InstalledNode[]> {
  try {
    return (await readdir(root))
      .filter((name) => /^v\d+\.\d+\.\d+$/.test(name))
      .map((name) => ({ version: name.slice(1), binDir: join(root, name, programs) }));
  } catch (cause) {
    if (!isNotThere(cause)) {
      console.error(`[korvel] [installed-nodes] could not read ${root}:`, describeError(cause));
    }
    return [];
  }
}

async function versionOf(binDir: string): Promise<InstalledNode[]> {
  try {
    const { stdout } = await promisify(execFile)(
      join(binDir, nodeExeName(process.platform)),
      ["-v"],
      { timeout: TIMEOUT_MS, killSignal: "SIGKILL", windowsHide: true },
    );
    const version = parseNodeVersion(stdout);
    return version ? [{ version: versionText(version), binDir }] : [];
  } catch {
    return [];
  }
}

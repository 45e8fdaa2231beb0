import { readdirSync } from "node:fs";
import { join } from "node:path";
import type { NodeSetupState } from "../../../shared/contract/node-setup";
import { probeNodeIn } from "./node-probes";
import { compareVersions, parseNodeVersion, versionText } from "./node-version";

export function managedBinDir(copy: string, platform: string): string {
  return platform === "win32" ? copy : join(copy, "bin");
}

/** The copies of Node.js that Korvel keeps, each in a folder named by its version. */
export function createManagedCopies(managedRoot: string, platform: string) {
  const [newest] = newestFirst();
  // On a slow disk it takes seconds to answer, and whoever starts something meanwhile needs it too.
  let activeBin = newest ? binDirOf(newest) : null;

  /** The newest that answers is the one to use. */
  async function findManaged(): Promise<NodeSetupState> {
    const names = newestFirst();
    for (const name of names) {
      const found = await use(name).catch(() => null);
      if (found?.state === "ours-ready") return found;
    }
    activeBin = null;
    return { state: names.length > 0 ? "ours-unreadable" : "none" };
  }

  /** Fails when it cannot be run. */
  async function use(name: string): Promise<NodeSetupState> {
    const binDir = binDirOf(name);
    const version = parseNodeVersion(await probeNodeIn(binDir));
    if (!version) return { state: "ours-unreadable" };
    activeBin = binDir;
    return { state: "ours-ready", version: versionText(version) };
  }

  function binDirOf(name: string): string {
    return managedBinDir(join(managedRoot, name), platform);
  }

  function newestFirst(): string[] {
    return namesIn(managedRoot)
      .flatMap((name) => {
        const version = parseNodeVersion(name);
        return version ? [{ name, version }] : [];
      })
      .sort((a, b) => compareVersions(b.version, a.version))
      .map(({ name }) => name);
  }

  return { findManaged, use, activeBinDir: () => activeBin };
}

function namesIn(folder: string): string[] {
  try {
    return readdirSync(folder);
  } catch {
    return [];
  }
}

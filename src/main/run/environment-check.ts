/*
 * Reports on a project's folder and on the Node.js, git history and database that go with it. The
 * folder is looked at first, because git and the database are only asked about when it is present;
 * the probes then run side by side. Failed probes are turned into states where they happen, so one
 * failure leaves the other results standing. Nothing is kept between two checks.
 */
import { stat } from "node:fs/promises";
import type {
  DatabaseReport,
  EnvironmentReport,
  FolderReport,
  GitReport,
  NodeReport,
  NodeSource,
} from "../../../shared/contract/environment";
import { summariseConnectionString } from "../db/connection-string";
import { databaseFilesIn, databaseSettingIn } from "../db/database-setting";
import { isNotThere } from "../fs/is-not-there";
import type { Git } from "../history/git";
import { messageOf } from "../message-of";
import { probeNodeIn, probeNodeOnPath } from "../node/node-probes";
import {
  MINIMUM_NODE_VERSION,
  meetsMinimum,
  parseNodeVersion,
  versionText,
} from "../node/node-version";
import { classifyProbeFailure } from "../system/probe-on-path";
import type { UserPath } from "../system/user-path";

type Needs = {
  git: Pick<Git, "isRepo">;
  userPath: UserPath;
  /** The folder of the Node.js that Korvel keeps, when there is one. */
  activeBinDir: () => string | null;
};
type Probe = { source: NodeSource; run: () => Promise<string> };

export type EnvDetector = ReturnType<typeof createEnvDetector>;

/** Looks at what a project needs on this computer. Whatever cannot be told is "unknown", never "no". */
export function createEnvDetector({ git, userPath, activeBinDir }: Needs) {
  async function check(path: string): Promise<EnvironmentReport> {
    const folder = await inspectFolder(path);
    const isPresent = folder.state === "present";
    const [node, repository, database] = await Promise.all([
      detectNode(),
      isPresent ? detectGit(path) : ({ state: "not-checked" } as const),
      isPresent ? detectDatabase(path) : ({ state: "not-checked" } as const),
    ]);
    return { folder, node, git: repository, database };
  }

  /** The first Node.js that answers decides, so Korvel's own copy comes before the owner's. */
  async function detectNode(): Promise<NodeReport> {
    const managed = activeBinDir();
    // The order of this list is the order of asking, so the managed one is put in front below.
    const nodeProbes: Probe[] = [{ source: "path", run: () => probeNodeOnPath(userPath) }];
    if (managed !== null) {
      nodeProbes.unshift({ source: "managed", run: () => probeNodeIn(managed) });
    }

    let unknown: string | null = null;
    for (const { source, run } of nodeProbes) {
      try {
        // Any output ends the search, even a version that is too old or cannot be read. The next
        // Node.js is asked only when this one fails to run.
        return reportOn(await run(), source);
      } catch (cause) {
        // Only the first such message is kept, so the managed one's goes before the owner's. A
        // failure of another kind leaves no trace, and "not-found" remains only if there was no
        // unknown one.
        if (classifyProbeFailure(cause) === "unknown") unknown ??= messageOf(cause);
      }
    }
    return unknown === null ? { state: "not-found" } : { state: "unknown", detail: unknown };
  }

  async function detectGit(path: string): Promise<GitReport> {
    try {
      return { state: (await git.isRepo(path)) ? "repo" : "not-a-repo" };
    } catch {
      // The folder may have gone since the first look, which would make git fail as well. Only
      // when it is still present is the failure put down to git.
      const { state } = await inspectFolder(path);
      return { state: state === "present" ? "not-installed" : "not-checked" };
    }
  }

  return { check };
}

async function inspectFolder(path: string): Promise<FolderReport> {
  try {
    // stat follows links, so a link to a folder counts as present.
    return { state: (await stat(path)).isDirectory() ? "present" : "not-a-folder" };
  } catch (cause) {
    return isNotThere(cause)
      ? { state: "missing" }
      : { state: "unknown", detail: messageOf(cause) };
  }
}

function reportOn(output: string, source: NodeSource): NodeReport {
  const version = parseNodeVersion(output);
  // For example, "v20.11.0" gives version 20.11.0, which does not meet a minimum of 22.0.0, but
  // text without a version gives no numbers to compare.
  if (!version) return { state: "unreadable-version", source };
  return {
    state: "found",
    version: versionText(version),
    source,
    meetsMinimum: meetsMinimum(version),
    minimum: MINIMUM_NODE_VERSION,
  };
}

async function detectDatabase(folder: string): Promise<DatabaseReport> {
  try {
    const files = await databaseFilesIn(folder);
    const setting = await databaseSettingIn(folder);
    // A setting goes before the files, which are still passed along for its summary. If reading
    // either one fails, the answer is "unknown", even when the other could be read.
    if (setting) return summariseConnectionString(setting.value, setting.source, files);
    return files.length > 0 ? { state: "file", files } : { state: "none" };
  } catch (cause) {
    return { state: "unknown", detail: messageOf(cause) };
  }
}

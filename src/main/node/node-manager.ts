/*
 * Finds out which Node.js there is to work with and, when asked, installs one in a folder named by
 * its version. A status looks at the kept copies, then at the owner's path, then at what the
 * project asks for. An install settles on a version, reuses a copy that runs, or fetches into
 * .partial and renames the result into place. The two share isInstalling, which turns calls away
 * during an install, and errors of the set-up become states that listeners hear as well.
 */
import { existsSync } from "node:fs";
import { join } from "node:path";
import type { NodeSetupState } from "../../../shared/contract/node-setup";
import { createListeners } from "../../../shared/listeners";
import { describeError } from "../describe-error";
import { removeOurs } from "../downloads/remove-ours";
import { hasErrorCode } from "../error-code";
import { renamePatiently } from "../fs/rename-patiently";
import { messageOf } from "../message-of";
import type { UserPath } from "../system/user-path";
import { fetchNode } from "./fetch-node";
import { createManagedCopies } from "./managed-copies";
import { nodeForProject, readNodeWish } from "./node-for-project";
import { artifactFor, platformTarget } from "./node-releases";
import { createNodeSite } from "./node-site";
import { resolveTargetVersion } from "./node-target";
import { ownersNode } from "./owners-node";
import { SetupStopped } from "./setup-stopped";

/** What a project may still find elsewhere than on the owner's path. */
const WITHOUT_NODE: NodeSetupState["state"][] = ["none", "theirs-too-old", "theirs-unreadable"];

/**
 * An error whose code is in none of these rows ends as "unknown", with its message as detail.
 */
const FAILURES = [
  { state: "disk-full", codes: ["ENOSPC", "EDQUOT"] },
  { state: "disk-not-writable", codes: ["EACCES", "EPERM", "EROFS"] },
  { state: "unsafe-archive", codes: ["unsafe-path"] },
  { state: "archive-unreadable", codes: ["not-a-tar", "unsupported-entry", "truncated"] },
] as const;

type Needs = {
  /** Holds a folder for each version that Korvel keeps. */
  managedRoot: string;
  /** What `unpackInThread` runs. */
  unpackProgram: string;
  userPath: UserPath;
  platform: string;
  arch: string;
  fetchImpl: typeof fetch;
  now?: () => number;
};

export type NodeManager = ReturnType<typeof createNodeManager>;

/** Korvel's own Node.js, for owners who have none or an old one. What they have stays as it is. */
export function createNodeManager(needs: Needs) {
  const { managedRoot, unpackProgram, userPath, platform, arch, fetchImpl, now = Date.now } = needs;
  const site = createNodeSite({ fetchImpl, now });
  const copies = createManagedCopies(managedRoot, platform);
  const progress = createListeners<[NodeSetupState]>();
  // Lies inside managedRoot so that the final rename normally stays on one file system.
  const partialDir = join(managedRoot, ".partial");
  let isInstalling = false;

  async function status(projectFolder: string | null): Promise<NodeSetupState> {
    if (isInstalling) return { state: "already-running" };
    const found = await look();
    // With v20.11.1 on the path and 97 in .nvmrc, an installed 97.1.0 turns theirs-too-old into
    // theirs-ready.
    if (projectFolder === null || !WITHOUT_NODE.includes(found.state)) return found;
    const installed = await nodeForProject(projectFolder, copies.activeBinDir());
    return installed ? { state: "theirs-ready", version: installed.version } : found;
  }

  async function look(): Promise<NodeSetupState> {
    const ours = await copies.findManaged();
    if (ours.state === "ours-ready") return ours;
    const theirs = await ownersNode(userPath);
    // A kept copy that fails matters only to an owner without any Node.js; otherwise the owner's
    // own state is told.
    if (theirs.state === "none" && ours.state === "ours-unreadable") return ours;
    // Only in these two states would a download help, so only then does it matter that the site
    // has none for this computer.
    const isWanted = theirs.state === "none" || theirs.state === "theirs-too-old";
    return isWanted && platformTarget(platform, arch) === null
      ? { state: "unsupported-platform", platform }
      : theirs;
  }

  async function install(projectFolder: string | null): Promise<NodeSetupState> {
    // No await lies between this check and setting the flag, so two calls cannot both get through.
    if (isInstalling) return { state: "already-running" };
    isInstalling = true;
    // Errors become states here, so the steps below also follow a set-up that failed.
    const outcome = await setUp(projectFolder).catch(outcomeOf);
    // Done while the flag is still set, or it could remove the .partial of the next install.
    await removeOurs(managedRoot, partialDir);
    // Whoever hears the outcome may ask for the status at once.
    isInstalling = false;
    progress.tell(outcome);
    return outcome;
  }

  async function setUp(projectFolder: string | null): Promise<NodeSetupState> {
    progress.tell({ state: "checking" });
    const version = await versionFor(projectFolder);
    const artifact = artifactFor(platform, arch, version);
    if (!artifact) return { state: "unsupported-platform", platform };

    const managedVersionDir = join(managedRoot, version);
    // A copy that cannot be run counts as absent and is fetched again.
    const found = existsSync(managedVersionDir)
      ? await copies.use(version).catch(() => null)
      : null;
    if (found?.state === "ours-ready") return found;

    // An interrupted install may have left something.
    await removeOurs(managedRoot, partialDir);
    const fetched = await fetchNode({
      site,
      artifact,
      platform,
      folder: partialDir,
      unpackProgram,
      tell: progress.tell,
    });
    // The old copy goes only once its replacement is complete, so a failed download leaves it
    // alone. It has to go first, because a folder cannot be renamed onto one that has contents.
    await removeOurs(managedRoot, managedVersionDir);
    await renamePatiently(fetched, managedVersionDir);
    // This also makes the new copy the active one. Wrapping the error keeps it away from FAILURES,
    // where an EACCES from starting the program would read as disk-not-writable.
    return copies.use(version).catch((cause) => {
      throw new SetupStopped({ state: "unknown", detail: messageOf(cause) }, cause);
    });
  }

  async function versionFor(projectFolder: string | null): Promise<string> {
    const wish = projectFolder === null ? {} : await readNodeWish(projectFolder);
    const request = resolveTargetVersion(wish);
    // An exact version needs no question to the site; a line such as 22 has to be resolved to one
    // of its releases.
    return request.kind === "exact"
      ? request.version
      : site.resolveLine(request.major, request.minor);
  }

  return {
    status,
    install,
    onProgress: progress.add,
    refresh: copies.findManaged,
    activeBinDir: copies.activeBinDir,
  };
}

function outcomeOf(error: unknown): NodeSetupState {
  // A SetupStopped without a cause is not logged; its outcome already says everything.
  const reason = error instanceof SetupStopped ? error.cause : error;
  if (reason) console.error("[korvel] could not set up Node.js:", describeError(reason));
  if (error instanceof SetupStopped) return error.outcome;
  const known = FAILURES.find(({ codes }) => hasErrorCode(error, codes));
  return known ? { state: known.state } : { state: "unknown", detail: messageOf(error) };
}

/*
 * Keeps one version of `cloudflared` in a folder of its own and tells whether it runs. `check`
 * judges by running the program, and `install` asks it both before fetching and after. In between,
 * `.partial` is filled, and only a complete folder whose download matched its digest is renamed to
 * the version's name. Errors in fetching or moving come back as a state with a text, not as a
 * rejection.
 */
import { join } from "node:path";
import { describeError } from "../describe-error";
import { removeOurs } from "../downloads/remove-ours";
import { renamePatiently } from "../fs/rename-patiently";
import { hintOf } from "../hint-error";
import { messageOf } from "../message-of";
import { probeProgram } from "../system/probe-program";
import type { CloudflaredArtifact } from "./cloudflared-artifact";
import { fetchCloudflared } from "./fetch-cloudflared";

const PROBE_TIMEOUT_MS = 10_000;

/**
 * `not-here` covers a program that is missing and one that cannot be run. `unknown` carries what
 * was printed instead of a version, or why an install failed.
 */
export type CloudflaredState =
  | { state: "ready"; programPath: string }
  | { state: "cannot-here" }
  | { state: "not-here" }
  | { state: "unknown"; detail: string };

type Needs = {
  /** Holds the version that Korvel keeps, in a folder named by it. */
  managedRoot: string;
  /** Null when there is none for this computer. */
  artifact: CloudflaredArtifact | null;
  /** What `unpackInThread` runs. */
  unpackProgram: string;
  fetchImpl: typeof fetch;
};

export type CloudflaredManager = ReturnType<typeof createCloudflaredManager>;

/** Korvel's own copy of the program that makes temporary links. One that the owner has stays unused. */
export function createCloudflaredManager({ managedRoot, artifact, ...needs }: Needs) {
  let isInstalling = false;

  async function check(): Promise<CloudflaredState> {
    if (!artifact) return { state: "cannot-here" };
    const programPath = join(managedRoot, artifact.version, artifact.programName);
    const plan = { file: programPath, args: ["--version"], timeout: PROBE_TIMEOUT_MS };
    // Any rejection counts as absence, so `install` replaces a broken program. Of a printed
    // `2026.9.0`, the pattern below finds `6.9.0`, which is enough.
    const printed = await probeProgram(plan, process.env).catch(() => null);
    if (printed === null) return { state: "not-here" };
    return /\d\.\d+\.\d/.test(printed)
      ? { state: "ready", programPath }
      : { state: "unknown", detail: printed.trim() };
  }

  async function install(): Promise<CloudflaredState> {
    // A second call must not clear `.partial` while the first is filling it. It gets the state of
    // the moment, without waiting for the install.
    if (isInstalling) return check();
    isInstalling = true;
    try {
      const found = await check();
      if (found.state === "ready" || !artifact) return found;
      return await setUp(artifact);
    } finally {
      isInstalling = false;
    }
  }

  async function setUp(artifact: CloudflaredArtifact): Promise<CloudflaredState> {
    if (artifact.sha256 === "") {
      console.error(`[korvel] ${artifact.fileName} has no digest to check it by: not fetched`);
      return { state: "cannot-here" };
    }

    const managedShareVersionDir = join(managedRoot, artifact.version);
    const partialDir = join(managedRoot, ".partial");
    // An interrupted install may have left something.
    await removeOurs(managedRoot, partialDir);
    try {
      const fetched = await fetchCloudflared({ artifact, folder: partialDir, ...needs });
      // The old folder goes only once the new one is complete, so a failed download leaves it
      // alone. It has to go before the rename, which fails onto a folder that holds files.
      await removeOurs(managedRoot, managedShareVersionDir);
      await renamePatiently(fetched, managedShareVersionDir);
    } catch (error) {
      console.error("[korvel] could not get cloudflared:", describeError(error));
      return { state: "unknown", detail: hintOf(error) ?? messageOf(error) };
    } finally {
      // Needed after success too: only `unpacked` has been moved out, and a packed download still
      // lies beside it.
      await removeOurs(managedRoot, partialDir);
    }
    return check();
  }

  return { check, install };
}

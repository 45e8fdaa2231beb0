/*
 * Runs the probe for Node.js on the owner's path and turns its answer into a setup state: ready,
 * too old or unreadable. A probe that throws gives none only when the failure is classified as
 * missing, and otherwise unknown with the message, so callers get a state instead of that error.
 */
import type { NodeSetupState } from "../../../shared/contract/node-setup";
import { messageOf } from "../message-of";
import { classifyProbeFailure } from "../system/probe-on-path";
import type { UserPath } from "../system/user-path";
import { probeNodeOnPath } from "./node-probes";
import { MINIMUM_NODE_VERSION, meetsMinimum, parseNodeVersion, versionText } from "./node-version";

/** The Node.js that the owner's own terminals start. */
export async function ownersNode(userPath: UserPath): Promise<NodeSetupState> {
  try {
    const found = parseNodeVersion(await probeNodeOnPath(userPath));
    if (!found) return { state: "theirs-unreadable" };
    const version = versionText(found);
    return meetsMinimum(found)
      ? { state: "theirs-ready", version }
      : { state: "theirs-too-old", version, minimum: MINIMUM_NODE_VERSION };
  } catch (cause) {
    // A path that could not be read may well hold one.
    return classifyProbeFailure(cause) === "missing"
      ? { state: "none" }
      : { state: "unknown", detail: messageOf(cause) };
  }
}

/*
 * Sorts the Node.js setup states into ready, under way and missing, for callers that need a yes or
 * no.
 */
import type { NodeSetupState } from "../../../../shared/contract/node-setup";

type State = NodeSetupState["state"];

const READY: State[] = ["theirs-ready", "ours-ready"];
const UNDER_WAY: State[] = ["checking", "downloading", "verifying", "unpacking"];
/**
 * Not the opposite of READY: "theirs-too-old" and the failure states, for example, are in neither
 * list, so hasNode and lacksNode can both be false.
 */
const MISSING: State[] = ["none", "ours-unreadable", "already-running", ...UNDER_WAY];

export function hasNode({ state }: NodeSetupState): boolean {
  return READY.includes(state);
}

export function isUnderWay({ state }: NodeSetupState): boolean {
  return UNDER_WAY.includes(state);
}

/** Whether nothing here could even install an app's packages. */
export function lacksNode({ state }: NodeSetupState): boolean {
  return MISSING.includes(state);
}

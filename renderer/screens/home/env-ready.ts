/*
 * Boils the facts about a computer and a project down to ready or not, with "unknown" for a fact
 * that could not be had and undefined for one still awaited.
 */
import type { EnvironmentReport } from "../../../shared/contract/environment";
import type { NodeSetupState } from "../../../shared/contract/node-setup";
import type { ProjectScriptsResult } from "../../../shared/contract/run";
import type { Known } from "../../known-fact";
import { hasNode } from "./computer/node-states";
import { areDependenciesMissing, type PythonFacts } from "./run-summary";

/** Whether this computer has what the project's app needs to run and to be kept. */
export function envReady(
  environment: Known<EnvironmentReport>,
  nodeSetup: Known<NodeSetupState>,
  scripts: Known<ProjectScriptsResult>,
  python: PythonFacts | null,
): Known<boolean> {
  // Null passes both checks below, so a Python app never waits for Node.js.
  const node = python ? null : nodeSetup;
  // Tested before undefined: one fact that cannot be had settles the answer, even while others are
  // outstanding.
  if (environment === "unknown" || node === "unknown" || scripts === "unknown") return "unknown";
  if (environment === undefined || node === undefined || scripts === undefined) return undefined;

  const { git } = environment;
  if (git.state === "unknown" || git.state === "not-checked") return "unknown";
  const isOnPath = environment.node.state === "found" && environment.node.meetsMinimum;
  // An old Node.js on the path is no obstacle when nodeSetup has one.
  const canRun = node ? isOnPath || hasNode(node) : python?.runtime === true;
  return canRun && git.state !== "not-installed" && !areDependenciesMissing(scripts);
}

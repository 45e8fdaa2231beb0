import { buildWithPort } from "../test/build-with-port";
import { assistantCommand } from "./assistant-command";
import { browserPane } from "./browser-pane";
import { nodeSetup } from "./node-setup";
import { patternCheck } from "./pattern-check";
import { start } from "./start";
import { terminalOutput } from "./terminal-output";
import { versions } from "./versions";

/** Each row stands against the bare tool, measured in the same run. */
export type Row = { name: string; ms: number; bareMs: number; goal: string };

export async function run(): Promise<void> {
  await buildWithPort();
  const ofTools = [start, assistantCommand, terminalOutput, browserPane, nodeSetup];
  for (const measure of [...ofTools, versions, patternCheck]) {
    for (const { name, ms, bareMs, goal } of await measure()) {
      const times = `${ms.toFixed(0)} ms, bare ${bareMs.toFixed(0)} ms`;
      console.log(`${name}: ${times}, ${(ms / bareMs).toFixed(2)} times (goal: ${goal})`);
    }
  }
}

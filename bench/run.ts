import { buildWithPort } from "../test/build-with-port";
import { assistantCommand } from "./assistant-command";
import { browserPane } from "./browser-pane";
import { copyToSend } from "./copy-to-send";
import { database } from "./database";
import { nobodyThere } from "./nobody-there";
import { nodeSetup } from "./node-setup";
import { notes } from "./notes";
import { patternCheck } from "./pattern-check";
import { scrolling } from "./scrolling";
import { start } from "./start";
import { team } from "./team";
import { terminalOutput } from "./terminal-output";
import { versionTree } from "./version-tree";
import { versions } from "./versions";
import { wideTable } from "./wide-table";

/** Times stand against the bare tool, measured in the same run. */
export type Row = { name: string; goal: string } & (
  | { ms: number; bareMs: number }
  | { megabytes: number }
  | { percent: number; wakeUps: number }
);

export async function run(): Promise<void> {
  await buildWithPort();
  const inWindow = [
    start,
    terminalOutput,
    browserPane,
    wideTable,
    scrolling,
    versionTree,
    notes,
    nobodyThere,
  ];
  const inCore = [assistantCommand, nodeSetup, versions, team, patternCheck, copyToSend, database];
  for (const measure of [...inWindow, ...inCore]) {
    const rows: Row[] = await measure();
    for (const row of rows) console.log(`${row.name}: ${amountOf(row)} (goal: ${row.goal})`);
  }
}

function amountOf(row: Row): string {
  if ("percent" in row) {
    return `${row.percent.toFixed(1)} % of a core, ${row.wakeUps.toFixed(0)} wake-ups a second`;
  }
  if ("megabytes" in row) return `${row.megabytes.toFixed(0)} MB`;
  const { ms, bareMs } = row;
  const times = `${ms.toFixed(0)} ms, bare ${bareMs.toFixed(0)} ms`;
  return `${times}, ${(ms / bareMs).toFixed(2)} times`;
}

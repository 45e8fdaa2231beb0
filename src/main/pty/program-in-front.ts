import { basename } from "node:path";
import { type AgentName, agentNameSchema } from "../../../shared/contract/terminals";
import { commandLinesOf, readRunningProcesses } from "./running-processes";
import { commandsInConsole } from "./windows-console";

/** An assistant may open one, and what is typed into them can run commands. */
const TEXT_VIEWERS = /^(?:less|more|most|man|n?vim?|view|nano|emacs)\b/;
/** The name of a script stands behind theirs. */
const RUNS_SCRIPTS = /^(?:node|bun|deno|python[\d.]*|\w*sh)$/;

/** Whose assistant runs in front of a terminal, and whether it reads the keys itself. */
export type InFront = { agent: AgentName | null; readsKeys: boolean };

export async function whatIsInFront(shellPid: number): Promise<InFront> {
  // There whatever was started in a terminal keeps the shell waiting.
  if (process.platform === "win32") return whatIsAmong(await commandsInConsole(shellPid));

  const processes = await readRunningProcesses();
  const shell = processes.find(({ pid }) => pid === shellPid);
  const inFront = processes.filter(({ group }) => group === shell?.frontGroup);
  return whatIsAmong(await commandLinesOf(inFront.map(({ pid }) => pid)));
}

/** Any program can print an assistant's name, so the commands have to tell. */
export function whatIsAmong(commands: string[][]): InFront {
  const agent = commands.map(assistantOf).find((found) => found !== null) ?? null;
  const isViewer = ([program = ""]: string[]) => TEXT_VIEWERS.test(basename(program));
  return { agent, readsKeys: agent !== null && !commands.some(isViewer) };
}

/** The assistant that a command line starts, by its own name or by that of its package. */
export function assistantOf([program = "", ...words]: string[]): AgentName | null {
  const isScript = RUNS_SCRIPTS.test(basename(program));
  const path = isScript ? words.find((word) => !word.startsWith("-")) : program;
  const isIn = (agent: AgentName) =>
    new RegExp(`(?:^|/)(?:node_modules/(?:@[^/]+/)?${agent}\\b.*|${agent}\\b[^/]*)$`).test(
      path ?? "",
    );
  return agentNameSchema.options.find(isIn) ?? null;
}

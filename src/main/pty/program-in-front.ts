import { basename } from "node:path";
import type { AgentName } from "../../../shared/contract/terminals";
import { commandLinesOf, readRunningProcesses } from "./running-processes";
import { commandsInConsole } from "./windows-console";

/** An assistant may open one, and what is typed into them can run commands. */
const TEXT_VIEWERS = /^(?:less|more|most|man|n?vim?|view|nano|emacs)\b/;
/** The name of a script stands behind theirs. */
const RUNS_SCRIPTS = /^(?:node|bun|deno|python[\d.]*|\w*sh)$/;

/** Who reads the keys of a terminal. */
export type InFront = "assistant" | "text-viewer" | "other";

export async function whatIsInFront(shellPid: number, agent: AgentName): Promise<InFront> {
  if (process.platform === "win32") return whatIsAmong(await commandsInConsole(shellPid), agent);

  const processes = await readRunningProcesses();
  const shell = processes.find(({ pid }) => pid === shellPid);
  const inFront = processes.filter(({ group }) => group === shell?.frontGroup);
  const commands = await commandLinesOf(inFront.map(({ pid }) => pid));
  // Any program can print an assistant's name.
  if (!commands.some((command) => isAssistant(agent, command))) return "other";
  return inFront.some(({ name }) => TEXT_VIEWERS.test(name)) ? "text-viewer" : "assistant";
}

/** Windows has no program in front. Whatever was started in a terminal keeps the shell waiting. */
export function whatIsAmong(commands: string[][], agent: AgentName): InFront {
  if (!commands.some((command) => isAssistant(agent, command))) return "other";
  const isViewer = ([program = ""]: string[]) => TEXT_VIEWERS.test(basename(program));
  return commands.some(isViewer) ? "text-viewer" : "assistant";
}

/** Whether a command line starts this assistant, by its own name or by that of its package. */
export function isAssistant(agent: AgentName, [program = "", ...words]: string[]): boolean {
  const isScript = RUNS_SCRIPTS.test(basename(program));
  const path = isScript ? words.find((word) => !word.startsWith("-")) : program;
  return new RegExp(`(?:^|/)(?:node_modules/(?:@[^/]+/)?${agent}\\b.*|${agent}\\b[^/]*)$`).test(
    path ?? "",
  );
}

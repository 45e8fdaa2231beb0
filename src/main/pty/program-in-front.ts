import { readRunningProcesses } from "./running-processes";
import { stripAnsi } from "./strip-ansi";

/** What they show may name an assistant, and what is typed into them can run commands. */
const TEXT_VIEWERS = /^(?:less|more|most|man|n?vim?|view|nano|emacs)\b/;

/** Who reads the keys of a terminal. */
export type InFront = "shell" | "text-viewer" | "program";

/** Asks the system; Windows knows nothing of the kind, so there the shell's prompt has to tell. */
export async function whatIsInFront(shellPid: number, output: string): Promise<InFront> {
  if (process.platform === "win32") return endsInPowerShellPrompt(output) ? "shell" : "program";

  const processes = await readRunningProcesses();
  const shell = processes.find(({ pid }) => pid === shellPid);
  const inFront = processes.filter(({ group }) => group === shell?.frontGroup);
  if (inFront.length === 0 || shell?.frontGroup === shell?.group) return "shell";
  return inFront.some(({ name }) => TEXT_VIEWERS.test(name)) ? "text-viewer" : "program";
}

export function endsInPowerShellPrompt(output: string): boolean {
  return /PS [^\r\n>]+> ?$/.test(stripAnsi(output.slice(-2000)));
}

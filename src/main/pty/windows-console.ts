import { execFile, fork } from "node:child_process";
import { once } from "node:events";
import { createRequire } from "node:module";
import { dirname, join } from "node:path";
import { promisify } from "node:util";
import { z } from "zod";
import { systemPowerShell } from "../system/windows-folders";

const TIMEOUT_MS = 10_000;

const answerSchema = z.object({ consoleProcessList: z.int().positive().array() });

/** With which words each program in a terminal of Windows was started, but for its shell. */
export async function commandsInConsole(shellPid: number): Promise<string[][]> {
  const others = (await processesInConsole(shellPid)).filter((pid) => pid !== shellPid);
  if (others.length === 0) return [];

  const { stdout } = await promisify(execFile)(
    systemPowerShell(process.env),
    ["-NoProfile", "-NonInteractive", "-Command", commandLinesScript(others)],
    { timeout: TIMEOUT_MS, windowsHide: true },
  );
  return stdout.split(/\r?\n/).flatMap(parseWindowsCommand);
}

/**
 * Windows tells it only to a process in the same console, and each can be in one at a time. So the
 * terminal library has a program for it, which joins the console and is on the list itself.
 */
async function processesInConsole(shellPid: number): Promise<number[]> {
  const library = createRequire(createRequire(import.meta.url).resolve("@lydell/node-pty"));
  const code = dirname(library.resolve(`@lydell/node-pty-win32-${process.arch}`));
  const program = join(code, "conpty_console_list_agent.js");
  const agent = fork(program, [String(shellPid)], { silent: true, timeout: TIMEOUT_MS });
  const endedEarly = once(agent, "exit").then(() => {
    throw new Error("The console did not tell which programs it has.");
  });
  const [answer] = await Promise.race([once(agent, "message"), endedEarly]);
  return answerSchema.parse(answer).consoleProcessList.filter((pid) => pid !== agent.pid);
}

function commandLinesScript(pids: number[]): string {
  const filter = pids.map((pid) => `ProcessId=${pid}`).join(" or ");
  return [
    "[Console]::OutputEncoding = New-Object Text.UTF8Encoding $false",
    `Get-CimInstance Win32_Process -Filter '${filter}' | ForEach-Object { $_.CommandLine }`,
  ].join("; ");
}

/** The words of a command line as they would be on other systems, or nothing for an empty line. */
export function parseWindowsCommand(line: string): string[][] {
  const words = line.toLowerCase().match(/"[^"]*"|[^\s"]+/g) ?? [];
  const [program, ...rest] = words.map((word) => word.replaceAll('"', "").replaceAll("\\", "/"));
  return program ? [[program.replace(/\.exe$/, ""), ...rest]] : [];
}

import { type IPty, spawn } from "@lydell/node-pty";
import { TERMINAL_TYPE, type Terminal, type TerminalOptions } from "./terminal";

export function spawnWindowsTerminal(
  file: string,
  args: string[],
  { cwd, env, cols, rows }: TerminalOptions,
): Terminal {
  const terminal = spawn(file, args, { name: TERMINAL_TYPE, cwd, env, cols, rows });
  endNothingByNumber(terminal);
  return {
    pid: terminal.pid,
    write: (data) => terminal.write(data),
    resize: (columns, lines) => terminal.resize(columns, lines),
    pause: () => terminal.pause(),
    resume: () => terminal.resume(),
    close: () => terminal.kill(),
    onData: (hear) => disposer(terminal.onData(hear)),
    onExit: (hear) => disposer(terminal.onExit(({ exitCode }) => hear(exitCode))),
  };
}

/**
 * When a terminal is closed, Korvel has ended its programs already. The library would look for them
 * once more, and after five seconds end whatever has the shell's number by then.
 */
function endNothingByNumber(terminal: IPty): void {
  Object.assign(Reflect.get(terminal, "_agent"), { _getConsoleProcessList: async () => [] });
}

function disposer({ dispose }: { dispose: () => void }): () => void {
  return () => dispose();
}

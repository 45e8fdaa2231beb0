/*
 * Fits the library's terminal to the shared `Terminal` type, passing calls on and turning its
 * event subscriptions into plain functions that end them.
 */
import { spawn } from "@lydell/node-pty";
import { TERMINAL_TYPE, type Terminal, type TerminalOptions } from "./terminal";

export function spawnWindowsTerminal(
  file: string,
  args: string[],
  { cwd, env, cols, rows }: TerminalOptions,
): Terminal {
  const terminal = spawn(file, args, { name: TERMINAL_TYPE, cwd, env, cols, rows });
  return {
    // A getter, because the number is 0 at first and a copy taken here would stay so.
    get pid() {
      return terminal.pid;
    },
    write: (data) => terminal.write(data),
    resize: (columns, lines) => terminal.resize(columns, lines),
    pause: () => terminal.pause(),
    resume: () => terminal.resume(),
    close: () => terminal.kill(),
    onData: (hear) => disposer(terminal.onData(hear)),
    onExit: (hear) => disposer(terminal.onExit(({ exitCode }) => hear(exitCode))),
  };
}

function disposer({ dispose }: { dispose: () => void }): () => void {
  return () => dispose();
}

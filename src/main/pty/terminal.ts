import type { TerminalSize } from "../../../shared/contract/terminals";
import type { Environment } from "../system/program-path";

export type TerminalOptions = TerminalSize & { cwd: string; env: Environment };

/** A pseudo-terminal with a program in it. */
export type Terminal = {
  /** Windows starts the program a moment later, and gives 0 until then. */
  readonly pid: number;
  /** Never waits: what the program does not read yet is kept for it. */
  write(data: string): void;
  resize(cols: number, rows: number): void;
  /** Until `resume` nothing is read, so that a program that goes on printing has to wait. */
  pause(): void;
  resume(): void;
  /** Lets go of the terminal, which ends no program. */
  close(): void;
  onData(hear: (chunk: string) => void): () => void;
  /** After the last output. A program ended by a signal reports 128 plus the signal's number. */
  onExit(hear: (exitCode: number) => void): () => void;
};

export type SpawnTerminal = (file: string, args: string[], options: TerminalOptions) => Terminal;

export const TERMINAL_TYPE = "xterm-256color";

import { readSync } from "node:fs";
import { createRequire } from "node:module";
import { dirname, join } from "node:path";
import { StringDecoder } from "node:string_decoder";
import { ReadStream } from "node:tty";
import { native } from "@lydell/node-pty";
import { createListeners } from "../../../shared/listeners";
import { TERMINAL_TYPE, type Terminal, type TerminalOptions } from "./terminal";
import { createTerminalInput } from "./terminal-input";

/** What a busy program prints within this time is passed on as one, up to this many bytes. */
const GATHER_MS = 5;
const GATHER_BYTES = 48_000;
/** How long output may still come after the program's end, from others that hold its terminal. */
const LAST_OUTPUT_MS = 200;
/** Far more than the system keeps of a terminal's output. */
const MOST_LAST_READS = 256;
const ANY_USER = -1;

/**
 * Uses the library's fork alone. Its own terminal loses the last lines of a program that ends soon
 * after printing them, and it stops the whole core while a program does not read what is typed.
 */
export function spawnUnixTerminal(
  file: string,
  args: string[],
  { cwd, env, cols, rows }: TerminalOptions,
): Terminal {
  if (!native) throw new Error("There is no such terminal on Windows.");
  const { fork, resize } = native;
  const data = createListeners<[string]>();
  const exit = createListeners<[number]>();
  const decoder = new StringDecoder("utf8");
  let unread: Buffer[] = [];
  let unreadBytes = 0;
  let toldAt = 0;
  let exitCode: number | undefined;
  let lastOutputTimer: NodeJS.Timeout | undefined;

  const variables = Object.entries({ ...env, TERM: TERMINAL_TYPE, PWD: cwd })
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => `${name}=${value}`);
  const { fd, pid } = fork(
    file,
    args,
    variables,
    cwd,
    cols,
    rows,
    ANY_USER,
    ANY_USER,
    true,
    helperPath(),
    programEnded,
  );
  const stream = new ReadStream(fd);
  const input = createTerminalInput({ fd, isOpen: () => !stream.destroyed });

  stream.on("data", (bytes: Buffer) => {
    unreadBytes += bytes.length;
    if (unread.push(bytes) > 1) {
      if (unreadBytes >= GATHER_BYTES) tellData();
      // A key's echo does not wait.
    } else if (performance.now() - toldAt > GATHER_MS) setImmediate(tellData);
    else setTimeout(tellData, GATHER_MS);
  });
  stream.on("end", readRest);
  // The usual end of a terminal: its last program has closed it.
  stream.on("error", () => {});
  stream.on("close", tellExit);

  function tellData(): void {
    toldAt = performance.now();
    const text = decoder.write(Buffer.concat(unread));
    unread = [];
    unreadBytes = 0;
    if (text) data.tell(text);
  }

  function programEnded(code: number, signal: number): void {
    exitCode = signal ? 128 + signal : code;
    stream.resume();
    lastOutputTimer = setTimeout(close, LAST_OUTPUT_MS);
    if (stream.closed) tellExit();
  }

  /** A stream takes a closed terminal for an empty one, and leaves what the system still keeps. */
  function readRest(): void {
    try {
      for (let reads = 0; reads < MOST_LAST_READS; reads++) {
        const bytes = Buffer.alloc(4096);
        unread.push(bytes.subarray(0, readSync(fd, bytes)));
      }
    } catch {
      // Nothing is left.
    }
  }

  function close(): void {
    if (stream.destroyed) return;
    readRest();
    stream.destroy();
  }

  function tellExit(): void {
    if (exitCode === undefined) return;
    clearTimeout(lastOutputTimer);
    tellData();
    exit.tell(exitCode);
  }

  return {
    pid,
    write: input.write,
    resize(columns, lines) {
      if (!stream.destroyed) resize(fd, columns, lines, 0, 0);
    },
    pause() {
      if (exitCode === undefined) stream.pause();
    },
    resume: () => void stream.resume(),
    close,
    onData: data.add,
    onExit: exit.add,
  };
}

/** Only macOS starts programs through a helper, which stands beside the library's binary. */
function helperPath(): string {
  if (process.platform !== "darwin") return "";
  const platform = `darwin-${process.arch}`;
  const library = createRequire(createRequire(import.meta.url).resolve("@lydell/node-pty"));
  const code = dirname(library.resolve(`@lydell/node-pty-${platform}`));
  return join(code, "..", "prebuilds", platform, "spawn-helper");
}

/** Shells say so when they begin to read keys themselves, which also means that they take pastes. */
const READS_KEYS = "\x1b[?2004h";
const PASTE = { start: "\x1b[200~", end: "\x1b[201~" };
const LONGEST_WAIT_MS = 3000;
const INTERRUPT = "\x03";
const END_OF_PIECE = "\x04";

type Needs = { shell: string; write: (data: string) => void };

/**
 * Types into a new shell. A line that comes as one piece, such as an assistant's start line, waits
 * until the shell reads keys: before that the system drops all of a line but its beginning.
 */
export function createShellInput({ shell, write }: Needs) {
  const hasLineEditor = !/(^|\/)(da|a)?sh$/.test(shell);
  const waiting: string[] = [];
  let readsKeys = false;
  let hasGotLine = false;
  let timer: NodeJS.Timeout | undefined;

  function type(data: string): void {
    const isLine = /^[\P{Cc}\n]+\r$/u.test(data);
    if (hasGotLine || data === INTERRUPT || (waiting.length === 0 && !isLine)) {
      hasGotLine ||= data.includes("\r");
      write(data);
      return;
    }
    waiting.push(data);
    if (readsKeys || !hasLineEditor) sendWaiting();
    else timer ??= setTimeout(sendWaiting, LONGEST_WAIT_MS);
  }

  function hear(chunk: string): void {
    if (readsKeys || !chunk.includes(READS_KEYS)) return;
    readsKeys = true;
    if (waiting.length > 0) sendWaiting();
  }

  function sendWaiting(): void {
    stop();
    hasGotLine = true;
    const [line = "", ...keys] = waiting.splice(0);
    write(readsKeys ? asPaste(line) : inPieces(line));
    for (const data of keys) write(data);
  }

  function stop(): void {
    clearTimeout(timer);
  }

  return { type, hear, stop };
}

/** Key by key, a long line takes some shells seconds. */
function asPaste(line: string): string {
  return `${PASTE.start}${line.slice(0, -1)}${PASTE.end}\r`;
}

/** At most 1,000 bytes each: macOS keeps 1,023 for a program that reads whole lines. */
function inPieces(line: string): string {
  return line.replace(/.{250}/gu, `$&${END_OF_PIECE}`);
}

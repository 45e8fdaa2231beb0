import type { Terminal } from "@xterm/xterm";

/** How many characters a program may be ahead of the widget before it has to wait. */
const MAX_AHEAD = 2_000_000;
/** The window stays quick between two pieces of this size. */
const PIECE = 65_536;
/** A flood is drawn with pauses: most of what comes meanwhile is left out before it costs anything. */
const PAUSE_MS = 40;
/** Everything but line ends and tabs may change more than the line that it stands in. */
// biome-ignore lint/suspicious/noControlCharactersInRegex: these are the ones to look for.
const CONTROL = /[\0-\x08\x0b\x0c\x0e-\x1f\x7f-\x9f]/;

/**
 * Hands text to the widget as fast as it can draw. A flood costs no more than what the terminal can
 * remember of it, and does not take the text away from a reader who has scrolled up.
 */
export function createFeed(terminal: Terminal) {
  let waiting = "";
  let isWriting = false;
  const mayGoOn: (() => void)[] = [];

  terminal.onScroll(write);

  /** The promise resolves once the program may print more. */
  function add(text: string): Promise<void> | undefined {
    waiting += text;
    if (waiting.length > MAX_AHEAD) forget();
    write();
    if (waiting.length > MAX_AHEAD) return new Promise((resolve) => mayGoOn.push(resolve));
  }

  function write(): void {
    if (isWriting || waiting === "") return;
    forget();
    if (waiting.length <= MAX_AHEAD && pushesReaderOut(terminal, waiting)) return;

    isWriting = true;
    const text = waiting;
    waiting = "";
    for (let at = 0; at < text.length; at += PIECE) terminal.write(text.slice(at, at + PIECE));
    terminal.write("", () => {
      const isFlood = text.length > PIECE && mayGoOn.length === 0;
      if (isFlood) setTimeout(goOn, PAUSE_MS);
      else goOn();
    });
  }

  function goOn(): void {
    isWriting = false;
    release();
    write();
  }

  function forget(): void {
    const { scrollback = 0 } = terminal.options;
    waiting = withoutForgotten(waiting, scrollback + terminal.rows);
  }

  function release(): void {
    for (const tell of mayGoOn.splice(0)) tell();
  }

  return { add, close: release };
}

/** Leaves out plain lines that so many others follow that the terminal would forget them at once. */
export function withoutForgotten(text: string, memory: number): string {
  // The first line may go on from what is written already.
  const start = text.indexOf("\n") + 1;
  let end = text.length;
  for (let line = 0; line <= memory; line++) {
    end = text.lastIndexOf("\n", end - 1);
    if (end < start) return text;
  }
  if (CONTROL.test(text)) return text;
  return text.slice(0, start) + text.slice(end + 1);
}

/** Whether the terminal would have to forget the lines that the owner reads, to remember these. */
function pushesReaderOut({ buffer, options, rows, cols }: Terminal, text: string): boolean {
  const { type, viewportY, baseY, length } = buffer.active;
  if (type !== "normal" || viewportY === baseY) return false;
  let room = (options.scrollback ?? 0) + rows - length + viewportY;
  for (let start = 0; room >= 0; ) {
    const end = text.indexOf("\n", start);
    if (end === -1) return false;
    // A long line goes on in the next rows.
    room -= 1 + Math.floor((end - start) / cols);
    start = end + 1;
  }
  return true;
}

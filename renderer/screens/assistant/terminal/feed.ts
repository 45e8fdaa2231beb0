import type { Terminal } from "@xterm/xterm";
import { withoutForgotten } from "../../../../shared/terminal-memory";

/** With more than this the text no longer waits for a reader who has scrolled up. */
const MOST_KEPT = 2_000_000;
/** The window stays quick between two pieces of this size. */
const PIECE = 65_536;
/** What a reader keeps out is taken this slowly, so that most of a flood never comes here. */
const READER_PAUSE_MS = 40;

/**
 * Hands text to the widget as fast as it can draw, and does not take it away from a reader who has
 * scrolled up.
 */
export function createFeed(terminal: Terminal) {
  let waiting = "";
  let isWriting = false;
  const mayGoOn: (() => void)[] = [];

  terminal.onScroll(write);

  /** The promise resolves once more may come. */
  function add(text: string): Promise<void> {
    waiting += text;
    const taken = new Promise<void>((resolve) => mayGoOn.push(resolve));
    write();
    return taken;
  }

  function write(): void {
    if (isWriting || waiting === "") return;
    const { scrollback = 0 } = terminal.options;
    waiting = withoutForgotten(waiting, scrollback + terminal.rows);
    if (waiting.length <= MOST_KEPT && pushesReaderOut(terminal, waiting)) {
      setTimeout(release, READER_PAUSE_MS, mayGoOn.length);
      return;
    }

    isWriting = true;
    const text = waiting;
    waiting = "";
    const taken = mayGoOn.length;
    for (let at = 0; at < text.length; at += PIECE) terminal.write(text.slice(at, at + PIECE));
    terminal.write("", () => {
      isWriting = false;
      release(taken);
      write();
    });
  }

  function release(adds: number): void {
    for (const tell of mayGoOn.splice(0, adds)) tell();
  }

  return { add, close: () => release(mayGoOn.length) };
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

import { REMEMBERED_LINES, withoutForgotten } from "../../../shared/terminal-memory";

/** Longer texts cost the window several times as much for each character. */
const PIECE = 48_000;
/** While the window is busy with this many characters, what comes next waits here. */
const MOST_UNHEARD = 400_000;
/** While this many wait, the program waits too. */
const MOST_WAITING = 4_000_000;
/** More than any window shows. */
const MOST_ROWS = 1000;

export type PacedOutput = ReturnType<typeof createPacedOutput>;

type Send = (chunk: string, seq: number) => Promise<unknown>;

/**
 * Hands what a session prints to the window, each chunk at once while the window keeps up. What comes
 * faster is joined, and of a flood only those lines are sent that a terminal remembers.
 */
export function createPacedOutput(send: Send) {
  let waiting = "";
  let lastSeq = 0;
  let unheard = 0;
  const mayGoOn: (() => void)[] = [];

  /** The promise resolves once the program may print more. */
  function add(chunk: string, seq: number): Promise<void> | undefined {
    waiting += chunk;
    lastSeq = seq;
    goOn();
    if (waiting.length > MOST_WAITING) forget();
    if (waiting.length > MOST_WAITING) return new Promise((resolve) => mayGoOn.push(resolve));
  }

  function goOn(): void {
    if (waiting === "" || (unheard > 0 && unheard + waiting.length > MOST_UNHEARD)) return;
    if (waiting.length > MOST_UNHEARD) forget();
    sendWaiting(MOST_UNHEARD);
    for (const tell of mayGoOn.splice(0)) tell();
  }

  function forget(): void {
    waiting = withoutForgotten(waiting, REMEMBERED_LINES + MOST_ROWS);
  }

  function sendWaiting(most = waiting.length): void {
    const now = waiting.slice(0, most);
    waiting = waiting.slice(most);
    for (let at = 0; at < now.length; at += PIECE) sendPiece(now.slice(at, at + PIECE));
  }

  async function sendPiece(piece: string): Promise<void> {
    unheard += piece.length;
    await send(piece, lastSeq);
    unheard -= piece.length;
    goOn();
  }

  return { add, sendAll: () => sendWaiting() };
}

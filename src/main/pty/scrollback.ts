import type { Scrollback } from "../../../shared/contract/terminals";

/** Counted in UTF-16 code units, as the length of a text is. */
const SCROLLBACK_LIMIT = 256_000;

export type KeptOutput = ReturnType<typeof createScrollback>;

/**
 * What a session has printed last. It is put together only for a reader, because long texts are dear
 * to copy: until then there are two parts, of which the older one goes whole.
 */
export function createScrollback(limit = SCROLLBACK_LIMIT) {
  let older = "";
  let newer = "";
  let wasReleased = false;
  let seq = 0;

  /** Gives the number of the chunk. */
  function add(chunk: string): number {
    if (newer.length > limit) {
      older = newer;
      newer = "";
    }
    newer += chunk;
    return ++seq;
  }

  /** What is cut off ends with a whole line, unless there is no line end to cut at. */
  function read(): Scrollback {
    const text = older + newer;
    if (text.length <= limit) return { text, truncated: wasReleased, seq };
    const start = text.length - limit;
    const nextLine = text.indexOf("\n", start - 1) + 1;
    return { text: text.slice(Math.max(start, nextLine)), truncated: true, seq };
  }

  /** For a session that was ended on purpose. */
  function release(): void {
    wasReleased ||= newer !== "";
    older = "";
    newer = "";
  }

  return { add, read, release };
}

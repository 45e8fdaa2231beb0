import type { Scrollback } from "../../../shared/contract/terminals";

/** Counted in UTF-16 code units, as the length of a text is. */
export const SCROLLBACK_LIMIT = 256_000;

export const EMPTY_SCROLLBACK: Scrollback = Object.freeze({ text: "", truncated: false, seq: 0 });

/** What is cut off ends with a whole line, unless there is no line end to cut at. */
export function appendScrollback(
  previous: Scrollback,
  chunk: string,
  limit = SCROLLBACK_LIMIT,
): Scrollback {
  const seq = previous.seq + 1;
  const text = previous.text + chunk;
  if (text.length <= limit) return { text, truncated: previous.truncated, seq };

  const kept = text.slice(-limit);
  return { text: kept.slice(kept.indexOf("\n") + 1), truncated: true, seq };
}

/** The scrollback of a session that was ended on purpose. */
export function releaseScrollback({ text, truncated, seq }: Scrollback): Scrollback {
  return { text: "", truncated: truncated || text !== "", seq };
}

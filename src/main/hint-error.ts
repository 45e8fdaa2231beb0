/** A failure that the owner reads as one finished sentence; the cause goes to the log. */
export function hintError(sentence: string, cause?: unknown): Error & { hint: string } {
  return Object.assign(new Error(sentence, { cause }), { hint: sentence });
}

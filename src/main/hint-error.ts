/** A failure that the owner reads as one finished sentence; the cause goes to the log. */
export function hintError(sentence: string, cause?: unknown): Error & { hint: string } {
  return Object.assign(new Error(sentence, { cause }), { hint: sentence });
}

/** The owner's sentence that a failure carries, if any. */
export function hintOf(error: unknown): string | null {
  const hint = error instanceof Error && "hint" in error ? error.hint : null;
  return typeof hint === "string" && hint !== "" ? hint : null;
}

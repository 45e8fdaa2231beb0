import { messageOf } from "./message-of";

/** A failure that the owner reads as one finished sentence; the cause goes to the log. */
export function hintError(sentence: string, cause?: unknown): Error & { hint: string } {
  return Object.assign(new Error(sentence, { cause }), { hint: sentence });
}

/** The owner's sentence that a failure carries, if any. */
export function hintOf(error: unknown): string | null {
  const hint = error instanceof Error && "hint" in error ? error.hint : null;
  return typeof hint === "string" && hint !== "" ? hint : null;
}

/** For who offers the way out already, and tells besides what exactly is wrong. */
export function inItsOwnWords(cause: unknown): never {
  throw new Error(messageOf(cause), { cause });
}

/** Whether the owner's sentence tells all there is. Anything else is worth a line in the log. */
export function isRefusal(error: unknown): boolean {
  if (!(error instanceof Error) || error.message !== hintOf(error)) return false;
  return error.cause === undefined || isRefusal(error.cause);
}

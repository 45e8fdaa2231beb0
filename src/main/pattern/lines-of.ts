/**
 * Splits at LF or CRLF; null gives one empty line, not none.
 */
export function linesOf(text: string | null): string[] {
  return (text ?? "").split(/\r?\n/);
}

/**
 * Expects `most` to be at least 1; the ellipsis counts towards it, so "abcdef" at 4 gives "abc…".
 */
export function shorten(text: string, most: number): string {
  return text.length > most ? `${text.slice(0, most - 1)}…` : text;
}

/** How many lines a terminal in the window remembers above those on screen. */
export const REMEMBERED_LINES = 5000;

// biome-ignore lint/suspicious/noControlCharactersInRegex: each begins with an escape.
const COLOUR = /\x1b\[[\d;:]*m/g;
/** Everything but colours, line ends and tabs may change more than the line that it stands in. */
// biome-ignore lint/suspicious/noControlCharactersInRegex: these are the ones to look for.
const CONTROL = /[\0-\x08\x0b\x0c\x0e-\x1a\x1c-\x1f\x7f-\x9f]|\x1b(?!\[[\d;:]*m)/;

/** Leaves out lines that so many others follow that a terminal would forget them at once. */
export function withoutForgotten(text: string, memory: number): string {
  // The first line may go on from what is written already.
  const start = text.indexOf("\n") + 1;
  let end = text.length;
  for (let line = 0; line <= memory; line++) {
    end = text.lastIndexOf("\n", end - 1);
    if (end < start) return text;
  }
  if (CONTROL.test(text)) return text;
  return text.slice(0, start) + coloursAfter(text.slice(start, end)) + text.slice(end + 1);
}

/** The colours in which the next text is printed: of each choice only the last one counts. */
function coloursAfter(text: string): string {
  const latestFirst = new Set(text.match(COLOUR)?.reverse());
  return [...latestFirst].reverse().join("");
}

const MOST = 40;
/** Colours and window titles that a program prints between its words. */
// biome-ignore lint/suspicious/noControlCharactersInRegex: these begin and end with one.
const COLOURS = /\x1b\[[\d;?]*[a-z]|\x1b\][^\x07]*\x07/gi;

/** The last lines of a terminal's output that say something. */
export function lastLines(text: string): string[] {
  return text
    .replace(COLOURS, "")
    .split(/\r\n|\n|\r/)
    .map((line) => line.trimEnd())
    .filter((line) => line !== "")
    .slice(-MOST);
}

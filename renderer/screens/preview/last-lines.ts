const MAX_LINES = 40;
/** What a program wipes a line with, to write another one in its place. */
// biome-ignore lint/suspicious/noControlCharactersInRegex: terminals are told by these.
const WIPES = /\x1b\[2K|(?:\r|\x1b\[1?G)\x1b\[0?K/g;
/** Colours and window titles that a program prints between its words. */
// biome-ignore lint/suspicious/noControlCharactersInRegex: these begin and end with one.
const COLOURS = /\x1b\[[\d;?]*[a-z]|\x1b\][^\x07]*\x07/gi;

/** What Node.js and the package managers say after the program's own words. */
const AFTERWORD =
  /^(?:npm (?:notice|warn|error|ERR!)|error: script |error Command failed|info Visit |.ELIFECYCLE|Node\.js v\d)/;
const ERROR = /\berror(?: \[\w+\])?: \S|\w+Error: \S|\bnot found\b/i;
const STACK = /^\s+at |^[\s\]}]*$/;

/** The one that says most of why a program failed: its error, or else the last thing it printed. */
export function tellingLine(lines: string[]): string | undefined {
  const own = lines.filter((line) => !AFTERWORD.test(line) && !STACK.test(line));
  return own.findLast((line) => ERROR.test(line)) ?? own.at(-1) ?? lines.at(-1);
}

/** The last lines of a terminal's output that say something. */
export function lastLines(text: string): string[] {
  return text
    .replace(WIPES, "\0")
    .replace(COLOURS, "")
    .split(/\r\n|\n|\r/)
    .map((line) => line.slice(line.lastIndexOf("\0") + 1).trimEnd())
    .filter((line) => line !== "")
    .slice(-MAX_LINES);
}

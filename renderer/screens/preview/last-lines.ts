const MAX_LINES = 40;
/** What a program wipes the whole screen with, as watchers do before they start the app again. */
// biome-ignore lint/suspicious/noControlCharactersInRegex: terminals are told by these.
const CLEARS = /\x1bc|\x1b\[[23]J/;
/** What a program wipes a line with, to write another one in its place. */
// biome-ignore lint/suspicious/noControlCharactersInRegex: terminals are told by these.
const WIPES = /\x1b\[2K|(?:\r|\x1b\[1?G)\x1b\[0?K/g;
/** Colours and window titles that a program prints between its words. */
// biome-ignore lint/suspicious/noControlCharactersInRegex: these begin and end with one.
const COLOURS = /\x1b\[[\d;?]*[a-z]|\x1b\][^\x07\x1b]*(?:\x07|\x1b\\)/gi;
/** What leads back to write over what stands there. */
// biome-ignore lint/suspicious/noControlCharactersInRegex: terminals are told by these.
const GOES_BACK = /\x1b\[1?G|\x1b\[\d*[AF]/g;
const WORDS = /[\p{L}\p{N}]/u;
/** The way to an error through the code, which would push the error itself out of sight. */
const STACK = /^\s+at /;

const ERROR = /\berror(?: \[\w+\])?: \S|\wError: \S|\bnot found\b/i;
/** What Node.js and the package managers add when a program has ended. */
const AFTERWORD =
  /^(?:Node\.js v\d|npm (?:notice|warn|error|ERR!)|.ELIFECYCLE|error Command failed|info Visit |error: script )/;

/** The last lines of a terminal's output that say something. */
export function lastLines(text: string): string[] {
  const screens = text.split(CLEARS).map(linesOf);
  return screens.findLast((lines) => lines.length > 0)?.slice(-MAX_LINES) ?? [];
}

function linesOf(screen: string): string[] {
  return screen
    .replace(WIPES, "\0")
    .replace(GOES_BACK, "\r")
    .replace(COLOURS, "")
    .split(/\r\n|\n|\r/)
    .map((line) => line.slice(line.lastIndexOf("\0") + 1).trimEnd())
    .filter((line) => WORDS.test(line) && !STACK.test(line))
    .filter((line, index, lines) => wordsOf(line) !== wordsOf(lines[index + 1] ?? ""));
}

/** A line that is drawn again and again differs only in the little wheel that turns before it. */
function wordsOf(line: string): string {
  return line.replace(/[^\p{L}\p{N}]+/gu, " ").trim();
}

/** From the line that says most of why a program failed, its error, up to the last one. */
export function lastThing(lines: string[]): string {
  const isOwn = (line: string) => !AFTERWORD.test(line);
  const error = lines.findLastIndex((line) => isOwn(line) && ERROR.test(line));
  const from = error === -1 ? lines.findLastIndex(isOwn) : error;
  return lines.slice(from).join("\n");
}

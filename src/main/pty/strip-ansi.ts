const ESC = "\x1b";
const BEL = "\x07";
const COLOUR_OR_CURSOR = `${ESC}\\[[\\d;?]*[A-Za-z]`;
const TITLE_OR_LINK = `${ESC}\\][\\s\\S]*?(?:${BEL}|${ESC}\\\\)`;

const ANSI_PATTERN = new RegExp(`${COLOUR_OR_CURSOR}|${TITLE_OR_LINK}`, "g");
const UNENDED_PATTERN = new RegExp(COLOUR_OR_CURSOR, "g");

/** The text without the sequences that steer a terminal. */
export function stripAnsi(text: string): string {
  if (!text.includes(ESC)) return text;
  // After the last end of a title there is none to find, and looking for one from each beginning
  // would take minutes in the output of a program that prints no text.
  const ends = [BEL, `${ESC}\\`].filter((end) => text.includes(end));
  const lastEnd = Math.max(0, ...ends.map((end) => text.lastIndexOf(end) + end.length));
  return (
    text.slice(0, lastEnd).replace(ANSI_PATTERN, "") +
    text.slice(lastEnd).replace(UNENDED_PATTERN, "")
  );
}

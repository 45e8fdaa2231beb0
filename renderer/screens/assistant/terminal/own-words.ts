const ESC = "\x1b";

/** Tells Korvel's own words from those of the programs. */
export function faint(text: string): string {
  return `${ESC}[2m${text}${ESC}[0m`;
}

/** Breaks a text between its words, where a terminal would break it anywhere. */
export function inLines(text: string, width: number): string {
  return text.replace(new RegExp(`(.{1,${width}})(?: |$)`, "g"), "$1\r\n").trimEnd();
}

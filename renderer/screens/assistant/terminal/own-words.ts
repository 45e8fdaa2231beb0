const ESC = "\x1b";

/** What Korvel itself says in a terminal: fainter than the programs, and broken between its words. */
export function ownWords(text: string, width: number): string {
  const lines = text.replace(new RegExp(`(.{1,${width}})(?: |$)`, "g"), "$1\r\n").trimEnd();
  return `${ESC}[2m${lines}${ESC}[0m\r\n`;
}

export type Align = "left" | "center" | "right" | null;

/** The cells of a table's line. Only a backslash keeps a "|" from ending one. */
export function splitTableRow(line: string): string[] {
  return line
    .trim()
    .replace(/^\|/, "")
    .replace(/(?<!\\)\|$/, "")
    .split(/(?<!\\)\|/)
    .map((cell) => cell.replaceAll("\\|", "|").trim());
}

/** The line under a table's header, which makes it one. */
export function isTableDelimiterRow(line: string): boolean {
  return (
    /^[\s|:-]+$/.test(line) &&
    line.includes("|") &&
    splitTableRow(line).every((cell) => /^:?-+:?$/.test(cell))
  );
}

export function parseAlignRow(line: string): Align[] {
  return splitTableRow(line).map((cell) => {
    if (!cell.endsWith(":")) return cell.startsWith(":") ? "left" : null;
    return cell.startsWith(":") ? "center" : "right";
  });
}

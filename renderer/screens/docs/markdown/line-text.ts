import { HARD_BREAK, SOFT_BREAK } from "./parse-inline";

/** A line that ends in two spaces or a backslash breaks there. The last line stays as it is. */
export function joinParagraphLines(lines: readonly string[]): string {
  const last = lines.length - 1;
  return lines
    .map((line, index) => {
      if (index === last) return line;
      if (!line.endsWith("  ") && !line.endsWith("\\")) return line + SOFT_BREAK;
      const words = withoutEnd(line, " ");
      return (words.endsWith("\\") ? words.slice(0, -1) : words) + HARD_BREAK;
    })
    .join("");
}

/** A heading may close with marks like those that open it. */
export function withoutClosingMarks(heading: string): string {
  const text = heading.trim();
  const words = withoutEnd(text, "#");
  const title = withoutEnd(words, " \t");
  return words === text || title === words ? text : title;
}

/** No pattern does this in a time that grows only with the text. */
function withoutEnd(text: string, characters: string): string {
  let end = text.length;
  while (end > 0 && characters.includes(text.charAt(end - 1))) end--;
  return text.slice(0, end);
}

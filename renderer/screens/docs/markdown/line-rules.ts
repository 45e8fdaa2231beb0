/**
 * Decides from a single line which block it opens, continues or closes; the parser combines the
 * answers. Marks may stand behind up to three spaces. No pattern has the g flag, so exec and test
 * keep no position between calls.
 */
export const HEADING_RE = /^ {0,3}(#{1,6})(?=[ \t]|$)/;
export const BLOCKQUOTE_RE = /^ {0,3}>[ \t]?/;
export const UL_ITEM_RE = /^ {0,3}[-*+][ \t]+/;
export const OL_ITEM_RE = /^ {0,3}(\d{1,9})[.)][ \t]+/;
/**
 * Asked only after the item patterns: two spaces before a dash still begin an item, four make the
 * dash part of the item above.
 */
export const LIST_CONTINUATION_RE = /^[ \t]{2,}\S/;
const FENCE_RE = /^ {0,3}(`{3,}|~{3,})/;

export type Fence = { run: string; lang: string | null };

export function isBlank(line: string): boolean {
  return !/\S/.test(line);
}

/** The line that opens a block of code. One word may follow its run of marks. */
export function readFence(line: string): Fence | null {
  const [marks, run] = FENCE_RE.exec(line) ?? [];
  if (marks === undefined || run === undefined) return null;
  const [lang = null, ...more] = line
    .slice(marks.length)
    .split(/[ \t]+/)
    .filter(Boolean);
  return more.length > 0 || /\s/.test(lang ?? "") ? null : { run, lang };
}

export function closesFence(line: string, { run }: Fence): boolean {
  const [marks, closing] = FENCE_RE.exec(line) ?? [];
  // A longer run of the same mark closes too: four backticks end what three began, but two
  // backticks or three tildes don't.
  if (marks === undefined || !closing?.startsWith(run)) return false;
  return !/[^ \t]/.test(line.slice(marks.length));
}

/** A line of at least three of the same mark. */
export function isRule(line: string): boolean {
  if (!/^ {0,3}[-*_]/.test(line)) return false;
  const marks = line.replaceAll(/[ \t]/g, "");
  return marks.length >= 3 && marks === marks.charAt(0).repeat(marks.length);
}

export function startsAnotherBlock(line: string): boolean {
  return (
    /^ {0,3}[`~#>*+_\d-]/.test(line) &&
    (readFence(line) !== null ||
      isRule(line) ||
      [HEADING_RE, BLOCKQUOTE_RE, UL_ITEM_RE, OL_ITEM_RE].some((rule) => rule.test(line)))
  );
}

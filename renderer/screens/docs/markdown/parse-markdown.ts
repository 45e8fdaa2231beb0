/*
 * Splits a note into lines and turns them into blocks. The readers inside parseLines share the
 * cursor at: each begins at its first line and leaves it behind the last one it took, and the loop
 * at the end skips blank lines and calls readBlock for the next block. Quotes lose one mark per
 * line and are parsed again with a cursor of their own; words go to parseInline.
 */
import {
  BLOCKQUOTE_RE,
  closesFence,
  type Fence,
  HEADING_RE,
  isBlank,
  isRule,
  LIST_CONTINUATION_RE,
  OL_ITEM_RE,
  readFence,
  startsAnotherBlock,
  UL_ITEM_RE,
} from "./line-rules";
import { joinParagraphLines, withoutClosingMarks } from "./line-text";
import { type Inline, MOST_LEVELS, parseInline } from "./parse-inline";
import { type Align, isTableDelimiterRow, parseAlignRow, splitTableRow } from "./table-row";

export type Block =
  | { kind: "heading"; level: number; children: Inline[] }
  | { kind: "paragraph"; children: Inline[] }
  | { kind: "code-block"; text: string; lang: string | null }
  | { kind: "blockquote"; children: Block[] }
  | { kind: "hr" }
  | { kind: "list"; ordered: boolean; start: number; items: { blocks: Block[] }[] }
  | { kind: "table"; header: Inline[][]; align: Align[]; rows: Inline[][][] };

/** Reads a note. What follows no rule is plain text, so there is no text that cannot be shown. */
export function parseMarkdown(source: string): Block[] {
  return parseLines(source.replaceAll(/\r\n?/g, "\n").split("\n"), 0);
}

function parseLines(lines: readonly string[], level: number): Block[] {
  const blocks: Block[] = [];
  let at = 0;

  // Past the last line it gives an empty one, so startsTable may look ahead from there.
  const lineAt = (index: number) => lines[index] ?? "";
  const startsTable = (index: number) =>
    lineAt(index).includes("|") && isTableDelimiterRow(lineAt(index + 1));

  /** Takes the lines from here on for as long as they belong. */
  function takeWhile(belongs: (line: string) => boolean): string[] {
    const start = at;
    // The cursor moves only after the answer, so belongs can read it as the position of its own
    // line.
    while (at < lines.length && belongs(lineAt(at))) at++;
    return lines.slice(start, at);
  }

  function readCode(fence: Fence): Block {
    at++;
    const code = takeWhile((line) => !closesFence(line, fence));
    // Steps over the closing fence. Without one the code runs to the end and the cursor passes it
    // by one, which the loop's comparison allows.
    at++;
    return { kind: "code-block", text: code.join("\n"), lang: fence.lang };
  }

  function readTable(): Block {
    const header = cellsOf(lineAt(at));
    const align = parseAlignRow(lineAt(at + 1));
    at += 2;
    // Only the bar counts here: a line like # 1 | 2 is a row, not a heading.
    const rows = takeWhile((line) => line.includes("|")).map(cellsOf);
    return { kind: "table", header, align, rows };
  }

  function readList(item: RegExp): Block {
    // Only the ordered pattern has a group, so start is undefined for bullets, which tells the two
    // apart.
    const start = item.exec(lineAt(at))?.[1];
    const items: string[][] = [];
    takeWhile((line) => {
      const mark = item.exec(line)?.[0];
      if (mark !== undefined) items.push([line.slice(mark.length).trim()]);
      else if (LIST_CONTINUATION_RE.test(line)) items.at(-1)?.push(line.trim());
      else return false;
      return true;
    });
    return {
      kind: "list",
      ordered: start !== undefined,
      start: Number(start ?? 1),
      items: items.map((pieces) => ({ blocks: [paragraph(pieces.join(" "))] })),
    };
  }

  // The order decides between rules that match the same line: three spaced dashes are a rule
  // before they could be a list item, and a table is tried before a list.
  function readBlock(line: string): Block {
    const fence = readFence(line);
    if (fence) return readCode(fence);

    const marks = HEADING_RE.exec(line);
    if (marks?.[1]) {
      at++;
      const title = withoutClosingMarks(line.slice(marks[0].length));
      return { kind: "heading", level: marks[1].length, children: parseInline(title) };
    }
    if (isRule(line)) {
      at++;
      return { kind: "hr" };
    }
    // At the limit the line falls through to a paragraph and keeps its marks.
    if (level < MOST_LEVELS && BLOCKQUOTE_RE.test(line)) {
      const quoted = takeWhile((next) => BLOCKQUOTE_RE.test(next));
      const inside = quoted.map((next) => next.replace(BLOCKQUOTE_RE, ""));
      return { kind: "blockquote", children: parseLines(inside, level + 1) };
    }
    if (startsTable(at)) return readTable();
    if (UL_ITEM_RE.test(line)) return readList(UL_ITEM_RE);
    if (OL_ITEM_RE.test(line)) return readList(OL_ITEM_RE);

    const first = at;
    // The first line is taken unasked. A quote at the deepest level still looks like another
    // block; refused here, it would leave the cursor in place and the loop would never end.
    const words = takeWhile(
      (next) => at === first || !(isBlank(next) || startsAnotherBlock(next) || startsTable(at)),
    );
    return paragraph(joinParagraphLines(words));
  }

  while (at < lines.length) {
    if (isBlank(lineAt(at))) at++;
    else blocks.push(readBlock(lineAt(at)));
  }
  return blocks;
}

function paragraph(text: string): Block {
  return { kind: "paragraph", children: parseInline(text) };
}

function cellsOf(line: string): Inline[][] {
  return splitTableRow(line).map(parseInline);
}

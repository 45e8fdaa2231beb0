/*
 * Splits parsed blocks into parts of about 1500 pixels that can be drawn one at a time. Wide
 * tables are first cut by columns, then what is still too high or has too many cells is cut by its
 * content, and the pieces are gathered in order. Heights are estimates from characters, lines and
 * rows, as nothing has been laid out yet. The given blocks stay unchanged; cutting makes new ones.
 */
import type { Inline } from "./parse-inline";
import type { Block } from "./parse-markdown";

/** A block, or what follows of one that is too long for a browser to lay out at once. */
export type Piece = { block: Block; isRest: boolean };
export type Part = { pieces: Piece[]; height: number };

const PART_HEIGHT = 1500;
/** A block that is higher is cut. */
const MOST_HEIGHT = 10_000;
const MOST_CHARACTERS = 20_000;
const MOST_LINES = 500;
const MOST_ITEMS = 250;
const MOST_COLUMNS = 50;
const MOST_CELLS = 3000;

/** Cuts a note into parts to draw one after another, each with about its height in pixels. */
export function partsOf(blocks: readonly Block[]): Part[] {
  const pieces = blocks
    .flatMap(cutColumns)
    .flatMap((block) =>
      heightOf(block) <= MOST_HEIGHT && cellsIn(block) <= MOST_CELLS
        ? { block, isRest: false }
        : cut(block).map((piece, index) => ({ block: piece, isRest: index > 0 })),
    );
  return grouped(pieces, PART_HEIGHT, ({ block }) => heightOf(block)).map((group) => ({
    pieces: group,
    height: sum(group, ({ block }) => heightOf(block)),
  }));
}

/** Into tables below one another. */
function cutColumns(block: Block): Block[] {
  if (block.kind === "blockquote") {
    return [{ ...block, children: block.children.flatMap(cutColumns) }];
  }
  if (block.kind !== "table") return [block];
  const { header, align, rows } = block;
  // A row may be wider than the header, so the widest counts. 120 columns give three tables of 50,
  // 50 and 20.
  const columns = rows.reduce((most, { length }) => Math.max(most, length), header.length);
  if (columns <= MOST_COLUMNS) return [block];
  return Array.from({ length: Math.ceil(columns / MOST_COLUMNS) }, (_, index) => {
    const taken = <Item>(row: readonly Item[]) =>
      row.slice(index * MOST_COLUMNS, (index + 1) * MOST_COLUMNS);
    return { ...block, header: taken(header), align: taken(align), rows: rows.map(taken) };
  });
}

function cut(block: Block): Block[] {
  switch (block.kind) {
    case "paragraph":
      // Only text directly in the paragraph is split; a link or strong text stays whole, however
      // long.
      return grouped(block.children.flatMap(cutWords), MOST_CHARACTERS, lengthOf).map(
        (children) => ({ ...block, children }),
      );
    case "code-block":
      return grouped(block.text.split("\n"), MOST_LINES).map((lines) => ({
        ...block,
        text: lines.join("\n"),
      }));
    case "list":
      // Each group but the last is full, so every list starts exactly 250 after the one before.
      return grouped(block.items, MOST_ITEMS).map((items, index) => ({
        ...block,
        start: block.start + index * MOST_ITEMS,
        items,
      }));
    case "table":
      // A row counts as 12 cells at least, 3000 / 250, so a table of one column breaks after 250
      // rows, and one of 30 columns after 100.
      return grouped(block.rows, MOST_CELLS, ({ length }) =>
        Math.max(length, MOST_CELLS / MOST_ITEMS),
      ).map((rows) => ({ ...block, rows }));
    case "blockquote":
      // Children are cut before they are gathered, so a quote around 1200 lines of code becomes
      // quotes of 500, 500 and 200 lines.
      return grouped(block.children.flatMap(cut), MOST_HEIGHT, heightOf).map((children) => ({
        ...block,
        children,
      }));
    default:
      return [block];
  }
}

function cutWords(node: Inline): Inline[] {
  if (node.kind !== "text") return [node];
  // Takes up to 5000 characters and the space after them, or 5000 flat where a word is longer. The
  // space stays with its piece, so the pieces joined are the text again.
  const words = node.text.match(/.{1,5000}(?:\s|$)|.{1,5000}/gs) ?? [];
  return words.map((text) => ({ kind: "text", text }));
}

/** Each group holds as much as it may, and at least one item. */
function grouped<Item>(
  items: readonly Item[],
  most: number,
  sizeOf: (item: Item) => number = () => 1,
): Item[][] {
  const groups: Item[][] = [];
  let room = 0;
  for (const item of items) {
    const size = sizeOf(item);
    const group = groups.at(-1);
    // The first item of a group is taken whatever its size, which can make room negative and so
    // closes the group. With 10 at most, the sizes 4, 7 and 3 give one group of 4 and one of 7 and
    // 3.
    if (group && size <= room) {
      group.push(item);
      room -= size;
    } else {
      groups.push([item]);
      room = most - size;
    }
  }
  return groups;
}

function heightOf(block: Block): number {
  const gap = 16;
  switch (block.kind) {
    case "heading":
    case "paragraph":
      // 160 characters at 75 to a line make three lines: 16 + 3 * 24 = 88 pixels.
      return gap + Math.ceil(sum(block.children, lengthOf) / 75) * 24;
    case "code-block":
      return gap + 24 + block.text.split("\n").length * 20;
    case "list":
      return gap + sum(block.items, ({ blocks }) => sum(blocks, heightOf) - 12);
    case "table":
      return gap + (1 + block.rows.length) * 36;
    case "blockquote":
      return sum(block.children, heightOf);
    case "hr":
      return gap;
  }
}

function cellsIn(block: Block): number {
  if (block.kind === "blockquote") return sum(block.children, cellsIn);
  return block.kind === "table" ? sum(block.rows, ({ length }) => length) : 0;
}

/** In characters. Every mark takes a little too. */
function lengthOf(node: Inline): number {
  if ("children" in node) return 1 + sum(node.children, lengthOf);
  return "text" in node ? node.text.length : 1;
}

function sum<Item>(items: readonly Item[], sizeOf: (item: Item) => number): number {
  return items.reduce((all, item) => all + sizeOf(item), 0);
}

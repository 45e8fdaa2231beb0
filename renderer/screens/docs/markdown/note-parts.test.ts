/*
 * Checks that cutting a long block keeps its words, their order and the numbers of a list. Each
 * source is parsed between a short heading and a last paragraph, cut, and compared with the uncut
 * blocks.
 */
import { expect, test } from "vitest";
import { partsOf } from "./note-parts";
import { type Block, parseMarkdown } from "./parse-markdown";

/** What is written in them, in order and without the spaces. */
function wordsOf(blocks: Block[]): string {
  const words: string[] = [];
  // Serves as a walk through the tree: the replacer sees the keys in order at any depth, and the
  // string it builds is dropped.
  JSON.stringify(blocks, (key, value) => {
    if (key === "text") words.push(value);
    return value;
  });
  return words.join("").replaceAll(/\s/g, "");
}

const repeated = (line: (at: number) => string) =>
  Array.from({ length: 3000 }, (_, at) => line(at));

test.each([
  { long: "paragraph", source: repeated((at) => `Loaf **${at}** of the very long day`).join("\n") },
  { long: "word", source: repeated((at) => `loaf${at}andthensomemore`).join("") },
  { long: "code", source: ["```", ...repeated((at) => `bake(${at})`), "```"].join("\n") },
  { long: "list", source: repeated((at) => `${at + 1}. Loaf`).join("\n") },
  { long: "table", source: `|\n|-\n${repeated((at) => `${at} |`).join("\n")}` },
  { long: "row", source: `${"a|".repeat(6000)}\n${"-|".repeat(6000)}` },
  { long: "quote", source: repeated((at) => `> Loaf ${at}\n>`).join("\n") },
])("a long $long is cut into parts and loses nothing", ({ source }) => {
  const blocks = parseMarkdown(`# Long\n\n${source}\n\nEnd`);
  const parts = partsOf(blocks);
  expect(parts.length).toBeGreaterThan(3);
  const drawn = parts.flatMap(({ pieces }) => pieces.map(({ block }) => block));
  // The line end between two pieces of code is gone, so spaces can't be compared. The long table
  // has no words in its header, which every piece repeats.
  expect(wordsOf(drawn)).toBe(wordsOf(blocks));
  const numbers = drawn.flatMap((block) => (block.kind === "list" ? [block.start] : []));
  // 3000 items give the starts 1, 251, 501 and so on; the other sources have no list, so both
  // sides are empty.
  expect(numbers).toEqual(numbers.map((_, at) => 1 + at * 250));
});

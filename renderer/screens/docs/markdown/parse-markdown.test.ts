/*
 * Pins down what parseMarkdown makes of a source. drawn and draw write the tree as one line of
 * tags, calling each other for nested nodes, and the first table of cases compares these lines.
 * The remaining tests cover extremes: nesting far beyond the limit, long repeated pieces, and
 * backtick runs without partners. They go through the same entry, so line rules, tables and inline
 * parsing are tested together.
 */
import { expect, test } from "vitest";
import type { Inline } from "./parse-inline";
import { type Block, parseMarkdown } from "./parse-markdown";

/** The tree as a line of tags, so that a case can be read. */
function drawn(nodes: (Block | Inline)[]): string {
  return nodes.map(draw).join("");
}

/**
 * Text is written without escaping, so a tag in the result may also be typed text, as in the last
 * case of the first table.
 */
function draw(node: Block | Inline): string {
  switch (node.kind) {
    case "text":
      return node.text;
    case "break":
    case "hr":
      return `<${node.kind}>`;
    case "code":
      return `<code>${node.text}</code>`;
    case "image":
      return `<img ${node.alt}>`;
    case "link":
      return `<a ${node.href}>${drawn(node.children)}</a>`;
    case "heading":
      return `<h${node.level}>${drawn(node.children)}</h${node.level}>`;
    case "paragraph":
      return `<p>${drawn(node.children)}</p>`;
    case "code-block":
      return `<pre ${node.lang}>${node.text}</pre>`;
    case "list": {
      const items = node.items.map(({ blocks }) => `<li>${drawn(blocks)}</li>`).join("");
      return node.ordered ? `<ol ${node.start}>${items}</ol>` : `<ul>${items}</ul>`;
    }
    case "table": {
      // The header is joined like any row. Rows keep their own number of cells, so one can be
      // longer than the header.
      const [header, ...rows] = [node.header, ...node.rows].map((row) => row.map(drawn).join("|"));
      // A column without alignment leaves nothing between the commas: none and center give
      // ",center".
      return `<table ${node.align.join()}>${[header, ...rows].join("/")}</table>`;
    }
    default:
      return `<${node.kind}>${drawn(node.children)}</${node.kind}>`;
  }
}

// Each case is a source and its tree. Several hold where common Markdown differs: dashes under a
// line make a rule, not a heading; underscores inside a word are emphasis; an empty line between
// items begins a new list.
test.each([
  ["", ""],
  [" \n\t\n", ""],
  ["# Title ##", "<h1>Title</h1>"],
  ["   ## *a*\nb", "<h2><em>a</em></h2><p>b</p>"],
  ["#Title", "<p>#Title</p>"],
  ["####### Seven", "<p>####### Seven</p>"],
  ["#", "<h1></h1>"],
  ["# C#", "<h1>C#</h1>"],
  ["# ##", "<h1>##</h1>"],
  ["```sql\n  a\n\n~~~\n````\nb", "<pre sql>  a\n\n~~~</pre><p>b</p>"],
  ["``` sql one\na", "<p>``` sql one a</p>"],
  ["~~~\r\na\r\n~~", "<pre null>a\n~~</pre>"],
  ["* * *\n- - -\n___", "<hr><hr><hr>"],
  ["*-*", "<p><em>-</em></p>"],
  ["a\n---", "<p>a</p><hr>"],
  ["a\n===", "<p>a ===</p>"],
  ["> a\n>\n>b\nc", "<blockquote><p>a</p><p>b</p></blockquote><p>c</p>"],
  ["> > a", "<blockquote><blockquote><p>a</p></blockquote></blockquote>"],
  ["| a | b |\n|:--|--:|\n| 1 | 2 |", "<table left,right>a|b/1|2</table>"],
  ["x\na | b\n-|:-:\n# 1 | 2 | 3\n4", "<p>x</p><table ,center>a|b/# 1|2|3</table><p>4</p>"],
  ["a \\| b | `c|d`\n-|-", "<table ,>a | b|`c|d`</table>"],
  ["a | b\n---", "<p>a | b</p><hr>"],
  ["- a\n  more\n+ b", "<ul><li><p>a more</p></li><li><p>b</p></li></ul>"],
  ["- a\n    - deep", "<ul><li><p>a - deep</p></li></ul>"],
  ["3. x\n9) y", "<ol 3><li><p>x</p></li><li><p>y</p></li></ol>"],
  ["1. a\n- b", "<ol 1><li><p>a</p></li></ol><ul><li><p>b</p></li></ul>"],
  ["1. a\n\n2. b", "<ol 1><li><p>a</p></li></ol><ol 2><li><p>b</p></li></ol>"],
  ["- a\n- - -\nb", "<ul><li><p>a</p></li><li><p>- -</p></li></ul><p>b</p>"],
  ["- [ ] task", "<ul><li><p>[ ] task</p></li></ul>"],
  ["It was\n2024. A good year", "<p>It was</p><ol 2024><li><p>A good year</p></li></ol>"],
  ["a\nb  \nc\\\nd\\", "<p>a b<break>c<break>d\\</p>"],
  ["`` a`b `` ` x `", "<p><code>a`b</code> <code>x</code></p>"],
  ["`  ` `a\nb`", "<p><code>  </code> <code>a b</code></p>"],
  ["a ` b `` c", "<p>a <code>b</code>` c</p>"],
  ["``` a `b`", "<p>``` a <code>b</code></p>"],
  ["\\*a\\* \\`b` \\a", "<p>*a* `b` \\a</p>"],
  ["snake_case_name", "<p>snake<em>case</em>name</p>"],
  ["** **a* __b_c__", "<p><strong> </strong>a* <strong>b_c</strong></p>"],
  ["**a*", "<p>*<em>a</em></p>"],
  ["*a\\*b", "<p><em>a\\</em>b</p>"],
  ['[**a**](u "Title")', "<p><a u><strong>a</strong></a></p>"],
  ["[a [b] c](u)", "<p><a u>a [b] c</a></p>"],
  ["[a](b(c)d) [a]( u)", "<p><a b(c)d>a</a> <a >a</a></p>"],
  ["[a](u\n'Title')", "<p><a u>a</a></p>"],
  ["[a](u [a] (u) [a\\](u)", "<p>[a](u [a] (u) [a](u)</p>"],
  ["*[a*](u)", "<p><em>[a</em>](u)</p>"],
  ["![lo\n*go*](logo.png)!", "<p><img lo *go*>!</p>"],
  ["<b>&amp;</b> ~~a~~ <http://a.b>", "<p><b>&amp;</b> ~~a~~ <http://a.b></p>"],
])("%j is %s", (source, tree) => {
  expect(drawn(parseMarkdown(source))).toBe(tree);
});

/** How deep the tree goes, and the words at its end. */
function innermost(nodes: (Block | Inline)[]): { levels: number; words: string } {
  // Follows only the first node of each level, which is enough for sources with a single chain.
  const [node] = nodes;
  if (!node || !("children" in node)) return { levels: 0, words: drawn(nodes) };
  const inside = innermost(node.children);
  // A paragraph only wraps the words, so it is no level; quotes and links are.
  return node.kind === "paragraph" ? inside : { ...inside, levels: inside.levels + 1 };
}

// 100 of the 5000 marks become nodes, and 4900 stay in the words.
test.each([
  { source: `${">".repeat(5000)} a`, words: `${">".repeat(4900)} a` },
  {
    source: `${"[".repeat(5000)}a${"](u)".repeat(5000)}`,
    words: `${"[".repeat(4900)}a${"](u)".repeat(4900)}`,
  },
])("what is nested deeper than 100 levels is shown as typed", ({ source, words }) => {
  expect(innermost(parseMarkdown(source))).toEqual({ levels: 100, words });
});

/** Each of these would take a minute if the time grew with the square of the length. */
test.each([
  "[",
  "[a](",
  "![",
  "](",
  "*",
  "*a ",
  "**a *b",
  "_*[",
  "`",
  "\\`",
  "\\",
  "- ",
  "# ",
  "|-",
  "a|\n",
  " ",
  "\t",
  "> \n",
  "a  \n",
  "```\n",
])("a long note of %j is read at once", (piece) => {
  const long = piece.repeat(300_000 / piece.length);
  // The same piece as a note, as a heading where it has no line end, and before and after a
  // delimiter row. The trees are not compared; the time is what counts.
  for (const source of [long, `# ${long}x`, `${long}x\n|-|\n${long}`]) parseMarkdown(source);
});

test("a note of ever shorter runs of backticks is read at once", () => {
  // Lengths go from 2000 down to 1, so no run has a partner and each search must fail, over about
  // two million backticks.
  const typed = Array.from({ length: 2000 }, (_, at) => `a${"`".repeat(2000 - at)}`).join("");
  // Compared first, so that a failure prints a boolean instead of two strings of two million
  // characters.
  expect(drawn(parseMarkdown(typed)) === `<p>${typed}</p>`).toBe(true);
});

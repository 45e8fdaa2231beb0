/*
 * Draws a parsed note as React elements. Each block becomes an element, and the words in it go to
 * Inline. Quotes and list items hold blocks of their own, so Blocks and One call each other until
 * the tree ends; the parser limits how deep quotes go, and with it this recursion.
 */
import type { ReactNode } from "react";
import { Inline } from "./inline";
import styles from "./markdown.module.css";
import type { Inline as Node } from "./parse-inline";
import type { Block } from "./parse-markdown";

export function Blocks({ blocks }: { blocks: Block[] }) {
  // biome-ignore lint/suspicious/noArrayIndexKey: a note that changes is parsed anew, and nothing in it has a name.
  return blocks.map((block, index) => <One key={index} block={block} />);
}

function One({ block }: { block: Block }) {
  switch (block.kind) {
    case "heading":
      return (
        <Heading level={block.level}>
          <Inline nodes={block.children} />
        </Heading>
      );
    case "paragraph":
      return (
        <p>
          <Inline nodes={block.children} />
        </p>
      );
    case "code-block":
      return (
        <pre>
          <code>{block.text}</code>
        </pre>
      );
    case "blockquote":
      return (
        <blockquote>
          <Blocks blocks={block.children} />
        </blockquote>
      );
    case "hr":
      return <hr />;
    case "list": {
      const items = block.items.map(({ blocks }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: as above.
        <li key={index}>
          <Blocks blocks={blocks} />
        </li>
      ));
      // Only an ordered list has use for start: one that begins at 1 and was cut after 250 items
      // goes on at 251.
      return block.ordered ? <ol start={block.start}>{items}</ol> : <ul>{items}</ul>;
    }
    case "table":
      return <Table {...block} />;
  }
}

function Heading({ level, children }: { level: number; children: ReactNode }) {
  // HEADING_RE takes one to six marks, so level 3 gives h3 and no level gives an unknown tag. The
  // cast only satisfies the type and changes nothing at run time.
  const Tag = `h${level}` as "h1";
  return <Tag>{children}</Tag>;
}

function Table({ header, align, rows }: Extract<Block, { kind: "table" }>) {
  // A row may have more cells than align has entries; those, like columns without an alignment,
  // get undefined, and React writes no style.
  const cells = (row: Node[][], Tag: "th" | "td") =>
    row.map((nodes, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: as above.
      <Tag key={index} style={{ textAlign: align[index] ?? undefined }}>
        <div className={styles.cell}>
          <Inline nodes={nodes} />
        </div>
      </Tag>
    ));
  return (
    <div className={styles.table}>
      <table>
        <thead>
          <tr>{cells(header, "th")}</tr>
        </thead>
        <tbody>
          {rows.map((row, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: as above.
            <tr key={index}>{cells(row, "td")}</tr>
          ))}
        </tbody>
      </table>
    </div>
  );
}

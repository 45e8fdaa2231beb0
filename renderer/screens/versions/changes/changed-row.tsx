/*
 * Turns one change row into one table row of four cells. A band or a note spans all four, a line
 * fills them with old number, new number, sign and text, and a pair fills them with two sides of
 * number and text. `memo` skips the drawing while `index` and the `row` object stay the same, so
 * rows should be replaced and not altered in place.
 */
import { memo } from "react";
import type { DiffLine } from "../../../../shared/contract/changes";
import type { ChangeRow } from "./change-rows";
import styles from "./changed-lines.module.css";

/** Nobody reads on in a line of hundreds of thousands, and drawing it would hold up everything. */
const MOST_CHARACTERS = 2000;

/**
 * Exactly 2000 characters stay whole; 2001 become the first 2000 and an ellipsis.
 */
export function shownText(text: string): string {
  return text.length > MOST_CHARACTERS ? `${text.slice(0, MOST_CHARACTERS)}…` : text;
}

type Props = { index: number; row: ChangeRow };

/**
 * `data-index` is what `withSelectedRows` reads back to learn which rows a selection touches.
 */
export const ChangedRow = memo(function ChangedRow({ index, row }: Props) {
  switch (row.kind) {
    case "band":
    case "note":
      return (
        <tr data-index={index} className={styles[row.kind]}>
          <td colSpan={4}>
            <span>{row.kind === "band" ? row.text : row.line.text}</span>
          </td>
        </tr>
      );
    case "line": {
      const { kind, text, oldNo, newNo } = row.line;
      return (
        <tr data-index={index} className={styles[kind]}>
          <td className={styles.no}>{oldNo}</td>
          <td className={styles.no}>{newNo}</td>
          <td className={styles.sign}>{signOf(kind)}</td>
          <td className={styles.text}>{shownText(text)}</td>
        </tr>
      );
    }
    case "pair":
      return (
        <tr data-index={index}>
          <Side line={row.left} no={row.left?.oldNo} />
          <Side line={row.right} no={row.right?.newNo} />
        </tr>
      );
  }
});

/**
 * Without a line on this side both cells are still drawn, empty, so the other side keeps its
 * columns.
 */
function Side({ line, no }: { line: DiffLine | null; no: number | null | undefined }) {
  const look = line ? styles[line.kind] : styles.nothing;
  return (
    <>
      <td className={`${styles.no} ${look}`}>{no}</td>
      <td className={`${styles.text} ${look}`}>{line && shownText(line.text)}</td>
    </>
  );
}

function signOf(kind: DiffLine["kind"]): string {
  if (kind === "added") return "+";
  return kind === "removed" ? "−" : "";
}

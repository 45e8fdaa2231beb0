import type { DiffLine } from "../../../../shared/contract/changes";
import { t } from "../../../../shared/texts/lookup";

export type ChangeRow =
  | { kind: "line"; line: DiffLine }
  | { kind: "pair"; left: DiffLine | null; right: DiffLine | null }
  /** Names the stretch of the file that follows. */
  | { kind: "band"; line: DiffLine; text: string }
  /** Stands in place of lines. */
  | { kind: "note"; line: DiffLine };

/** The old and the new lines under one another. */
export function unified(lines: readonly DiffLine[]): ChangeRow[] {
  return lines.map((line, index) => bandOrNote(lines, line, index) ?? { kind: "line", line });
}

/** The old lines on the left and the new ones on the right, each beside the one whose place it took. */
export function sideBySide(lines: readonly DiffLine[]): ChangeRow[] {
  const rows: ChangeRow[] = [];
  /** The row whose right side the next new line takes. */
  let next = 0;
  for (const [index, line] of lines.entries()) {
    if (line.kind === "removed") {
      if (lines[index - 1]?.kind === "added") next = rows.length;
      rows.push({ kind: "pair", left: line, right: null });
    } else if (line.kind === "added") {
      const row = rows[next++];
      if (row?.kind === "pair") row.right = line;
      else rows.push({ kind: "pair", left: null, right: line });
    } else {
      rows.push(bandOrNote(lines, line, index) ?? { kind: "pair", left: line, right: line });
      next = rows.length;
    }
  }
  return rows;
}

function bandOrNote(lines: readonly DiffLine[], line: DiffLine, index: number): ChangeRow | null {
  if (line.kind === "place") return { kind: "band", line, text: bandFor(lines, index) };
  return line.kind === "note" ? { kind: "note", line } : null;
}

/** The numbers of the lines that follow, and what git says of the place. */
export function bandFor(lines: readonly DiffLine[], index: number): string {
  const { text = "", newNo = 0 } = lines[index] ?? {};
  let from = Number.POSITIVE_INFINITY;
  let to = 0;
  for (let at = index + 1; at < lines.length && lines[at]?.kind !== "place"; at++) {
    const number = lines[at]?.newNo ?? lines[at]?.oldNo;
    if (number == null) continue;
    from = Math.min(from, number);
    to = Math.max(to, number);
  }
  if (to === 0) from = to = newNo ?? 0;

  const range =
    from === to
      ? t("screens-more.files.line", { from })
      : t("screens-more.files.lines", { from, to });
  const place = text.trim();
  return place ? `${range} · ${place}` : range;
}

/** The numbers of a row's line in the old file and in the new one. */
export function numbersOf(row: ChangeRow): [oldNo: number | null, newNo: number | null] {
  return row.kind === "pair"
    ? [row.left?.oldNo ?? null, row.right?.newNo ?? null]
    : [row.line.oldNo, row.line.newNo];
}

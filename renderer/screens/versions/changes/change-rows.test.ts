import { expect, test } from "vitest";
import type { DiffLine } from "../../../../shared/contract/changes";
import { bandFor, sideBySide } from "./change-rows";

const KINDS = { r: "removed", a: "added", k: "kept", p: "place", n: "note" } as const;

/** Lines such as "r1": the first letter tells the kind. */
function linesOf(names: string): DiffLine[] {
  return names.split(" ").map((text) => {
    const kind = KINDS[text[0] as keyof typeof KINDS];
    return { kind, text, oldNo: null, newNo: null };
  });
}

test.each([
  { lines: "r1 r2 r3 a1 a2", rows: "r1|a1 r2|a2 r3|" },
  { lines: "r1 a1 a2 a3", rows: "r1|a1 |a2 |a3" },
  { lines: "a1 r1", rows: "|a1 r1|" },
  { lines: "a1 r1 a2", rows: "|a1 r1|a2" },
  { lines: "r1 a1 r2 r3 a2", rows: "r1|a1 r2|a2 r3|" },
  { lines: "r1 k1 a1", rows: "r1| k1|k1 |a1" },
  { lines: "r1 p1 a1 n1", rows: "r1| [p1] |a1 [n1]" },
  { lines: "a1", rows: "|a1" },
])("$lines stand side by side as $rows", ({ lines, rows }) => {
  const drawn = sideBySide(linesOf(lines)).map((row) =>
    row.kind === "pair"
      ? `${row.left?.text ?? ""}|${row.right?.text ?? ""}`
      : `[${"line" in row && row.line.text}]`,
  );
  expect(drawn.join(" ")).toBe(rows);
});

test("a band names the lines that follow it, and the place where git saw them", () => {
  const at = (oldNo: number | null, newNo: number | null) =>
    ({ kind: "kept", text: "", oldNo, newNo }) as const;
  const place = (text: string, newNo = 3) => ({ kind: "place", text, oldNo: 1, newNo }) as const;
  const lines = [
    place(" function a() { "),
    at(9, 10),
    at(11, null),
    at(12, 14),
    place(""),
    at(6, 7),
    place("", 0),
  ];
  expect([0, 4, 6].map((index) => bandFor(lines, index))).toEqual([
    "Lines 10–14 · function a() {",
    "Line 7",
    "Line 0",
  ]);
});

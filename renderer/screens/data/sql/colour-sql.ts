/**
 * Cuts SQL text into pieces to be coloured. One pattern runs over the text from left to right,
 * kindOf reads from its named groups which branch has matched, and colourSql gathers the results
 * in order. Nothing is lost on the way, since the last branch takes any single character, line
 * breaks included.
 */
export type Piece = { kind: "keyword" | "string" | "comment" | "number" | "plain"; text: string };

const KEYWORDS = new Set(
  `SELECT FROM WHERE INSERT INTO VALUES UPDATE SET DELETE JOIN INNER LEFT RIGHT FULL OUTER CROSS
  NATURAL ON USING GROUP BY ORDER HAVING LIMIT OFFSET AND OR NOT NULL IS IN LIKE GLOB REGEXP BETWEEN
  AS DISTINCT CREATE TABLE ALTER DROP INDEX VIEW TRIGGER PRIMARY KEY FOREIGN REFERENCES DEFAULT UNIQUE
  CHECK CONSTRAINT UNION ALL EXISTS CASE WHEN THEN ELSE END ASC DESC WITH RETURNING BEGIN COMMIT
  ROLLBACK TRANSACTION TRUE FALSE CAST COLLATE ESCAPE IF ADD COLUMN RENAME TO CASCADE RESTRICT TEMP
  TEMPORARY WITHOUT ROWID PRAGMA EXPLAIN ANALYZE VACUUM ATTACH DETACH COUNT SUM AVG MIN MAX COALESCE
  CURRENT_DATE CURRENT_TIME CURRENT_TIMESTAMP`.split(/\s+/),
);

/** What is not closed runs to the end of the text. Whatever fits nowhere else is plain. */
const PIECES = new RegExp(
  [
    String.raw`(?<comment>--[^\n]*|/\*.*?(?:\*/|$))`,
    `(?<string>'(?:[^']|'')*(?:'|$)|"(?:[^"]|"")*(?:"|$))`,
    String.raw`(?<number>\d[\d.]*)`,
    String.raw`(?<word>[A-Za-z_]\w*)`,
    ".",
  ].join("|"),
  "gs",
);

/** Cuts an instruction into what is shown alike. Joined again, the pieces are the text itself. */
export function colourSql(source: string): Piece[] {
  const pieces: Piece[] = [];
  for (const { 0: text, groups = {} } of source.matchAll(PIECES)) {
    const kind = kindOf(groups);
    const last = pieces.at(-1);
    // Signs and blanks match one at a time, so plain neighbours are joined here: "a = 1" gives the
    // plain piece "a = " and the number "1", not four pieces.
    if (kind === "plain" && last?.kind === "plain") last.text += text;
    else pieces.push({ kind, text });
  }
  return pieces;
}

function kindOf({ comment, string, number, word }: Record<string, string | undefined>) {
  if (comment) return "comment";
  if (string) return "string";
  if (number) return "number";
  // The whole word is looked up, in capitals: "Select" is a keyword, while "selected" stays plain.
  return word && KEYWORDS.has(word.toUpperCase()) ? "keyword" : "plain";
}

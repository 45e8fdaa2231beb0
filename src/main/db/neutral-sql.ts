const TEXT = "'[^']*(?:''[^']*)*(?:'|$)";
const QUOTED_NAME = '"[^"]*(?:""[^"]*)*(?:"|$)';

const POSTGRES_LINE_COMMENT = String.raw`--[^\n\r]*`;
/** With a new line between them two literals are one, and the second is read as the first began. */
const TEXT_WITH_ESCAPES = String.raw`e'(?:[^'\\]|\\[^]|''|'\s*?[\n\r](?:\s|--.*[\n\r])*')*(?:'|$)`;
const BARE_NAME = String.raw`[a-z_\x80-\uffff][\w$\x80-\uffff]*`;
const NUMBER = String.raw`\d+(?:\.\d*)?(?:e[+-]?\d+)?`;
const DOLLAR_QUOTED = String.raw`(\$(?:[a-z_\x80-\uffff][\w\x80-\uffff]*)?\$)[^]*?(?:\1|$)`;

/** Names and numbers are pieces too: an "e" or a dollar sign inside of one opens nothing. */
const POSTGRES_PIECE = new RegExp(
  [
    POSTGRES_LINE_COMMENT,
    TEXT,
    QUOTED_NAME,
    TEXT_WITH_ESCAPES,
    BARE_NAME,
    NUMBER,
    DOLLAR_QUOTED,
  ].join("|"),
  "iy",
);
const COMMENT_MARK = /\/\*|\*\//g;

const SQLITE_PIECES = new RegExp(
  [
    "--[^\\n]*",
    String.raw`/\*[^]*?(?:\*/|$)`,
    TEXT,
    QUOTED_NAME,
    "`[^`]*(?:``[^`]*)*(?:`|$)",
    String.raw`\[[^\]]*(?:\]|$)`,
  ].join("|"),
  "g",
);

/**
 * A PostgreSQL statement with placeholders for its comments, texts and quoted names. What is left
 * are its keywords, bare names, numbers and signs.
 */
export function neutralise(sql: string): string {
  let neutral = "";
  let at = 0;
  while (at < sql.length) {
    const isComment = sql.startsWith("/*", at);
    const end = isComment ? endOfNestedComment(sql, at) : endOfPiece(sql, at);
    // A sign that opens nothing here can open a name in SQLite.
    neutral += end === null ? sql[at] : placeholderFor(sql.slice(at, end));
    at = end ?? at + 1;
  }
  return neutral;
}

/** The same for SQLite, which nests no comments and has two more ways to quote a name. */
export function neutraliseSqlite(sql: string): string {
  return sql.replace(SQLITE_PIECES, placeholderFor);
}

function placeholderFor(piece: string): string {
  if (/^(?:--|\/\*)/.test(piece)) return " ";
  if (/^["`[]/.test(piece)) return '"x"';
  if (/^(?:e?'|\$.)/i.test(piece)) return "''";
  return piece;
}

function endOfPiece(sql: string, at: number): number | null {
  POSTGRES_PIECE.lastIndex = at;
  return POSTGRES_PIECE.test(sql) ? POSTGRES_PIECE.lastIndex : null;
}

function endOfNestedComment(sql: string, at: number): number {
  let depth = 0;
  for (const { 0: mark, index } of sql.slice(at).matchAll(COMMENT_MARK)) {
    depth += mark === "/*" ? 1 : -1;
    if (depth === 0) return at + index + mark.length;
  }
  return sql.length;
}

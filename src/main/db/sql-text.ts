/** Any name is safe in double quotes, so none is ever held against a pattern. */
export function quoteIdentifier(name: string): string {
  if (name === "") throw new Error("Unsafe SQL identifier: empty");
  if (name.includes("\0")) throw new Error("Unsafe SQL identifier: contains a null byte");
  return `"${name.replaceAll('"', '""')}"`;
}

const NOT_SORTED = ["xml", "point", "line", "lseg", "box", "path", "polygon", "circle"];

/** PostgreSQL compares and sorts no "json", but "jsonb", and shapes only as texts. */
export function comparableInPostgres(name: string, type = ""): string {
  const column = quoteIdentifier(name);
  if (type === "json") return `cast(${column} as jsonb)`;
  return NOT_SORTED.includes(type) ? `cast(${column} as text)` : column;
}

export function textLiteral(text: string): string {
  return `'${text.replaceAll("'", "''")}'`;
}

/** Matches the value itself, its wildcards included, with others before and after it. */
export function likePattern(value: string, prefix: string, suffix: string): string {
  const pattern = prefix + value.replace(/[\\%_]/g, "\\$&") + suffix;
  return `${textLiteral(pattern)} escape '\\'`;
}

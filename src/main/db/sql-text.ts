/** Any name is safe in double quotes, so none is ever held against a pattern. */
export function quoteIdentifier(name: string): string {
  if (name === "") throw new Error("Unsafe SQL identifier: empty");
  if (name.includes("\0")) throw new Error("Unsafe SQL identifier: contains a null byte");
  return `"${name.replaceAll('"', '""')}"`;
}

/** PostgreSQL compares and sorts no "json", but "jsonb". */
export function comparableInPostgres(name: string, type: string | undefined): string {
  return type === "json" ? `cast(${quoteIdentifier(name)} as jsonb)` : quoteIdentifier(name);
}

export function textLiteral(text: string): string {
  return `'${text.replaceAll("'", "''")}'`;
}

/** Matches the value itself, its wildcards included, with others before and after it. */
export function likePattern(value: string, prefix: string, suffix: string): string {
  const pattern = prefix + value.replace(/[\\%_]/g, "\\$&") + suffix;
  return `${textLiteral(pattern)} escape '\\'`;
}

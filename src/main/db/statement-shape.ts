import { neutraliseSqlite } from "./neutral-sql";

/** What a neutral text holds, without the semicolon that may end it; null for several statements. */
export function onlyStatementIn(neutral: string): string | null {
  const statement = neutral.trim().replace(/;\s*$/, "");
  return statement.includes(";") ? null : statement;
}

/**
 * How many statements somebody has typed, for either engine. A PostgreSQL statement with a semicolon
 * in a dollar quote counts as several and is refused whole.
 */
export function statementShape(sql: string): "empty" | "one" | "several" {
  const statement = onlyStatementIn(neutraliseSqlite(sql));
  if (statement === null) return "several";
  return statement === "" ? "empty" : "one";
}

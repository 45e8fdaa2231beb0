import type { Column } from "../../../shared/contract/tables";

/** The first pattern that fits decides. */
const KINDS: readonly [RegExp, Column["kind"]][] = [
  [/^$|blob|bytea/, "other"],
  [/bool/, "yes-no"],
  [/json|^array$|\[\]$/, "json"],
  [/date|time/, "date"],
  [/int|numeric|decimal|real|double|float|money|serial/, "number"],
  [/char|text|uuid|clob|string|citext|enum/, "text"],
];

/** What the screen shows a column as, by the name that the engine gives its type. */
export function columnKind(type: string): Column["kind"] {
  const name = type.toLowerCase();
  return KINDS.find(([pattern]) => pattern.test(name))?.[1] ?? "other";
}

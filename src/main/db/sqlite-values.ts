import type { Column } from "../../../shared/contract/tables";
import { numberCell } from "./cell";
import { ValueNotTaken } from "./local-db-error";
import { quoteIdentifier, textLiteral } from "./sql-text";
import { LARGEST_IN_SECONDS } from "./typed-time";

const NUMBER = /^\s*[+-]?(?:\d+(?:\.\d*)?|\.\d+)(?:e[+-]?\d+)?\s*$/i;

/** Whether a column of numbers turns this text into one. */
export function isSqliteNumber(text: string): boolean {
  return NUMBER.test(text);
}

export function notANumber({ name, kind }: Column): ValueNotTaken {
  return new ValueNotTaken(name, kind === "yes-no" ? "true" : "2.5");
}

/** All that reads like this value on the screen, which SQLite holds apart. */
export function sqliteLiterals(value: string, { kind }: Column): string[] {
  const text = textLiteral(value);
  // Bytes, and texts that hold a null byte, are read as literals of bytes.
  if (/^x'(?:[\da-f]{2})*'$/.test(value)) return [text, value, `cast(${value} as text)`];
  const isNumber = typeof numberCell(value) === "number" || /^-?[1-9]\d+$/.test(value);
  // A column with a type of its own turns the text into what it keeps.
  return kind === "other" && isNumber ? [text, value] : [text];
}

/** A column to be held against this value. For SQLite itself every number is less than any text. */
export function sqliteComparable(column: Column, value: string): string {
  const name = quoteIdentifier(column.name);
  if (isSqliteNumber(value)) return name;
  if (column.kind === "number") throw notANumber(column);
  if (column.kind !== "date") return name;
  // Some tools keep a time as the seconds or milliseconds since 1970.
  const seconds = `${name} / iif(abs(${name}) > ${LARGEST_IN_SECONDS}, 1000, 1)`;
  return `iif(typeof(${name}) = 'text', ${name}, datetime(${seconds}, 'unixepoch'))`;
}

import { binaryCell } from "../../../shared/binary-cell";
import { numberCell, textCell } from "./cell";

/** A value as SQLite keeps it, whatever its column's type. Of a key, bytes come as their literal. */
export function sqliteCell(value: unknown, isKey: boolean): unknown {
  if (typeof value === "string") return textCell(value);
  if (typeof value === "bigint") return numberCell(String(value));
  if (typeof value === "number") return Number.isFinite(value) ? value : String(value);
  if (!(value instanceof Uint8Array)) return value;
  return isKey ? `x'${Buffer.from(value).toString("hex")}'` : binaryCell(value.length);
}

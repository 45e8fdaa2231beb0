import { z } from "zod";
import { LONGEST_VALUE, MAX_ROWS, MOST_FILTERS } from "../data-limits";
import { textUpTo } from "./text";

export const tableRefSchema = z.object({ schema: z.string(), name: z.string() });
export type TableRef = z.infer<typeof tableRefSchema>;

const orderingSchema = z.object({ column: z.string(), direction: z.enum(["asc", "desc"]) });
export type Ordering = z.infer<typeof orderingSchema>;

export const rowFilterSchema = z.object({
  column: textUpTo(200),
  op: z.enum(["is", "is-not", "contains", "starts-with", "greater", "less", "empty", "not-empty"]),
  value: textUpTo(LONGEST_VALUE),
});
export type RowFilter = z.infer<typeof rowFilterSchema>;

export const rowFiltersSchema = rowFilterSchema.array().max(MOST_FILTERS);

/** The library's own record loses a column that is called "__proto__". */
export const rowSchema = z.custom<Record<string, unknown>>(
  (row) => typeof row === "object" && row !== null,
);
export type Row = z.infer<typeof rowSchema>;

/** As a row, with rules for the names of the columns and for their values. */
export function rowOf<Value extends z.ZodType>(name: z.ZodType<string>, value: Value) {
  const isOfTheForm = ([column, one]: [string, unknown]) =>
    name.safeParse(column).success && value.safeParse(one).success;
  return z.custom<Record<string, z.infer<Value>>>((row) => {
    const read = rowSchema.safeParse(row);
    return read.success && Object.entries(read.data).every(isOfTheForm);
  });
}

export const tableDescriptionSchema = z.object({
  columns: z
    .object({
      name: z.string(),
      kind: z.enum(["number", "text", "date", "yes-no", "json", "other"]),
      /** Part of what identifies a row. */
      key: z.boolean(),
      /** Only the database writes it. */
      generated: z.boolean().optional(),
    })
    .array(),
  /** How many rows pass the filters. */
  total: z.number(),
});
export type TableDescription = z.infer<typeof tableDescriptionSchema>;
export type Column = TableDescription["columns"][number];

/** Which table to describe, and which of its rows to count. */
export const filteredTableSchema = z.object({
  schema: z.string(),
  table: z.string(),
  filters: rowFiltersSchema.default([]),
});
export type FilteredTable = z.infer<typeof filteredTableSchema>;

export const pageOfRowsSchema = filteredTableSchema.extend({
  limit: z.int().positive().max(MAX_ROWS),
  offset: z.int().nonnegative(),
  orderBy: orderingSchema.nullable(),
});
export type PageOfRows = z.infer<typeof pageOfRowsSchema>;

import { z } from "zod";
import { textUpTo } from "./text";

export const tableRefSchema = z.object({ schema: z.string(), name: z.string() });
export type TableRef = z.infer<typeof tableRefSchema>;

export const orderingSchema = z.object({ column: z.string(), direction: z.enum(["asc", "desc"]) });
export type Ordering = z.infer<typeof orderingSchema>;

export const rowFilterSchema = z.object({
  column: textUpTo(200),
  op: z.enum(["is", "is-not", "contains", "starts-with", "greater", "less", "empty", "not-empty"]),
  value: textUpTo(1000),
});
export type RowFilter = z.infer<typeof rowFilterSchema>;

export const rowFiltersSchema = rowFilterSchema.array().max(20);

/** A row's values by the name of their column. */
export const rowSchema = z.record(z.string(), z.unknown());
export type Row = z.infer<typeof rowSchema>;

export const tableDescriptionSchema = z.object({
  columns: z
    .object({
      name: z.string(),
      kind: z.enum(["number", "text", "date", "yes-no", "json", "other"]),
      /** Part of what identifies a row. */
      key: z.boolean(),
    })
    .array(),
  /** How many rows pass the filters. */
  total: z.number(),
});
export type TableDescription = z.infer<typeof tableDescriptionSchema>;

/** Which table to describe, and which of its rows to count. */
export const filteredTableSchema = z.object({
  schema: z.string(),
  table: z.string(),
  filters: rowFiltersSchema.default([]),
});
export type FilteredTable = z.infer<typeof filteredTableSchema>;

export const pageOfRowsSchema = filteredTableSchema.extend({
  limit: z.int().positive().max(200),
  offset: z.int().nonnegative(),
  orderBy: orderingSchema.nullable(),
});
export type PageOfRows = z.infer<typeof pageOfRowsSchema>;

import { z } from "zod";
import { LONGEST_FIELD } from "../data-limits";
import { defineChannel } from "./define";
import { localDbFailureSchema } from "./local-db";
import { placeDbFailureSchema } from "./place-data";
import { rowOf } from "./tables";
import { textUpTo } from "./text";

const dataWhereSchema = z.enum(["local", "dev", "live"]);
export type DataWhere = z.infer<typeof dataWhereSchema>;

export const dataChangeResultSchema = z.discriminatedUnion("state", [
  z.object({ state: z.literal("saved") }),
  /** Without a key the row to change cannot be named. */
  z.object({ state: z.literal("no-key") }),
  z.object({ state: z.literal("row-gone") }),
  z.object({ state: z.literal("unknown-column") }),
  z.object({
    state: z.literal("failed"),
    // The local failures come first: under the same name they say more, which would be dropped.
    failure: z.union([localDbFailureSchema, placeDbFailureSchema]),
  }),
]);
export type DataChangeResult = z.infer<typeof dataChangeResultSchema>;

const tableToChangeSchema = z.object({
  projectId: z.string(),
  where: dataWhereSchema,
  schema: z.string(),
  table: z.string(),
});

/** Null stores the database's null. */
const newValueSchema = textUpTo(LONGEST_FIELD).nullable();

export const dataEditFieldChannel = defineChannel(
  "data:editField",
  tableToChangeSchema.extend({
    column: textUpTo(200),
    value: newValueSchema,
    /** Every key column of the table with the row's value in it. */
    key: rowOf(z.string(), textUpTo(10_000)),
    /** What the owner saw in the field, as it was read. Without it whatever stands there is replaced. */
    seen: z.unknown().optional(),
  }),
  dataChangeResultSchema,
);
export const dataInsertRowChannel = defineChannel(
  "data:insertRow",
  tableToChangeSchema.extend({ values: rowOf(textUpTo(200), newValueSchema) }),
  dataChangeResultSchema,
);

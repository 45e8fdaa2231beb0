import { z } from "zod";
import { doneSchema, emptySchema } from "./answers";
import { defineChannel, defineEvent } from "./define";
import { localDbRunResultSchema } from "./local-db";
import { rowFilterSchema, rowFiltersSchema, tableRefSchema } from "./tables";
import { textUpTo } from "./text";

/** What the Your-data screen shows; the core holds it and every window mirrors it. */
const dataConsoleSchema = z.object({
  projectId: z.string().nullable(),
  table: tableRefSchema.nullable(),
  /** The SQL console is on screen in place of a table. */
  onTheConsole: z.boolean(),
  sql: z.string(),
  answer: localDbRunResultSchema.nullable(),
  filters: rowFilterSchema.array().default([]),
  /** One more with each change: a window takes over a state that its own change did not produce. */
  revision: z.int().nonnegative(),
});
export type DataConsole = z.infer<typeof dataConsoleSchema>;

export const dataConsoleChannel = defineChannel("data:console", emptySchema, dataConsoleSchema);

/** A field left out keeps its value. */
export const dataConsoleSetChannel = defineChannel(
  "data:console-set",
  z.object({
    projectId: z.string(),
    table: tableRefSchema.nullable().optional(),
    onTheConsole: z.boolean().optional(),
    sql: textUpTo(4000).optional(),
    filters: rowFiltersSchema.optional(),
  }),
  doneSchema,
);

export const dataConsoleChangedEvent = defineEvent("data:console-changed", dataConsoleSchema);

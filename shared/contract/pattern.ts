import { z } from "zod";
import { defineChannel, defineEvent } from "./define";
import { projectRefSchema } from "./projects";

/** What an app must do so that Korvel can run it here and at its places. */
export const patternPartIdSchema = z.enum([
  "recognised",
  "starts",
  "start-uses-port",
  "runtime",
  "reads-database-url",
  "local-sqlite",
  "no-database-file-saved",
  "migrations",
  "migrate-command",
  "postgres-driver",
]);
export type PatternPartId = z.infer<typeof patternPartIdSchema>;

const patternPartSchema = z.object({
  id: patternPartIdSchema,
  ok: z.boolean(),
  /** For the owner, in the owner's language. */
  says: z.string(),
  /** For the assistant, in English. */
  fix: z.string(),
});
export type PatternPart = z.infer<typeof patternPartSchema>;

export const patternReportSchema = z.object({
  stack: z.enum(["node", "python", "unknown"]),
  /** An app for which it cannot be ruled out counts as keeping data. */
  data: z.enum(["keeps-data", "no-data"]),
  parts: patternPartSchema.array(),
  follows: z.boolean(),
  canRun: z.boolean(),
  startCommand: z.string().nullable(),
  migrateCommand: z.string().nullable(),
});
export type PatternReport = z.infer<typeof patternReportSchema>;

export const patternCheckChannel = defineChannel(
  "pattern:check",
  projectRefSchema,
  patternReportSchema,
);

export const patternChangedEvent = defineEvent("pattern:changed", projectRefSchema);

import { z } from "zod";
import { defineChannel } from "./define";
import { databaseKindSchema, envFileSourceSchema } from "./environment";
import { projectRefSchema } from "./projects";
import {
  filteredTableSchema,
  pageOfRowsSchema,
  rowSchema,
  tableDescriptionSchema,
  tableRefSchema,
} from "./tables";
import { textUpTo } from "./text";

/** Where the database was found: a settings file, or a file in the project's folder. */
const localDbOriginSchema = z.enum([".env", ".env.local", "folder"]);
export type LocalDbOrigin = z.infer<typeof localDbOriginSchema>;

const localDatabaseTargetSchema = z.discriminatedUnion("state", [
  z.object({ state: z.literal("no-project") }),
  z.object({ state: z.literal("folder-unavailable") }),
  z.object({ state: z.literal("none") }),
  /** Carries nothing of the setting's text, which holds the password. */
  z.object({ state: z.literal("setting-unreadable"), origin: envFileSourceSchema }),
  z.object({
    state: z.literal("unsupported-kind"),
    kind: databaseKindSchema,
    origin: envFileSourceSchema,
  }),
  /** Lives only inside the running app. */
  z.object({ state: z.literal("in-memory"), origin: envFileSourceSchema }),
  z.object({ state: z.literal("outside-project"), origin: localDbOriginSchema }),
  z.object({
    state: z.literal("sqlite"),
    file: z.string(),
    origin: localDbOriginSchema,
    otherFiles: z.string().array(),
  }),
  z.object({
    state: z.literal("postgres"),
    host: z.string().nullable(),
    port: z.int().nullable(),
    database: z.string().nullable(),
    origin: envFileSourceSchema,
  }),
]);
export type LocalDatabaseTarget = z.infer<typeof localDatabaseTargetSchema>;

/** What every read of the local database can answer in place of its result. */
const localDbFailureMembers = [
  z.object({ state: z.literal("nothing-to-open") }),
  z.object({ state: z.literal("file-missing"), file: z.string() }),
  z.object({ state: z.literal("file-permission-denied"), file: z.string() }),
  z.object({ state: z.literal("not-a-database"), file: z.string() }),
  /** To open the database would delete the file that its journal names. */
  z.object({ state: z.literal("journal-names-file"), file: z.string() }),
  z.object({
    state: z.literal("server-unreachable"),
    host: z.string().nullable(),
    port: z.int().nullable(),
  }),
  z.object({ state: z.literal("sign-in-rejected"), database: z.string().nullable() }),
  z.object({ state: z.literal("database-missing"), database: z.string().nullable() }),
  z.object({ state: z.literal("account-not-allowed"), database: z.string().nullable() }),
  z.object({ state: z.literal("table-gone") }),
  /** `detail` is the driver's message without its secrets. */
  z.object({ state: z.literal("cannot-open"), detail: z.string().optional() }),
  z.object({ state: z.literal("query-failed"), detail: z.string().optional() }),
  /** The owner has typed what this column does not keep. */
  z.object({ state: z.literal("value-not-taken"), column: z.string(), example: z.string() }),
  /** Does not repeat the name, which cannot be trusted. */
  z.object({ state: z.literal("unknown-column") }),
  z.object({ state: z.literal("several-statements") }),
  z.object({ state: z.literal("nothing-to-run") }),
  z.object({ state: z.literal("statement-too-long") }),
] as const;

export const localDbFailureSchema = z.discriminatedUnion("state", localDbFailureMembers);
export type LocalDbFailure = z.infer<typeof localDbFailureSchema>;

const localDbTablesResultSchema = z.discriminatedUnion("state", [
  z.object({ state: z.literal("tables"), tables: tableRefSchema.array() }),
  ...localDbFailureMembers,
]);
export type LocalDbTablesResult = z.infer<typeof localDbTablesResultSchema>;

export const localDbRowsResultSchema = z.discriminatedUnion("state", [
  z.object({ state: z.literal("rows"), rows: rowSchema.array() }),
  ...localDbFailureMembers,
]);
export type LocalDbRowsResult = z.infer<typeof localDbRowsResultSchema>;

const localDbDescribeResultSchema = z.discriminatedUnion("state", [
  z.object({ state: z.literal("described"), description: tableDescriptionSchema }),
  ...localDbFailureMembers,
]);
export type LocalDbDescribeResult = z.infer<typeof localDbDescribeResultSchema>;

export const localDbRunResultSchema = z.discriminatedUnion("state", [
  /** `more`: the statement has rows beyond these. */
  z.object({ state: z.literal("rows"), rows: rowSchema.array(), more: z.boolean() }),
  z.object({ state: z.literal("changed"), changed: z.int().nonnegative() }),
  ...localDbFailureMembers,
]);
export type LocalDbRunResult = z.infer<typeof localDbRunResultSchema>;

export const localDbDetectChannel = defineChannel(
  "localDb:detect",
  projectRefSchema,
  localDatabaseTargetSchema,
);
export const localDbTablesChannel = defineChannel(
  "localDb:tables",
  projectRefSchema,
  localDbTablesResultSchema,
);
export const localDbRowsChannel = defineChannel(
  "localDb:rows",
  pageOfRowsSchema.extend({ projectId: z.string() }),
  localDbRowsResultSchema,
);
export const localDbDescribeChannel = defineChannel(
  "localDb:describe",
  filteredTableSchema.extend({ projectId: z.string() }),
  localDbDescribeResultSchema,
);
export const localDbRunChannel = defineChannel(
  "localDb:run",
  z.object({ projectId: z.string(), sql: textUpTo(4000) }),
  localDbRunResultSchema,
);

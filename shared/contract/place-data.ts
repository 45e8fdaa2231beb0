/*
 * Defines the calls that read the database of Dev or Live: list its tables, fetch a page of rows,
 * describe a table. Each request names a project and a place, and each answer is a union told
 * apart by `state`. A success carries its own data, while the failures come from one shared list,
 * so a caller can handle them the same way after all three calls.
 */
import { z } from "zod";
import { defineChannel } from "./define";
import { placeNameSchema } from "./places";
import {
  filteredTableSchema,
  pageOfRowsSchema,
  rowSchema,
  tableDescriptionSchema,
  tableRefSchema,
} from "./tables";

/** What every read of Dev's or Live's database can answer in place of its result. */
const placeDbFailureMembers = [
  z.object({ state: z.literal("not-set-up") }),
  z.object({ state: z.literal("cli-missing") }),
  z.object({ state: z.literal("cli-unknown") }),
  /** `detail` is the database's own words without its secrets; absent when nothing connected. */
  z.object({ state: z.literal("cannot-open"), detail: z.string().optional() }),
  /** The trouble lies with Railway, not with the owner's app. */
  z.object({ state: z.literal("railway-refused") }),
  /** No failure: the screen offers to open it. */
  z.object({ state: z.literal("live-private") }),
  z.object({ state: z.literal("server-unreachable") }),
  z.object({ state: z.literal("sign-in-rejected") }),
  z.object({ state: z.literal("database-missing") }),
  z.object({ state: z.literal("account-not-allowed") }),
  z.object({ state: z.literal("table-gone") }),
  z.object({ state: z.literal("unknown-column") }),
  z.object({ state: z.literal("query-failed"), detail: z.string().optional() }),
  z.object({ state: z.literal("nothing-to-open") }),
] as const;

/**
 * The failures alone, for code that handles them apart from any one call. It is built from the
 * same list as the results below, so a state added there appears in all four unions.
 */
export const placeDbFailureSchema = z.discriminatedUnion("state", placeDbFailureMembers);
export type PlaceDbFailure = z.infer<typeof placeDbFailureSchema>;

/** The database that answered. */
const placeDbTargetSchema = z.object({ host: z.string(), port: z.int().positive() });
export type PlaceDbTarget = z.infer<typeof placeDbTargetSchema>;

/**
 * Spreading the failures keeps the union flat, so a single check of `state` separates `tables`
 * from every failure. A success state must not reuse a failure's name, because zod throws when two
 * members share a discriminator value.
 */
export const placeDbTablesResultSchema = z.discriminatedUnion("state", [
  z.object({
    state: z.literal("tables"),
    target: placeDbTargetSchema,
    tables: tableRefSchema.array(),
  }),
  ...placeDbFailureMembers,
]);
export type PlaceDbTablesResult = z.infer<typeof placeDbTablesResultSchema>;

const placeDbRowsResultSchema = z.discriminatedUnion("state", [
  z.object({ state: z.literal("rows"), target: placeDbTargetSchema, rows: rowSchema.array() }),
  ...placeDbFailureMembers,
]);
export type PlaceDbRowsResult = z.infer<typeof placeDbRowsResultSchema>;

/**
 * Unlike the other two results, a description does not say which host and port answered.
 */
const placeDbDescribeResultSchema = z.discriminatedUnion("state", [
  z.object({ state: z.literal("described"), description: tableDescriptionSchema }),
  ...placeDbFailureMembers,
]);
export type PlaceDbDescribeResult = z.infer<typeof placeDbDescribeResultSchema>;

const placeRefSchema = z.object({ projectId: z.string(), place: placeNameSchema });

export const placeDbTablesChannel = defineChannel(
  "places:dbTables",
  placeRefSchema,
  placeDbTablesResultSchema,
);
/**
 * Paging fields sit beside `projectId` and `place` in one flat object. With `extend`, a later
 * field of the same name would replace an earlier one, so the two shapes must not share names.
 */
export const placeDbRowsChannel = defineChannel(
  "places:dbRows",
  placeRefSchema.extend(pageOfRowsSchema.shape),
  placeDbRowsResultSchema,
);
export const placeDbDescribeChannel = defineChannel(
  "places:dbDescribe",
  placeRefSchema.extend(filteredTableSchema.shape),
  placeDbDescribeResultSchema,
);

/*
 * Defines how a folder's notes are listed, read, searched and found from a link. Each question
 * names the folder by its path, and files are named relative to it. A `relativePath` from a list
 * or a search can therefore go straight into a read of the same folder.
 */
import { z } from "zod";
import { defineChannel } from "./define";

const docEntrySchema = z.object({ relativePath: z.string(), name: z.string() });
export type DocEntry = z.infer<typeof docEntrySchema>;

const docMatchSchema = docEntrySchema.extend({
  where: z.enum(["name", "contents", "both"]),
});
export type DocMatch = z.infer<typeof docMatchSchema>;

/**
 * With `truncated` set, the list is not the whole folder, so a file's absence from it proves
 * nothing.
 */
const docsListSchema = z.object({ files: docEntrySchema.array(), truncated: z.boolean() });
export type DocsList = z.infer<typeof docsListSchema>;

const docsSearchResultSchema = z.object({
  files: docMatchSchema.array(),
  truncated: z.boolean(),
  /** False when some notes could be matched by their name only. */
  readEverything: z.boolean(),
});
export type DocsSearchResult = z.infer<typeof docsSearchResultSchema>;

/**
 * A file that can't be shown is an ordinary answer here, not an error. `content` exists only under
 * "ok", so a caller must look at `state` first.
 */
const docsReadResultSchema = z.discriminatedUnion("state", [
  z.object({ state: z.literal("ok"), content: z.string() }),
  z.object({ state: z.literal("too-large"), sizeBytes: z.number() }),
  z.object({ state: z.literal("missing") }),
  z.object({ state: z.literal("unreadable") }),
]);
export type DocsReadResult = z.infer<typeof docsReadResultSchema>;

const folderSchema = z.object({ path: z.string() });

export const docsListChannel = defineChannel("docs:list", folderSchema, docsListSchema);
export const docsReadChannel = defineChannel(
  "docs:read",
  folderSchema.extend({ relativePath: z.string() }),
  docsReadResultSchema,
);
export const docsSearchChannel = defineChannel(
  "docs:search",
  folderSchema.extend({ query: z.string() }),
  docsSearchResultSchema,
);
/**
 * Null leaves room for a link that leads to no file, without failing the call.
 */
export const docsResolveChannel = defineChannel(
  "docs:resolve",
  folderSchema.extend({ linkText: z.string() }),
  z.object({ relativePath: z.string().nullable() }),
);

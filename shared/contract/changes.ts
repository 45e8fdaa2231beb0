import { z } from "zod";
import { defineChannel } from "./define";
import { projectRefSchema } from "./projects";

/** A file of the work that no version holds yet. */
const workChangeSchema = z.object({
  name: z.string(),
  how: z.enum(["new", "changed", "gone"]),
});
export type WorkChange = z.infer<typeof workChangeSchema>;

const diffLineSchema = z.object({
  /** "place" marks where in the file the next lines are; "note" stands for a file that is no text. */
  kind: z.enum(["added", "removed", "kept", "place", "note"]),
  text: z.string(),
  oldNo: z.number().nullable(),
  newNo: z.number().nullable(),
});
export type DiffLine = z.infer<typeof diffLineSchema>;

const fileChangeSchema = z.object({
  name: z.string(),
  wasCalled: z.string().nullable(),
  kind: z.enum(["added", "removed", "renamed", "changed"]),
  lines: diffLineSchema.array(),
  /** The lines were cut at their limit. */
  shortened: z.boolean(),
  plus: z.number(),
  minus: z.number(),
});
export type FileChange = z.infer<typeof fileChangeSchema>;

export const whichVersionSchema = z.discriminatedUnion("kind", [
  z.object({ kind: z.literal("kept"), sha: z.string() }),
  z.object({ kind: z.literal("save"), id: z.string() }),
  z.object({ kind: z.literal("unsaved") }),
]);
export type WhichVersion = z.infer<typeof whichVersionSchema>;

const changesSchema = z.object({
  files: fileChangeSchema.array(),
  /** The list of files was cut. */
  shortened: z.boolean(),
});
export type Changes = z.infer<typeof changesSchema>;

export const historyChangedNowChannel = defineChannel(
  "history:changedNow",
  projectRefSchema,
  workChangeSchema.array(),
);
export const historyChangesChannel = defineChannel(
  "history:changes",
  z.object({ projectId: z.string(), of: whichVersionSchema }),
  changesSchema,
);

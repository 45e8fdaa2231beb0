/*
 * Defines the question `notes:read` and its answer: a project's notes or null, with two flags that
 * are set whether or not there are notes.
 */
import { z } from "zod";
import { defineChannel } from "./define";
import { projectRefSchema } from "./projects";

const appNotesTableSchema = z.object({ name: z.string(), holds: z.string().optional() });

/**
 * Notes with any version but 1 don't parse. The other fields may be left out.
 */
export const appNotesDataSchema = z.object({
  version: z.literal(1),
  purpose: z.string().optional(),
  /** The app's public address. */
  published: z.string().optional(),
  localAddress: z.string().optional(),
  tables: appNotesTableSchema.array().optional(),
  updatedAt: z.string().optional(),
});
export type AppNotesData = z.infer<typeof appNotesDataSchema>;

/**
 * When `notes` is null, `unreadable` tells a file that can't be used from no notes at all.
 */
const appNotesSchema = z.object({
  notes: appNotesDataSchema.nullable(),
  /** A notes file is there and cannot be used. */
  unreadable: z.boolean(),
  localAddressAnswers: z.boolean(),
});
export type AppNotes = z.infer<typeof appNotesSchema>;

export const appNotesChannel = defineChannel("notes:read", projectRefSchema, appNotesSchema);

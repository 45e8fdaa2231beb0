/*
 * Messages about updates between two sides of the program. One union tells how far an update has
 * come, and a status pairs that state with `current`. The status and check channels answer with
 * this same status and the changed event carries it, so one reader can serve all three.
 */
import { z } from "zod";
import { doneSchema, emptySchema } from "./answers";
import { defineChannel, defineEvent } from "./define";

/**
 * `version` exists only while downloading or ready, so narrow on `kind` before reading it.
 */
export const updateStateSchema = z.discriminatedUnion("kind", [
  /** Not a packaged build, which looks for no updates. */
  z.object({ kind: z.literal("dev") }),
  z.object({ kind: z.literal("idle") }),
  z.object({ kind: z.literal("checking") }),
  z.object({ kind: z.literal("up-to-date") }),
  z.object({ kind: z.literal("downloading"), version: z.string(), percent: z.number() }),
  z.object({ kind: z.literal("ready"), version: z.string() }),
  z.object({ kind: z.literal("failed"), message: z.string() }),
]);
export type UpdateState = z.infer<typeof updateStateSchema>;

const updateStatusSchema = z.object({ current: z.string(), state: updateStateSchema });
export type UpdateStatus = z.infer<typeof updateStatusSchema>;

export const updateStatusChannel = defineChannel("update:status", emptySchema, updateStatusSchema);
export const updateCheckChannel = defineChannel("update:check", emptySchema, updateStatusSchema);
export const updateInstallChannel = defineChannel("update:install", emptySchema, doneSchema);

export const updateChangedEvent = defineEvent("update:changed", updateStatusSchema);

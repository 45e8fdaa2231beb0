import { z } from "zod";

/** Nothing to say: the input of most channels that concern the whole of Korvel. */
export const emptySchema = z.object({});

/** The answer of a command that either fails or has nothing to report. */
export const doneSchema = z.object({ ok: z.literal(true) });
export type Done = z.infer<typeof doneSchema>;
export const done: Done = { ok: true };

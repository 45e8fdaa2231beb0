import { z } from "zod";

/** The input of a channel that asks for nothing in particular. */
export const emptySchema = z.object({});

/** The answer of a command that either fails or has nothing to report. */
export const doneSchema = z.object({ ok: z.literal(true) });
export type Done = z.infer<typeof doneSchema>;

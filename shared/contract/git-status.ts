import { z } from "zod";
import { defineChannel } from "./define";

const gitStatusSchema = z.object({
  /** The newest version's id; null while there is none, and a null never equals another. */
  head: z.string().nullable(),
  branch: z.string(),
  upstream: z.string().nullable(),
  ahead: z.number(),
  behind: z.number(),
  staged: z.number(),
  unstaged: z.number(),
  untracked: z.number(),
  /** Counted here alone, since the screens word a conflict apart. */
  conflicted: z.number(),
  isClean: z.boolean(),
});
export type GitStatus = z.infer<typeof gitStatusSchema>;

const gitLogEntrySchema = z.object({
  sha: z.string(),
  shortSha: z.string(),
  subject: z.string(),
  author: z.string(),
  date: z.string(),
});
export type GitLogEntry = z.infer<typeof gitLogEntrySchema>;

export const gitStatusChannel = defineChannel(
  "git:status",
  z.object({ path: z.string() }),
  gitStatusSchema,
);
export const gitLogChannel = defineChannel(
  "git:log",
  z.object({ path: z.string(), limit: z.int().positive().max(100) }),
  gitLogEntrySchema.array(),
);

import { z } from "zod";
import { defineChannel } from "./define";
import { projectRefSchema } from "./projects";

/** What became of each file that Korvel keeps in a project's folder. */
const scaffoldReportSchema = z.object({
  added: z.string().array(),
  updated: z.string().array(),
  kept: z.string().array(),
  /** Edited by the owner. */
  skipped: z.string().array(),
  /** Not written: a symbolic link on the way leads out of the folder. */
  refused: z.string().array(),
  pointers: z.object({ file: z.string(), status: z.enum(["added", "existing"]) }).array(),
});
export type ScaffoldReport = z.infer<typeof scaffoldReportSchema>;

export const scaffoldEnsureChannel = defineChannel(
  "scaffold:ensure",
  projectRefSchema,
  scaffoldReportSchema,
);

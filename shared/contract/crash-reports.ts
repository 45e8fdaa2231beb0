import { z } from "zod";
import { emptySchema } from "./answers";
import { defineChannel } from "./define";

const crashReportsSchema = z.object({
  /** The owner's setting. */
  on: z.boolean(),
  /** Whether reports are really sent: the environment can keep them off. */
  active: z.boolean(),
});
export type CrashReports = z.infer<typeof crashReportsSchema>;

export const crashReportsGetChannel = defineChannel(
  "crash-reports:get",
  emptySchema,
  crashReportsSchema,
);
export const crashReportsSetChannel = defineChannel(
  "crash-reports:set",
  crashReportsSchema.pick({ on: true }),
  crashReportsSchema,
);

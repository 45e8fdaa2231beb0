import { z } from "zod";
import { emptySchema } from "./answers";
import { defineChannel } from "./define";

/** Whether git can run on this computer. */
const gitReadinessSchema = z.discriminatedUnion("state", [
  z.object({ state: z.literal("ready"), version: z.string() }),
  /** Korvel can ask the system to install it. */
  z.object({ state: z.literal("can-ask") }),
  z.object({ state: z.literal("cannot-ask") }),
  /** Git answers on Windows, but the Git Bash that belongs to it is missing. */
  z.object({ state: z.literal("no-git-bash") }),
  /** Never to be shown as git being absent. */
  z.object({ state: z.literal("unknown"), detail: z.string() }),
]);
export type GitReadiness = z.infer<typeof gitReadinessSchema>;

const gitAskOutcomeSchema = z.discriminatedUnion("state", [
  z.object({ state: z.literal("ready"), version: z.string() }),
  z.object({ state: z.literal("nothing-to-ask"), version: z.string() }),
  z.object({ state: z.literal("not-finished") }),
  z.object({ state: z.literal("cannot-ask"), detail: z.string() }),
]);
export type GitAskOutcome = z.infer<typeof gitAskOutcomeSchema>;

export const gitReadinessChannel = defineChannel("git:readiness", emptySchema, gitReadinessSchema);
export const gitAskChannel = defineChannel("git:ask", emptySchema, gitAskOutcomeSchema);

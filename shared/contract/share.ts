import { z } from "zod";
import { defineChannel, defineEvent } from "./define";
import { projectRefSchema } from "./projects";

export const shareStateSchema = z.discriminatedUnion("state", [
  /** Where every project starts and returns to; no failure. */
  z.object({ state: z.literal("no-link") }),
  /** Korvel fetches its own copy of `cloudflared`, once. */
  z.object({ state: z.literal("getting-ready") }),
  z.object({ state: z.literal("making-link") }),
  /** `address` is as `cloudflared` printed it, never put together here. */
  z.object({ state: z.literal("live"), address: z.string() }),
  z.object({ state: z.literal("could-not-join-up") }),
  /** Visitors cannot reach the app, although it answers on this computer. */
  z.object({ state: z.literal("nothing-getting-through") }),
  z.object({ state: z.literal("nothing-to-share") }),
  z.object({ state: z.literal("stopped-with-the-app") }),
  /** The app answers on another port than the link was made for. */
  z.object({ state: z.literal("stopped-the-number-moved") }),
  z.object({ state: z.literal("could-not-make-one"), detail: z.string() }),
  z.object({ state: z.literal("could-not-get-ready"), detail: z.string() }),
]);
export type ShareState = z.infer<typeof shareStateSchema>;

export const shareStatusChannel = defineChannel("share:status", projectRefSchema, shareStateSchema);
export const shareStartChannel = defineChannel("share:start", projectRefSchema, shareStateSchema);
export const shareAppAnswersChannel = defineChannel(
  "share:appAnswers",
  projectRefSchema,
  z.object({ answering: z.boolean() }),
);
export const shareStopChannel = defineChannel("share:stop", projectRefSchema, shareStateSchema);

export const shareProgressEvent = defineEvent(
  "share:progress",
  projectRefSchema.extend({ state: shareStateSchema }),
);

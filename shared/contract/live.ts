import { z } from "zod";
import { defineChannel } from "./define";
import { projectRefSchema } from "./projects";

/** Whether this computer can reach Live's database. */
const liveStatusSchema = z.discriminatedUnion("state", [
  z.object({ state: z.literal("closed") }),
  z.object({
    state: z.literal("open"),
    address: z.object({ host: z.string(), port: z.number() }),
    /** In milliseconds since the Unix epoch; every use moves it on. */
    closesAt: z.number(),
  }),
  z.object({ state: z.literal("could-not-open") }),
]);
export type LiveStatus = z.infer<typeof liveStatusSchema>;

export const liveStatusChannel = defineChannel("live:status", projectRefSchema, liveStatusSchema);
export const liveOpenChannel = defineChannel("live:open", projectRefSchema, liveStatusSchema);
export const liveCloseChannel = defineChannel("live:close", projectRefSchema, liveStatusSchema);
export const liveKeepOpenChannel = defineChannel(
  "live:keepOpen",
  projectRefSchema,
  liveStatusSchema,
);

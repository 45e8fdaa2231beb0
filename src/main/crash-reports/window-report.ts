import type { Event } from "@sentry/core";
import { z } from "zod";

/** The events in an envelope of the window's client. */
export const windowReportSchema = z
  .tuple([
    z.object({ type: z.enum(["event", "transaction"]) }),
    z.custom<Event>((payload) => z.looseObject({}).safeParse(payload).success),
  ])
  .array()
  .transform((items) => items.map(([, event]) => event));

import { z } from "zod";

/** What the bridge in the page tells the shell. */
export const pageMessageSchema = z.discriminatedUnion("kind", [
  z.object({
    kind: z.literal("call"),
    id: z.int(),
    channel: z.coerce.string(),
    input: z.unknown(),
  }),
  /** The page's listeners are done with these events. */
  z.object({ kind: z.literal("heard"), events: z.int().array() }),
  z.object({ kind: z.literal("loaded") }),
  z.object({ kind: z.literal("drawn") }),
  /** The window's focus, size or state may be another one. */
  z.object({ kind: z.literal("window-changed"), hasFocus: z.boolean() }),
]);
export type PageMessage = z.infer<typeof pageMessageSchema>;

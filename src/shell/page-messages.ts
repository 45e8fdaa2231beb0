import { z } from "zod";
import { viewMessageSchema } from "./web-views/view-messages";

const dispositionSchema = z.enum([
  "foreground-tab",
  "background-tab",
  "new-window",
  "save-to-disk",
  "other",
]);

/** What the bridge in the page tells the shell. */
export const pageMessageSchema = z.discriminatedUnion("kind", [
  z.object({
    kind: z.literal("call"),
    id: z.int(),
    channel: z.coerce.string(),
    input: z.unknown(),
  }),
  /** What the page tells the core without an answer. */
  z.object({ kind: z.literal("report"), report: z.unknown() }),
  /** The page's listeners are done with these events. */
  z.object({ kind: z.literal("heard"), events: z.int().array() }),
  z.object({ kind: z.literal("loaded") }),
  z.object({ kind: z.literal("drawn") }),
  /** The window's size or state may be another one too. */
  z.object({
    kind: z.literal("window-changed"),
    hasFocus: z.boolean(),
    prefersDark: z.boolean(),
  }),
  /** The page would have left for an address that the browser does not ask about. */
  z.object({ kind: z.literal("navigation-refused"), address: z.string() }),
  z.object({
    kind: z.literal("window-asked"),
    address: z.string(),
    disposition: dispositionSchema,
  }),
  /** Where they lie only the shell can find out. */
  z.object({ kind: z.literal("files-dropped") }),
  z.object({ kind: z.literal("folder-opened"), path: z.string() }),
  z.object({ kind: z.literal("folder-named"), name: z.string() }),
  z.object({ kind: z.literal("folder-chosen"), path: z.string().nullable() }),
  z.object({ kind: z.literal("question-answered"), button: z.int() }),
  z.object({ kind: z.literal("shortcut"), action: z.enum(["quit", "minimise"]) }),
  z.object({ kind: z.literal("menu-asked"), isForText: z.boolean() }),
  z.object({ kind: z.literal("menu-chosen"), menu: z.int(), item: z.int() }),
  z.object({ kind: z.literal("web-view"), view: z.int(), message: viewMessageSchema }),
]);
export type PageMessage = z.infer<typeof pageMessageSchema>;

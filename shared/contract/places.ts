import { z } from "zod";
import { defineChannel } from "./define";
import { projectRefSchema, railwayPlaceSchema } from "./projects";

export const placeNameSchema = z.enum(["dev", "live"]);
export type PlaceName = z.infer<typeof placeNameSchema>;

/** The same in every language. */
export const DISPLAY_NAME: Record<PlaceName, string> = { dev: "Dev", live: "Live" };

const placeSchema = z.object({
  name: placeNameSchema,
  railway: railwayPlaceSchema.nullable(),
});
export type Place = z.infer<typeof placeSchema>;

/** What the place's latest deployment is doing; `which` and `because` hold Railway's own word. */
const storeStateSchema = z.discriminatedUnion("kind", [
  z.object({ kind: z.literal("none") }),
  z.object({ kind: z.literal("working"), which: z.string(), since: z.string().nullable() }),
  z.object({ kind: z.literal("there") }),
  z.object({ kind: z.literal("resting") }),
  z.object({ kind: z.literal("failed"), which: z.string() }),
  z.object({ kind: z.literal("waiting") }),
  z.object({ kind: z.literal("gone") }),
  z.object({ kind: z.literal("unreadable"), because: z.string() }),
  /** The place could be read and has simply never received the app. */
  z.object({ kind: z.literal("never-sent") }),
]);
export type StoreState = z.infer<typeof storeStateSchema>;

/** The migrations that have not run at a place, in the project's order. */
const migrationNamesSchema = z.union([z.literal("unknown"), z.string().array()]);
export type MigrationNames = z.infer<typeof migrationNamesSchema>;

export const placeStateSchema = z.object({
  place: placeSchema,
  store: storeStateSchema,
  behind: migrationNamesSchema,
});
export type PlaceState = z.infer<typeof placeStateSchema>;

const placesSchema = z.object({ dev: placeStateSchema, live: placeStateSchema });
export type Places = z.infer<typeof placesSchema>;

export const placesReadChannel = defineChannel("places:read", projectRefSchema, placesSchema);

/** What Railway has written about the newest deployment, the oldest line first. */
export const placeLogChannel = defineChannel(
  "places:log",
  projectRefSchema.extend({ place: placeNameSchema }),
  z.object({ lines: z.string().array() }),
);

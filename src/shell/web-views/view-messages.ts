import { z } from "zod";
import type { Bounds } from "../shell";
import { fieldChangeSchema, filesChosenSchema, type PageField } from "./page-field";
import { type PageQuestion, pageAnswerSchema } from "./page-questions";

/** What is on its way between the owner's clipboard and the page's. */
const clippingSchema = z.object({ text: z.string(), html: z.string() });
export type Clipping = z.infer<typeof clippingSchema>;

export type Spot = { x: number; y: number };

/** What is told from within the page that the picture shows. */
export const pageNewsSchema = z.discriminatedUnion("kind", [
  z.object({
    kind: z.literal("pointer"),
    shape: z.string().regex(/^[a-z-]+$/),
    title: z.string(),
  }),
  z.object({ kind: z.literal("copied"), clipping: clippingSchema }),
  /** The owner has gone past the page's last field, or before its first. */
  z.object({ kind: z.literal("left"), isBackwards: z.boolean() }),
  /** The page has given something the focus by itself. */
  z.object({ kind: z.literal("focused") }),
  /** Something fills the whole page now, or does no longer, in the size that its own browser has. */
  z.object({ kind: z.literal("fullscreen") }),
]);
export type PageNews = z.infer<typeof pageNewsSchema>;

/** What the bridge does with the picture of a web view. */
export type ViewOrder =
  | { kind: "place"; bounds: Bounds; isVisible: boolean; background: string }
  | Exclude<PageNews, { kind: "focused" | "fullscreen" }>
  /** The lower end of the text cursor. */
  | { kind: "caret"; spot: Spot }
  /** What is chosen in this field comes back with its id. */
  | { kind: "field"; id: string; field: PageField; bounds: Bounds }
  /** Null takes the question away again. */
  | { kind: "question"; question: PageQuestion | null }
  /** What edits the text under the pointer. */
  | { kind: "menu" }
  | { kind: "closed" };

const keySchema = z.object({
  kind: z.literal("key"),
  type: z.enum(["down", "up"]),
  key: z.string(),
  code: z.string(),
  keyCode: z.int(),
  location: z.int(),
  isRepeat: z.boolean(),
  modifiers: z.int(),
  /** What the key types. */
  text: z.string(),
  /** What it does to a text, where the page's browser does not know it by itself. */
  command: z.string().nullable(),
});

const at = { x: z.number(), y: z.number(), modifiers: z.int() };

/** What the owner does there. Places are those of the page. */
export const viewMessageSchema = z.discriminatedUnion("kind", [
  z.object({
    kind: z.literal("seen"),
    /** How many of the screen's dots make a pixel of the window, or null while the window is hidden. */
    density: z.number().positive().nullable(),
    /** The owner has touched the window in the last minutes. */
    isAttended: z.boolean(),
  }),
  z.object({
    kind: z.literal("focus"),
    hasFocus: z.boolean(),
    /** The Tab key has led there. */
    tab: z.enum(["forwards", "backwards"]).nullable(),
  }),
  z.object({
    kind: z.literal("mouse"),
    type: z.enum(["mousePressed", "mouseReleased", "mouseMoved"]),
    ...at,
    button: z.enum(["none", "left", "middle", "right", "back", "forward"]),
    buttons: z.int(),
    clickCount: z.int(),
  }),
  z.object({ kind: z.literal("wheel"), ...at, deltaX: z.number(), deltaY: z.number() }),
  keySchema,
  /** The keys that reload a page, and those that close its tab. */
  z.object({ kind: z.literal("reload") }),
  z.object({ kind: z.literal("close") }),
  /** Typed without a key of its own, as with an input method or by speaking. */
  z.object({ kind: z.literal("text"), text: z.string() }),
  z.object({ kind: z.literal("composing"), text: z.string(), start: z.int(), end: z.int() }),
  z.object({
    kind: z.literal("pasted"),
    clipping: clippingSchema,
    /** As a data address. */
    picture: z.string().nullable(),
    key: keySchema,
  }),
  /** Files from elsewhere. Where they lie is known once they are dropped. */
  z.object({
    kind: z.literal("files-dragged"),
    type: z.enum(["dragEnter", "dragOver", "drop"]),
    ...at,
    addresses: z.string().array(),
  }),
  fieldChangeSchema,
  filesChosenSchema,
  pageAnswerSchema,
]);
export type ViewMessage = z.infer<typeof viewMessageSchema>;

import { z } from "zod";

export const appearanceSchema = z.enum(["light", "dark"]);
export type Appearance = z.infer<typeof appearanceSchema>;

/** The colour behind the page, also before a page has drawn anything. */
export const PANE_BACKGROUND = { light: "#f2f5fd", dark: "#090e22" } as const;

export const TOP_ROW_HEIGHT = 52;
export const TOP_ROW_PADDING = 24;
export const CLEAR_OF_THE_BUTTONS = 16;

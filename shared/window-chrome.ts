import { z } from "zod";

export const appearanceSchema = z.enum(["light", "dark"]);
export type Appearance = z.infer<typeof appearanceSchema>;

/** The colour behind the page, also before a page has drawn anything. */
export const PANE_BACKGROUND = { light: "#f2f5fd", dark: "#090e22" } as const;
export const TITLE_BAR_SYMBOL = { light: "#16204a", dark: "#eaf0ff" } as const;

export const TOP_ROW_HEIGHT = 52;
export const TOP_ROW_PADDING = 24;
/** Where the window buttons of macOS end, measured from the window's left edge. */
const WINDOW_BUTTONS = { right: 72 } as const;
export const CLEAR_OF_THE_BUTTONS = 16;

export function leftRoomInTheTopRow({ mac, fullScreen }: { mac: boolean; fullScreen: boolean }) {
  return mac && !fullScreen ? WINDOW_BUTTONS.right + CLEAR_OF_THE_BUTTONS : TOP_ROW_PADDING;
}

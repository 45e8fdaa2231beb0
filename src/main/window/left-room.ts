import { CLEAR_OF_THE_BUTTONS, TOP_ROW_PADDING } from "../../../shared/window-chrome";
import type { ShellWindow, ShellWindows } from "../../shell/shell";

/** Where the window buttons of macOS end, measured from the window's left edge. */
const WINDOW_BUTTONS_RIGHT = 72;

type Needs = { windows: Pick<ShellWindows, "haveButtonsOverPage">; platform: string };

/** Only macOS has a window's buttons on the left, and hides them in full screen. */
export function leftRoomFor(window: ShellWindow | null, { windows, platform }: Needs): number {
  const fullScreen = window !== null && !window.isDestroyed() && window.isFullScreen();
  const hasButtons = platform === "darwin" && windows.haveButtonsOverPage && !fullScreen;
  return hasButtons ? WINDOW_BUTTONS_RIGHT + CLEAR_OF_THE_BUTTONS : TOP_ROW_PADDING;
}

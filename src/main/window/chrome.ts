import {
  type Appearance,
  CLEAR_OF_THE_BUTTONS,
  PANE_BACKGROUND,
  TITLE_BAR_SYMBOL,
  TOP_ROW_HEIGHT,
  TOP_ROW_PADDING,
} from "../../../shared/window-chrome";
import type { ShellWindow, ShellWindows, TitleBarOverlay, WindowChrome } from "../../shell/shell";

/** Where the window buttons of macOS end, measured from the window's left edge. */
const WINDOW_BUTTONS_RIGHT = 72;

function titleBarOverlayFor(appearance: Appearance): TitleBarOverlay {
  return {
    color: PANE_BACKGROUND[appearance],
    symbolColor: TITLE_BAR_SYMBOL[appearance],
    height: TOP_ROW_HEIGHT,
  };
}

export function windowChrome(platform: string, appearance: Appearance = "light"): WindowChrome {
  if (platform === "darwin") return { titleBar: "hidden-inset" };
  if (platform === "win32") return { titleBar: "hidden", overlay: titleBarOverlayFor(appearance) };
  return {};
}

type Needs = { windows: Pick<ShellWindows, "haveButtonsOverPage">; platform: string };

/** Only macOS has a window's buttons on the left, and hides them in full screen. */
export function leftRoomFor(window: ShellWindow | null, { windows, platform }: Needs): number {
  const fullScreen = window !== null && !window.isDestroyed() && window.isFullScreen();
  const hasButtons = platform === "darwin" && windows.haveButtonsOverPage && !fullScreen;
  return hasButtons ? WINDOW_BUTTONS_RIGHT + CLEAR_OF_THE_BUTTONS : TOP_ROW_PADDING;
}

type Windows = Pick<ShellWindows, "all" | "keepAppearance">;

export function paintWindows(windows: Windows, platform: string, appearance: Appearance): void {
  windows.keepAppearance(appearance);
  // Only Windows draws its buttons over the page, in colours that the application gives.
  if (platform !== "win32") return;
  for (const window of windows.all()) {
    if (!window.isDestroyed()) window.setTitleBarOverlay(titleBarOverlayFor(appearance));
  }
}

import {
  type Appearance,
  leftRoomInTheTopRow,
  PANE_BACKGROUND,
  TITLE_BAR_SYMBOL,
  TOP_ROW_HEIGHT,
} from "../../../shared/window-chrome";
import type { ShellWindow, ShellWindows, TitleBarOverlay, WindowChrome } from "../../shell/shell";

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

export function leftRoomFor(window: ShellWindow | null, platform: string): number {
  const fullScreen = window !== null && !window.isDestroyed() && window.isFullScreen();
  return leftRoomInTheTopRow({ mac: platform === "darwin", fullScreen });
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

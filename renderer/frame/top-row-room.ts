import { useQuery } from "@tanstack/react-query";
import { CLEAR_OF_THE_BUTTONS, TOP_ROW_PADDING } from "../../shared/window-chrome";
import { windowChromeQuery } from "../queries";

type ButtonsOverPage = { visible: boolean; getTitlebarAreaRect(): DOMRect };

/** Windows draws a window's buttons over its page only where the title bar is given up for that. */
export function rightRoomInTheTopRow(): number {
  const { windowControlsOverlay } = navigator as { windowControlsOverlay?: ButtonsOverPage };
  if (!windowControlsOverlay?.visible) return TOP_ROW_PADDING;
  const { right } = windowControlsOverlay.getTitlebarAreaRect();
  return window.innerWidth - right + CLEAR_OF_THE_BUTTONS;
}

/** Follows the window in and out of full screen, where macOS hides its buttons. */
export function useLeftRoomInTheTopRow(): number {
  return useQuery(windowChromeQuery).data?.leftRoom ?? TOP_ROW_PADDING;
}

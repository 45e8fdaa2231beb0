import { useEffect, useState } from "react";
import { windowChromeChannel, windowChromeEvent } from "../../shared/contract/window-chrome";
import { getPlatform } from "../../shared/texts/lookup";
import {
  CLEAR_OF_THE_BUTTONS,
  leftRoomInTheTopRow,
  TOP_ROW_PADDING,
} from "../../shared/window-chrome";
import { call, follow, subscribe } from "../core";

/** Where the window does not tell how wide the buttons of Windows are. */
const CAPTION_BUTTONS_WIDTH = 138;

type TitlebarArea = { getTitlebarAreaRect(): DOMRect };

export function rightRoomInTheTopRow(platform: string): number {
  if (platform !== "win32") return TOP_ROW_PADDING;
  const { windowControlsOverlay } = navigator as { windowControlsOverlay?: TitlebarArea };
  const area = windowControlsOverlay?.getTitlebarAreaRect();
  const buttons = area?.width ? window.innerWidth - area.x - area.width : CAPTION_BUTTONS_WIDTH;
  return buttons + CLEAR_OF_THE_BUTTONS;
}

function firstGuess(platform: string): number {
  return leftRoomInTheTopRow({ mac: platform === "darwin", fullScreen: false });
}

/** Follows the window in and out of full screen, where macOS hides its buttons. */
export function useLeftRoomInTheTopRow(): number {
  const [leftRoom, setLeftRoom] = useState(() => firstGuess(getPlatform()));

  useEffect(
    () =>
      follow({
        ask: () => call(windowChromeChannel, {}),
        listen: (tell) => subscribe(windowChromeEvent, tell),
        tell: (chrome) => setLeftRoom(chrome.leftRoom),
      }),
    [],
  );

  return leftRoom;
}

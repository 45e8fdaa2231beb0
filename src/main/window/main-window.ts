import { windowChromeEvent } from "../../../shared/contract/window-chrome";
import type { Shell, ShellWindow } from "../../shell/shell";
import { pushTo } from "../ipc/push";
import { leftRoomFor, windowChrome } from "./chrome";
import { WINDOW_SIZE } from "./window-size";

/** The layout's own floor, so that nothing in the top row flows under Windows' window buttons. */
const WINDOW_MINIMUM = { width: 840, height: 600 };

type Needs = {
  shell: Shell;
  platform: string;
  pageAddress: string;
  /** What each new window is told of, and what ends with it. */
  attach: ((window: ShellWindow) => void)[];
};

export function createMainWindow({ shell, platform, pageAddress, attach }: Needs) {
  return function createWindow(): void {
    const window = shell.windows.create({
      ...WINDOW_SIZE,
      minimum: WINDOW_MINIMUM,
      title: "Korvel",
      chrome: windowChrome(platform, shell.system.appearance()),
    });
    window.onReadyToShow(window.show);
    // A page that does not load leaves nothing to tell it to.
    window.load(pageAddress).catch(() => {});

    window.onFullScreenChange(() => {
      pushTo(window, windowChromeEvent, { leftRoom: leftRoomFor(window, platform) });
    });
    for (const attachTo of attach) attachTo(window);
  };
}

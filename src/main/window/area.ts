import { windowChromeEvent } from "../../../shared/contract/window-chrome";
import type { Shell } from "../../shell/shell";
import type { Area } from "../area";
import { pushTo } from "../ipc/push";
import { registerWindow } from "./channels";
import { leftRoomFor } from "./left-room";
import { offerMoveToApplications } from "./move-to-applications";

export function createWindowArea(shell: Shell, platform: string): Area {
  return {
    start: () => offerMoveToApplications(shell, platform),
    channels: (registry) => registerWindow(registry, { shell, platform }),
    windowOpened(window) {
      window.onFullScreenChange(() => {
        const leftRoom = leftRoomFor(window, { windows: shell.windows, platform });
        pushTo(window, windowChromeEvent, { leftRoom });
      });
    },
  };
}

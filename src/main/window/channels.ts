import { done } from "../../../shared/contract/answers";
import { shellOpenExternalChannel } from "../../../shared/contract/open-external";
import { windowChromeChannel } from "../../../shared/contract/window-chrome";
import { t } from "../../../shared/texts/lookup";
import type { Shell } from "../../shell/shell";
import { hintError } from "../hint-error";
import type { Registry } from "../ipc/registry";
import { leftRoomFor } from "./left-room";

export function registerWindow(
  registry: Registry,
  { shell, platform }: { shell: Shell; platform: string },
): void {
  const { windows, system } = shell;

  registry.register(windowChromeChannel, async () => ({
    leftRoom: leftRoomFor(windows.focused() ?? windows.all()[0] ?? null, { windows, platform }),
  }));
  registry.register(shellOpenExternalChannel, async ({ url }) => {
    await system.openAddress(webAddress(url));
    return done;
  });
}

function webAddress(text: string): string {
  if (!URL.canParse(text)) throw hintError(t("main.ipc.badLink"));
  const address = new URL(text);
  if (!/^https?:$/.test(address.protocol)) throw hintError(t("main.ipc.notWebLink"));
  return address.href;
}

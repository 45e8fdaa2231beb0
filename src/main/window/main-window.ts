import type { Shell, ShellWindow } from "../../shell/shell";
import { WINDOW_SIZE } from "./window-size";

/** The layout's own floor, so that nothing in the top row flows under Windows' window buttons. */
const WINDOW_MINIMUM = { width: 840, height: 600 };

type Needs = {
  shell: Shell;
  pageAddress: string;
  opened: (window: ShellWindow) => void;
};

export function createMainWindow({ shell, pageAddress, opened }: Needs) {
  return function createWindow(): void {
    const window = shell.windows.create({
      ...WINDOW_SIZE,
      minimum: WINDOW_MINIMUM,
      title: "Korvel",
    });
    window.onReadyToShow(window.show);
    // A page that does not load leaves nothing to tell it to.
    window.load(pageAddress).catch(() => {});
    opened(window);
  };
}

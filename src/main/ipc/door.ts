import type { ShellWindows } from "../../shell/shell";
import type { Registry } from "./registry";

type Needs = {
  windows: ShellWindows;
  registry: Registry;
  isOwnContent: (address: string) => boolean;
};

/** The one road from a page to the core. A frame inside the page is not the page. */
export function installDoor({ windows, registry, isOwnContent }: Needs): void {
  windows.answerWith(async ({ address, isTopFrame }, channel, input) => {
    if (!isTopFrame || !isOwnContent(address)) {
      console.error("[korvel] refused a channel from", address);
      throw new Error("Korvel does not answer that from there.");
    }
    return registry.dispatch(channel, input);
  });
}

import type { Sender, ShellWindows } from "../../shell/shell";
import type { Registry } from "./registry";

type Needs = {
  windows: ShellWindows;
  registry: Registry;
  hearReport: (report: unknown) => void;
  isOwnContent: (address: string) => boolean;
};

/** Where a page reaches the core: by channels, and by reports that get no answer. */
export function installDoor({ windows, registry, hearReport, isOwnContent }: Needs): void {
  /** A frame inside the page is not the page. */
  const isOwnPage = ({ address, isTopFrame }: Sender) => isTopFrame && isOwnContent(address);

  windows.answerWith(async (sender, channel, input) => {
    if (!isOwnPage(sender)) {
      console.error("[korvel] refused a channel from", sender.address);
      throw new Error("Korvel does not answer that from there.");
    }
    return registry.dispatch(channel, input);
  });
  windows.onReport((sender, report) => {
    if (isOwnPage(sender)) hearReport(report);
  });
}

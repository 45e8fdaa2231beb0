import type { PageMessage } from "../shell/page-messages";
import type { Disposition } from "../shell/shell";

/** The shell can hold these back until it has judged where they lead. */
const JUDGED_BY_SHELL = ["http:", "https:", "file:"];

/**
 * Asks the shell instead of opening a window, so that none flashes up before it is refused, and
 * refuses what leads away from the page without the shell seeing it, such as "mailto:".
 */
export function keepPageInPlace(tell: (message: PageMessage) => void): void {
  function askForWindow(address: string, disposition: Disposition) {
    tell({ kind: "window-asked", address, disposition });
  }

  Object.defineProperty(globalThis, "open", {
    value: (address = "about:blank", _name?: string, features = "") => {
      askForWindow(
        new URL(address, location.href).href,
        features ? "new-window" : "foreground-tab",
      );
      return null;
    },
  });

  function followLink(event: MouseEvent): void {
    if (event.defaultPrevented || event.button > 1) return;
    const link = event.composedPath().find(isLink);
    if (!link) return;
    const disposition = dispositionOf(event, link);
    if (link.protocol === "javascript:") {
      tell({ kind: "navigation-refused", address: link.href });
    } else if (disposition) {
      askForWindow(link.href, disposition);
    } else {
      return;
    }
    event.preventDefault();
  }
  addEventListener("click", followLink);
  addEventListener("auxclick", followLink);

  navigation.addEventListener("navigate", (event) => {
    const { url, sameDocument } = event.destination;
    const { protocol } = new URL(url);
    // A file that the page itself has written for the owner.
    const isOwnFile = protocol === "blob:" && event.downloadRequest !== null;
    if (sameDocument || isOwnFile || JUDGED_BY_SHELL.includes(protocol)) return;
    event.preventDefault();
    tell({ kind: "navigation-refused", address: url });
  });
}

function isLink(target: EventTarget): target is HTMLAnchorElement | HTMLAreaElement {
  const canLink = target instanceof HTMLAnchorElement || target instanceof HTMLAreaElement;
  return canLink && target.href !== "";
}

/** Where the browser would open a pressed link, or null when it stays in this window. */
function dispositionOf(
  { button, ctrlKey, metaKey, shiftKey, altKey }: MouseEvent,
  { target }: HTMLAnchorElement | HTMLAreaElement,
): Disposition | null {
  if (button === 1 || ctrlKey || metaKey) return shiftKey ? "foreground-tab" : "background-tab";
  if (shiftKey) return "new-window";
  if (altKey) return "save-to-disk";
  return ["", "_self", "_top", "_parent"].includes(target.toLowerCase()) ? null : "foreground-tab";
}

import type { ContentGuard, ShellContents } from "../../shell/shell";
import { isWebAddress } from "../browser/web-address";

type Needs = {
  isOwnContent: (address: string) => boolean;
  openAddress: (address: string) => Promise<void>;
};

/** Keeps the application's page where it is; web pages go to the owner's own browser. */
export function createNavigationGuard({ isOwnContent, openAddress }: Needs) {
  return function denyNavigationAwayFromApp(contents: ShellContents): void {
    contents.guard({
      ...staysWithin(isOwnContent),
      windowAsked(address) {
        if (/^https?:\/\//.test(address)) {
          // Nobody waits for the other browser, and only the owner can see whether it opened.
          openAddress(address).catch(() => {});
        } else {
          console.error("[korvel] refused to open a window for", address);
        }
      },
    });
  };
}

/** A page in the browser pane may go anywhere on the web. What it opens becomes a tab. */
export function createPaneGuard(windowAsked: ContentGuard["windowAsked"]): ContentGuard {
  return { ...staysWithin(isWebAddress), windowAsked };
}

function staysWithin(isAllowed: (address: string) => boolean) {
  const refusing = (attempt: string) => (address: string) => {
    if (isAllowed(address)) return true;
    console.error(`[korvel] refused to ${attempt}`, address);
    return false;
  };
  return {
    allowsNavigation: refusing("navigate the app to"),
    allowsRedirect: refusing("follow a redirect to"),
  };
}

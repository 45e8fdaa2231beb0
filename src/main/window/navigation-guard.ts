import type { ShellContents } from "../../shell/shell";

type Needs = {
  isOwnContent: (address: string) => boolean;
  openAddress: (address: string) => Promise<void>;
};

/** Keeps the application's page where it is; web pages go to the owner's own browser. */
export function createNavigationGuard({ isOwnContent, openAddress }: Needs) {
  return function denyNavigationAwayFromApp(contents: ShellContents): void {
    contents.guard({
      allowsNavigation(address) {
        if (isOwnContent(address)) return true;
        console.error("[korvel] refused to navigate the app to", address);
        return false;
      },
      allowsRedirect(address) {
        if (isOwnContent(address)) return true;
        console.error("[korvel] refused to follow a redirect to", address);
        return false;
      },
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

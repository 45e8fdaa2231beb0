import type { Session } from "../pipe-client";
import type { ContentGuard } from "../shell";

/** Hears of each window that a page would have opened. The browser of the pane closes it unloaded. */
export function listenToWindowsAsked(session: Session, tell: ContentGuard["windowAsked"]): void {
  session.on("Page.windowOpen", ({ url, windowFeatures, userGesture }) => {
    // What no press has asked for is blocked, as in any browser.
    if (!userGesture) return;
    // Only a window of its own comes without the browser's bars.
    tell(url, windowFeatures.includes("toolbar") ? "foreground-tab" : "new-window");
  });
  // A link that is pressed with the middle button, or with a key held.
  session.on("Page.frameRequestedNavigation", ({ url, disposition }) => {
    if (disposition === "newTab") tell(url, "background-tab");
    if (disposition === "newWindow") tell(url, "new-window");
  });
}

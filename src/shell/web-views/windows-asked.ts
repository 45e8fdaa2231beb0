import type { Session } from "../pipe-client";
import type { ContentGuard } from "../shell";

type Needs = {
  session: Session;
  /** Whether the owner has pressed something in the frame since it last opened something. */
  takePress: (frameId: string) => boolean;
  tell: ContentGuard["windowAsked"];
};

/** Hears of each window that a page would have opened. The browser of the pane closes it unloaded. */
export function listenToWindowsAsked({ session, takePress, tell }: Needs): void {
  session.on("Page.windowOpen", ({ url, windowFeatures, userGesture }) => {
    // What no press has asked for is blocked, as in any browser.
    if (!userGesture) return;
    // Only a window of its own comes without the browser's bars.
    tell(url, windowFeatures.includes("toolbar") ? "foreground-tab" : "new-window");
  });
  // A link that is pressed with the middle button, or with a key held. A page can do that itself.
  session.on("Page.frameRequestedNavigation", ({ frameId, url, disposition }) => {
    const isTab = disposition === "newTab";
    if (!(isTab || disposition === "newWindow") || !takePress(frameId)) return;
    tell(url, isTab ? "background-tab" : "new-window");
  });
}

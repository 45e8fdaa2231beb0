import { sessionStore } from "../screens/assistant/session-store";

/** The browser knows its shortcut by this code, whatever the keyboard's layout. */
const W = 87;

/** The keys that close the window, which ends all that runs in it, do so only while nothing does. */
export function keepWindowOpen(): void {
  addEventListener("keydown", (event) => {
    const isAsked = (event.ctrlKey || event.metaKey) && event.keyCode === W;
    const isRunning = ({ status }: { status: string }) => status === "running";
    if (isAsked && sessionStore.getState().sessions.some(isRunning)) event.preventDefault();
  });
}

import type { Session } from "./pipe-client";
import type { MenuAction } from "./shell";
import type { WindowState } from "./window-state";

/** What the browser's editor calls these. */
export const EDITOR_COMMANDS: { [action in MenuAction]?: string } = {
  undo: "undo",
  redo: "redo",
  cut: "cut",
  copy: "copy",
  paste: "paste",
  "select-all": "selectAll",
};

/** The browser's zoom has no command of its own, only keys. */
const ZOOM_KEYS: { [action in MenuAction]?: number } = {
  "actual-size": 48,
  "zoom-in": 187,
  "zoom-out": 189,
};
const CONTROL = 2;

const STATES = {
  "full-screen": "fullscreen",
  minimise: "minimized",
  "zoom-window": "maximized",
} as const;

/** Does in a window what a standard item of the menu names. macOS has the others in its menu bar. */
export function runWindowAction(action: MenuAction, session: Session, state: WindowState): void {
  const command = EDITOR_COMMANDS[action];
  if (command) session.tell("Input.dispatchKeyEvent", { type: "rawKeyDown", commands: [command] });

  const key = ZOOM_KEYS[action];
  if (key) {
    const press = { modifiers: CONTROL, windowsVirtualKeyCode: key, nativeVirtualKeyCode: key };
    session.tell("Input.dispatchKeyEvent", { type: "rawKeyDown", ...press });
    session.tell("Input.dispatchKeyEvent", { type: "keyUp", ...press });
  }

  if (action === "full-screen" || action === "minimise" || action === "zoom-window") {
    const wanted = STATES[action];
    state.set(state.is(wanted) ? "normal" : wanted);
  }

  if (action === "reload") session.tell("Page.reload");
  if (action === "close-window") session.tell("Page.close");
}

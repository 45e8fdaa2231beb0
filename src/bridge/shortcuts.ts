import type { PageMessage } from "../shell/page-messages";
import type { BridgeSetup } from "./wire";

/** The browser knows its shortcuts by these codes, whatever the keyboard's layout. */
const ZOOM = [...codesOf("0"), 96, 107, 109, 187, 189];
const LETTERS_AND_DIGITS = codesOf("ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789");
/** Select all, copy, cut, paste, undo and redo; reload, close, minimise and quit. */
const KEPT = codesOf("ACXVZYRWMQ");
const KEPT_WITH_SHIFT = codesOf("VZ");
/** Tab, page up, page down and F4 lead to other tabs, which Korvel's window does not have. */
const OTHER_TABS = [9, 33, 34, 115];
/** Home, left and right lead through the history. */
const HISTORY = [36, 37, 39];
/** Help, find, the address bar, a text cursor everywhere, and the browser's menu. */
const FUNCTION_KEYS = [112, 114, 117, 118, 121];
const F11 = 122;
const F12 = 123;

/** Takes away the shortcuts of a browser that make no sense in an application. */
export function settleShortcuts(setup: BridgeSetup, tell: (message: PageMessage) => void): void {
  const hasCommand = (event: KeyboardEvent) =>
    (setup.isMac ? event.metaKey : event.ctrlKey) && !event.getModifierState("AltGraph");

  function isBrowserShortcut(event: KeyboardEvent): boolean {
    const { keyCode, shiftKey, altKey } = event;
    const isForDevelopers =
      keyCode === F12 || (hasCommand(event) && shiftKey && codesOf("CIJ").includes(keyCode));
    if (isForDevelopers) return !setup.hasDeveloperTools;
    if (FUNCTION_KEYS.includes(keyCode)) return true;
    if (altKey) return !setup.isMac && [...HISTORY, ...LETTERS_AND_DIGITS].includes(keyCode);
    if (!hasCommand(event)) return false;
    const kept = shiftKey ? KEPT_WITH_SHIFT : KEPT;
    return [...OTHER_TABS, ...LETTERS_AND_DIGITS].includes(keyCode) && !kept.includes(keyCode);
  }

  function onFirst(event: KeyboardEvent): void {
    const { keyCode } = event;
    // A terminal would take these for itself: the zoom, and the whole screen.
    const isForBrowser = keyCode === F11 || (hasCommand(event) && ZOOM.includes(keyCode));
    if (isForBrowser) event.stopImmediatePropagation();
    else if (isBrowserShortcut(event)) event.preventDefault();
  }

  /** What the page has left over. The browser does the others of the menu's shortcuts by itself. */
  function onLast(event: KeyboardEvent): void {
    if (event.defaultPrevented || setup.isMac || !hasCommand(event) || event.shiftKey) return;
    if (event.keyCode === codesOf("Q")[0]) tell({ kind: "shortcut", action: "quit" });
    if (event.keyCode === codesOf("M")[0]) tell({ kind: "shortcut", action: "minimise" });
  }

  addEventListener("keydown", onFirst, { capture: true });
  addEventListener("keydown", onLast);
}

/** The keys that type these letters or digits, whatever the keyboard's layout. */
export function codesOf(letters: string): number[] {
  return [...letters].map((letter) => letter.charCodeAt(0));
}

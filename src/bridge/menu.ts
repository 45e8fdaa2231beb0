import type { PageMessage } from "../shell/page-messages";
import { drawMenu } from "./draw-menu";
import type { MenuEntry } from "./wire";

/**
 * The window has no menu bar, and the browser's own right-click menu is that of a browser. So the
 * application's menu opens at the pointer or with F10, and over a text only what edits it.
 */
export function createMenu(tell: (message: PageMessage) => void) {
  let place = { x: 0, y: 0 };
  let close = () => {};

  function ask(isForText: boolean): void {
    tell({ kind: "menu-asked", isForText });
  }

  addEventListener("contextmenu", (event) => {
    // Over a web view that page is asked first.
    place = { x: event.clientX, y: event.clientY };
    if (event.defaultPrevented) return;
    event.preventDefault();
    const hasSelection = getSelection()?.type === "Range";
    ask(hasSelection || isTextField(document.activeElement));
  });
  addEventListener("keydown", ({ key, shiftKey }) => {
    if (key !== "F10" || shiftKey) return;
    place = { x: 0, y: 0 };
    ask(false);
  });

  /** Shows the menu that was asked for. Whatever had the focus has it again before anything runs. */
  function show(entries: MenuEntry[]): void {
    close();
    if (entries.length === 0) return;
    const focused = document.activeElement;
    const host = document.createElement("div");

    function leave(event?: Event): void {
      if (event?.target === host) return;
      close = () => {};
      removeEventListener("pointerdown", leave, { capture: true });
      removeEventListener("blur", leave);
      host.remove();
      if (focused instanceof HTMLElement) focused.focus({ preventScroll: true });
    }
    close = leave;
    addEventListener("pointerdown", leave, { capture: true });
    addEventListener("blur", leave);

    // Outside an open dialog nothing can be pressed.
    (focused?.closest(":modal") ?? document.documentElement).append(host);
    drawMenu({
      host,
      entries,
      place,
      close: () => leave(),
      choose({ menu, item }) {
        leave();
        tell({ kind: "menu-chosen", menu, item });
      },
    });
  }

  return { show };
}

function isTextField(element: Element | null): boolean {
  if (element instanceof HTMLInputElement) return element.selectionStart !== null;
  return (
    element instanceof HTMLTextAreaElement ||
    (element instanceof HTMLElement && element.isContentEditable)
  );
}

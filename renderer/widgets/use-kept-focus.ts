import { type RefObject, useLayoutEffect } from "react";

/** Went off while it had the focus, and the owner has not gone on since. */
let waiting: HTMLElement | null = null;

/** Where the owner is: at what has the focus, or at what gets it back. */
export function placeOfTheOwner(): Element | null {
  return waiting?.isConnected ? waiting : document.activeElement;
}

/** A control that is off loses the focus. It gets it back unless the owner has gone on. */
export function useKeptFocus(control: RefObject<HTMLElement | null>, isOff: boolean): void {
  useLayoutEffect(() => {
    const element = control.current;
    if (!element) return;
    if (!isOff) {
      if (element === waiting) element.focus();
      return;
    }
    if (element !== document.activeElement) return;
    waiting = element;
    const forget = () => {
      waiting = null;
    };
    document.addEventListener("focusin", forget, { once: true });
  }, [control, isOff]);
}

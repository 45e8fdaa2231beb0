import { type RefObject, useLayoutEffect, useRef } from "react";

/** A control that is off loses the focus. It gets it back unless the owner has gone on. */
export function useKeptFocus(control: RefObject<HTMLElement | null>, isOff: boolean): void {
  const hadFocus = useRef(false);

  useLayoutEffect(() => {
    if (!isOff) {
      if (hadFocus.current) control.current?.focus();
      return;
    }
    hadFocus.current = document.activeElement === control.current;
    const forget = () => {
      hadFocus.current = false;
    };
    document.addEventListener("focusin", forget);
    return () => document.removeEventListener("focusin", forget);
  }, [control, isOff]);
}

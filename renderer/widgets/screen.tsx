import { type ReactNode, useEffect } from "react";

/** Where a screen goes together with what had the focus, the keyboard goes on in the next one. */
export function Screen({ children }: { children: ReactNode }) {
  useEffect(
    () => () => {
      if (document.activeElement === document.body) document.querySelector("main")?.focus();
    },
    [],
  );
  return children;
}

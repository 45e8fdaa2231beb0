import { type ReactNode, useEffect } from "react";

/** Where a screen goes together with what had the focus, the keyboard goes on in the next one. */
export function Screen({ children }: { children: ReactNode }) {
  useEffect(() => goOnInScreen, []);
  return children;
}

/** For whoever has lost their place. */
export function goOnInScreen(): void {
  if (document.activeElement === document.body) document.querySelector("main")?.focus();
}

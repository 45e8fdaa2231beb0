/*
 * Listens on the whole window while the shortcut is available.
 */
import { useEffect, useEffectEvent } from "react";

/** Ctrl+K and Cmd+K on every system. */
export function usePaletteShortcut(isAvailable: boolean, toggle: () => void): void {
  const press = useEffectEvent((event: KeyboardEvent) => {
    // With Shift or Caps Lock the key arrives as "K", hence the lower case.
    if (event.key.toLowerCase() !== "k" || !(event.ctrlKey || event.metaKey)) return;
    // Keeps the browser from acting on the same keys.
    event.preventDefault();
    toggle();
  });

  useEffect(() => {
    if (!isAvailable) return;
    const listener = (event: KeyboardEvent) => press(event);
    window.addEventListener("keydown", listener);
    return () => window.removeEventListener("keydown", listener);
  }, [isAvailable]);
}

import { type RefObject, useEffect, useEffectEvent } from "react";

/** Closes a popup on Escape, and once the mouse or the keyboard goes on outside its container. */
export function useDismiss(
  container: RefObject<HTMLElement | null>,
  open: boolean,
  close: () => void,
): void {
  const dismiss = useEffectEvent(close);

  useEffect(() => {
    if (!open) return;
    const gone = new AbortController();
    const { signal } = gone;
    const leave = ({ target }: Event) => {
      if (!(target instanceof Node && container.current?.contains(target))) dismiss();
    };
    document.addEventListener("mousedown", leave, { signal });
    document.addEventListener("focusin", leave, { signal });
    document.addEventListener("keydown", ({ key }) => key === "Escape" && dismiss(), { signal });
    return () => gone.abort();
  }, [container, open]);
}

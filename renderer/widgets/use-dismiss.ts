import { type RefObject, useEffect, useEffectEvent } from "react";

/** Closes a popup on a mouse press outside its container, and on Escape anywhere. */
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
    document.addEventListener(
      "mousedown",
      ({ target }) => {
        if (!(target instanceof Node && container.current?.contains(target))) dismiss();
      },
      { signal },
    );
    document.addEventListener("keydown", ({ key }) => key === "Escape" && dismiss(), { signal });
    return () => gone.abort();
  }, [container, open]);
}

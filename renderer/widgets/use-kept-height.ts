import { type RefObject, useLayoutEffect, useRef } from "react";
import { readStored, writeStored } from "../stored";

/**
 * While some of a part is still to come, `--kept-height` says how high it last was at this width and in
 * this language, so that what stands below it can keep its place. Where nobody knows, the part says so
 * in `data-height="unknown"`.
 */
export function useKeptHeight<Part extends HTMLElement>(
  name: string,
  isWhole: boolean,
): RefObject<Part | null> {
  const part = useRef<Part>(null);
  useLayoutEffect(() => {
    const { current: element } = part;
    if (!element) return;
    const key = `korvel.height.${name}`;
    const layout = () => `${document.documentElement.lang} ${element.offsetWidth}`;
    if (!isWhole) {
      const [kept, height = ""] = (readStored(key) ?? "").split(": ");
      if (kept === layout()) element.style.setProperty("--kept-height", height);
      else element.dataset.height = "unknown";
      return () => {
        element.style.removeProperty("--kept-height");
        delete element.dataset.height;
      };
    }
    const observer = new ResizeObserver(() =>
      writeStored(key, `${layout()}: ${element.offsetHeight}px`),
    );
    observer.observe(element);
    return () => observer.disconnect();
  }, [name, isWhole]);
  return part;
}

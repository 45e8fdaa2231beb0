import { type RefObject, useLayoutEffect, useRef } from "react";
import { readStored, writeStored } from "../stored";

/**
 * While some of a part is still to come, `--kept-height` says how high it last was at this width, so
 * that what stands below it can keep its place.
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
    if (!isWhole) {
      const [width, height = ""] = (readStored(key) ?? "").split(" ");
      if (Number(width) !== element.offsetWidth) return;
      element.style.setProperty("--kept-height", height);
      return () => void element.style.removeProperty("--kept-height");
    }
    const observer = new ResizeObserver(() =>
      writeStored(key, `${element.offsetWidth} ${element.offsetHeight}px`),
    );
    observer.observe(element);
    return () => observer.disconnect();
  }, [name, isWhole]);
  return part;
}

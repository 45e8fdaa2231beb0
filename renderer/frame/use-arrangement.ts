import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from "react";
import { flushSync } from "react-dom";
import { arrangeSingleLine, START_FIT } from "./arrange-single-line";

/**
 * Fits the single line to the window by measuring what was drawn, before it is painted. Another
 * `contentKey` starts again from the wide line.
 */
export function useArrangement(contentKey: string) {
  const rowRef = useRef<HTMLDivElement>(null);
  const lastRef = useRef<HTMLDivElement>(null);
  const tabsRef = useRef<HTMLDivElement>(null);
  const [seen, setSeen] = useState({ contentKey, fit: START_FIT });
  const fit = seen.contentKey === contentKey ? seen.fit : START_FIT;

  function measure() {
    if (!rowRef.current || !lastRef.current) return;
    const row = rowRef.current.getBoundingClientRect();
    const rightRoom = Number.parseFloat(getComputedStyle(rowRef.current).paddingRight) || 0;
    const lastEdge = lastRef.current.getBoundingClientRect().right;
    const overflowBy = lastEdge - (row.right - rightRoom);
    const next = arrangeSingleLine({ fit, rowWidth: row.width, overflowBy });
    if (next !== seen.fit || contentKey !== seen.contentKey) setSeen({ contentKey, fit: next });
  }

  useLayoutEffect(measure);

  const remeasure = useEffectEvent(measure);
  useEffect(() => {
    // Observers hear of a new size between layout and paint, so the line is drawn again at once.
    const observer = new ResizeObserver(() => flushSync(remeasure));
    for (const { current } of [rowRef, tabsRef]) if (current) observer.observe(current);
    return () => observer.disconnect();
  }, []);

  return { level: fit.level, rowRef, lastRef, tabsRef };
}

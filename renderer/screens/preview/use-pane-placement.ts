import { type RefObject, useEffect, useEffectEvent, useLayoutEffect, useRef } from "react";
import { paneHideChannel, paneShowChannel } from "../../../shared/contract/pane";
import { call, zoomFactor } from "../../core";
import { scaleForZoom } from "./scale-for-zoom";

/** Keeps the browser pane exactly over a box of the page for as long as it is to be seen there. */
export function usePanePlacement(box: RefObject<HTMLElement | null>, isShowing: boolean): void {
  const lastPlace = useRef("");

  const place = useEffectEvent(() => {
    if (!isShowing || !box.current) return;
    // Read in the same instant: a box measured under another zoom would be somewhere else.
    const bounds = scaleForZoom(box.current.getBoundingClientRect(), zoomFactor());
    const key = Object.values(bounds).join();
    if (key === lastPlace.current) return;
    lastPlace.current = key;
    call(paneShowChannel, { bounds }).catch(() => {});
  });

  useLayoutEffect(() => place());

  useEffect(() => {
    const element = box.current;
    if (!isShowing || !element) return;
    const gone = new AbortController();
    const { signal } = gone;
    const observer = new ResizeObserver(() => place());
    observer.observe(element);
    observer.observe(document.body);
    window.addEventListener("resize", () => place(), { signal });
    window.addEventListener("scroll", () => place(), { signal, capture: true });
    return () => {
      observer.disconnect();
      gone.abort();
    };
  }, [box, isShowing]);

  const hide = useEffectEvent(() => {
    lastPlace.current = "";
    call(paneHideChannel, {}).catch(() => {});
  });

  useEffect(() => {
    if (!isShowing) hide();
  }, [isShowing]);

  // Before the next project's box is placed, or it would be hidden right after.
  useLayoutEffect(() => () => hide(), []);
}

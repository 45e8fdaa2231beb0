/** At the top of the screen, whoever has not moved the pointer for longer wants to see what is new. */
const AIMING_MS = 10_000;

/** Below an open row it is that one: what it shows may come after the pointer has gone on, and belongs in sight. */
const POINTED_AT = ':scope > [data-open="true"]:has(~ :hover), :scope > :hover';

/**
 * What comes and goes above a row that somebody points at or presses scrolls the screen, and leaves the row
 * where it is. The browser by itself holds what it finds at the upper edge. For the list's `ref`.
 */
export function keepRowsStill(rows: HTMLElement | null): (() => void) | undefined {
  const screen = rows?.parentElement;
  const scroller = screen?.closest("main");
  if (!screen || !scroller) return;
  let aim: { row: Element; place: number; at: number } | null = null;
  const placeOf = (row: Element) => row.getBoundingClientRect().top + scroller.scrollTop;

  const takeAim = ({ type }: Event) => {
    // With the keyboard another row may be pressed than the pointer rests on.
    const row = rows.querySelector(type === "click" ? ":scope > :focus-within" : POINTED_AT);
    aim = row && { row, place: placeOf(row), at: performance.now() };
    scroller.style.overflowAnchor = row ? "none" : "";
  };
  const observer = new ResizeObserver(() => {
    if (!aim?.row.isConnected) return;
    const place = placeOf(aim.row);
    const isLookingOn = scroller.scrollTop === 0 && performance.now() - aim.at > AIMING_MS;
    if (!isLookingOn) scroller.scrollBy(0, place - aim.place);
    aim.place = place;
  });
  document.addEventListener("pointermove", takeAim);
  // Before the row opens.
  rows.addEventListener("click", takeAim, { capture: true });
  observer.observe(screen);
  return () => {
    document.removeEventListener("pointermove", takeAim);
    rows.removeEventListener("click", takeAim, { capture: true });
    observer.disconnect();
    scroller.style.overflowAnchor = "";
  };
}

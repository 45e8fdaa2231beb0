/** Whoever has not moved the pointer for longer looks on, and wants to see what is new. */
const AIMING_MS = 10_000;

/**
 * What comes in above a row that somebody aims at scrolls the screen, and leaves the row where it is.
 * For the list's `ref`.
 */
export function keepRowsStill(rows: HTMLElement | null): (() => void) | undefined {
  const screen = rows?.parentElement;
  const scroller = screen?.closest("main");
  if (!screen || !scroller) return;
  let aim: { row: Element; place: number; at: number } | null = null;
  const placeOf = (row: Element) => row.getBoundingClientRect().top + scroller.scrollTop;

  const takeAim = () => {
    const row = rows.querySelector(":scope > :hover");
    aim = row && { row, place: placeOf(row), at: performance.now() };
  };
  const observer = new ResizeObserver(() => {
    // By now the row may be no longer under the pointer.
    if (!aim || performance.now() - aim.at > AIMING_MS) return;
    const place = placeOf(aim.row);
    scroller.scrollBy(0, place - aim.place);
    aim.place = place;
  });
  document.addEventListener("pointermove", takeAim);
  observer.observe(screen);
  return () => {
    document.removeEventListener("pointermove", takeAim);
    observer.disconnect();
  };
}

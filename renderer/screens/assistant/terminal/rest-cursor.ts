const BLINKS_FOR_MS = 10_000;

/** A blinking cursor has the whole window drawn anew, all day long where nobody types any more. */
export function restCursor(element: HTMLElement): void {
  let resting: ReturnType<typeof setTimeout> | undefined;

  function blink(): void {
    clearTimeout(resting);
    delete element.dataset.resting;
    resting = setTimeout(() => {
      element.dataset.resting = "";
    }, BLINKS_FOR_MS);
  }
  for (const sign of ["keydown", "focusin", "pointerdown"]) element.addEventListener(sign, blink);
}

/** Longer than an owner only watches, as when they show their app to somebody. */
const AWAY_MS = 30 * 60_000;
const SIGNS = ["pointermove", "pointerdown", "wheel", "keydown"];

type Needs = { signal: AbortSignal; changed: () => void };

/** Gives the question whether the owner has touched the window in the last minutes. */
export function followPresence({ signal, changed }: Needs): () => boolean {
  let isThere = true;
  let leaving = setTimeout(leave, AWAY_MS);

  function leave(): void {
    isThere = false;
    changed();
  }

  function stay(): void {
    clearTimeout(leaving);
    leaving = setTimeout(leave, AWAY_MS);
    if (isThere) return;
    isThere = true;
    changed();
  }

  for (const sign of SIGNS) addEventListener(sign, stay, { capture: true, passive: true, signal });
  signal.addEventListener("abort", () => clearTimeout(leaving));
  return () => isThere;
}

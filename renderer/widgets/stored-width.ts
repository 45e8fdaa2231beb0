/** A width in whole pixels from the window's own storage; anything unusable there gives the fallback. */
export function readStoredWidth(key: string, fallback: number): number {
  try {
    const stored = localStorage.getItem(key)?.trim();
    const width = stored ? Number(stored) : Number.NaN;
    return Number.isFinite(width) ? width : fallback;
  } catch {
    return fallback;
  }
}

export function writeStoredWidth(key: string, width: number): void {
  try {
    localStorage.setItem(key, String(Math.round(width)));
  } catch {
    // The width holds for as long as the page lives.
  }
}

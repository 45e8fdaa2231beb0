import { readStored, writeStored } from "../stored";

/** A width in whole pixels; anything unusable that is stored there gives the fallback. */
export function readStoredWidth(key: string, fallback: number): number {
  const stored = readStored(key)?.trim();
  const width = stored ? Number(stored) : Number.NaN;
  return Number.isFinite(width) ? width : fallback;
}

export function writeStoredWidth(key: string, width: number): void {
  writeStored(key, String(Math.round(width)));
}

import { readStoredWidth, writeStoredWidth } from "./stored-width";

export const LIST_MIN = 160;
/** What the column always leaves to the rest of its row, unless it would get narrower than it may. */
const MIN_CONTENTS = 360;
export const LIST_STEP = 24;

export function readList(list: string, fallback: number): number {
  return readStoredWidth(keyFor(list), fallback);
}

export function writeList(list: string, width: number): void {
  writeStoredWidth(keyFor(list), width);
}

/** `room` is the row's width, or not a number while the row is not drawn. */
export function clampList(width: number, fallback: number, room: number): number {
  if (!Number.isFinite(width)) return fallback;
  const widest = Number.isFinite(room) ? room - MIN_CONTENTS : Number.POSITIVE_INFINITY;
  return Math.max(LIST_MIN, Math.min(width, widest));
}

function keyFor(list: string): string {
  return `korvel.list-width.${list}`;
}

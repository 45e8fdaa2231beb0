import type { HeaderAction, HeaderActions } from "../screens/home/app-actions";

export const ARRANGEMENTS = ["wide", "narrow", "tight"] as const;
export type Arrangement = (typeof ARRANGEMENTS)[number];

type Fit = {
  /** The place in `ARRANGEMENTS`. */
  level: 0 | 1 | 2;
  /** The row widths that the wide and the narrow line turned out to need. */
  needs: readonly [wide: number | null, narrow: number | null];
};

export const START_FIT: Fit = { level: 0, needs: [null, null] };

type Measured = {
  fit: Fit;
  rowWidth: number;
  /** How far the last control reaches beyond the row's content. */
  overflowBy: number;
};

/** One step of fitting the line. The same fit comes back when the line can stay as it is. */
export function arrangeSingleLine({ fit, rowWidth, overflowBy }: Measured): Fit {
  const { level, needs } = fit;
  if (overflowBy > 0.5) {
    if (level === 2) return fit;
    const need = Math.ceil(rowWidth + overflowBy);
    return level === 0
      ? { level: 1, needs: [need, needs[1]] }
      : { level: 2, needs: [needs[0], need] };
  }
  if (level === 0) return fit;
  const wider = level === 2 ? 1 : 0;
  const need = needs[wider];
  return need !== null && rowWidth >= need ? { level: wider, needs } : fit;
}

type PlacedActions = HeaderActions & { menu: HeaderAction[] };

export function singleLineActions(
  { primary, secondary }: HeaderActions,
  narrow: boolean,
): PlacedActions {
  return narrow ? { primary, secondary: [], menu: secondary } : { primary, secondary, menu: [] };
}

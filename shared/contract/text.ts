import { z } from "zod";

/** Counts as `length` does, in UTF-16 units; zod's own `max` counts an emoji as one. */
export function textUpTo(most: number) {
  return z.string().refine((text) => text.length <= most, `Too long: at most ${most} characters`);
}

import { LONGEST_FIELD } from "../../../shared/data-limits";

/**
 * A text that is longer than any that can be written comes cut, one character too long to be written
 * back by mistake. A picture in a field would otherwise fill the memory with every row.
 */
export function textCell(text: string): string {
  if (text.length <= LONGEST_FIELD) return text;
  // Through bytes, since a mere slice would keep the whole text in memory.
  return `${Buffer.from(text.slice(0, LONGEST_FIELD)).toString()}…`;
}

/** A number only where JavaScript writes it as the database does: an id must not change on its way. */
export function numberCell(text: string): number | string {
  const number = Number(text);
  return Number.isFinite(number) && String(number) === text ? number : text;
}

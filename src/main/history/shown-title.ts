import { shorten } from "../../../shared/shorten";

const LONGEST_TITLE = 200;

/** The title of a version, or the name of who saved it. Others may have written any length of it. */
export function shownTitle(title: string): string {
  return shorten(title.trim(), LONGEST_TITLE);
}

/*
 * Counts a path as missing also when a plain file stands where a folder should.
 */
import { hasErrorCode } from "../error-code";

const NOT_THERE = ["ENOENT", "ENOTDIR"];

export function isNotThere(error: unknown): boolean {
  return hasErrorCode(error, NOT_THERE);
}

import { describeError } from "./describe-error";
import { isRefusal } from "./hint-error";

/** Nothing is wrong with Korvel where it refuses something, so the log leaves that out. */
export function logFailure(where: string, error: unknown): void {
  if (!isRefusal(error)) console.error("[korvel]", where, describeError(error));
}

/*
 * Turns any thrown value into a list of plain texts, outermost error first, with a schema that
 * takes one to five entries.
 */
import { z } from "zod";

const MOST_CAUSES = 5;

/** An error that nobody has caught, then what caused it, and so on. */
export const errorReportSchema = z
  .object({ name: z.string(), message: z.string(), stack: z.string() })
  .array()
  .min(1)
  .max(MOST_CAUSES);
export type ErrorReport = z.infer<typeof errorReportSchema>;

/**
 * Counts down by one with each cause, so errors that cause each other in a circle still end after
 * five entries.
 */
export function errorReport(error: unknown, mostCauses = MOST_CAUSES): ErrorReport {
  if (!(error instanceof Error)) return [{ name: typeof error, message: String(error), stack: "" }];
  const { name, message, stack = "", cause } = error;
  const isLast = cause === undefined || mostCauses === 1;
  return [{ name, message, stack }, ...(isLast ? [] : errorReport(cause, mostCauses - 1))];
}

import { z } from "zod";
import { TITLE_MOST } from "../../../shared/version-title";
import type { CommandResult } from "./command-result";

export const nothing = z.tuple([]);
export const oneText = z.tuple([z.string()]);
/** Of a version or a pull request: one line, as git's tools show it whole. */
export const titleSchema = z
  .string()
  .trim()
  .regex(new RegExp(`^[^\\r\\n]{1,${TITLE_MOST}}$`));

/** Runs a command with arguments of its form, and gives null for any others. */
export function taking<Arguments, Place>(
  form: z.ZodType<Arguments>,
  run: (args: Arguments, place: Place) => CommandResult | Promise<CommandResult>,
) {
  return async (args: string[], place: Place): Promise<CommandResult | null> => {
    const read = form.safeParse(args);
    return read.success ? run(read.data, place) : null;
  };
}

export function answer(output: string): CommandResult {
  return { ok: true, output };
}

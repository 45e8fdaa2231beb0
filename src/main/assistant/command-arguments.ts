import { z } from "zod";
import type { CommandResult } from "./command-result";

export const nothing = z.tuple([]);
export const oneText = z.tuple([z.string()]);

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

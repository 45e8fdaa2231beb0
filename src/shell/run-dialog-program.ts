import { execFile } from "node:child_process";
import type { DialogProgram } from "./dialog-programs";

/**
 * What the dialog has printed, or null when the owner or the signal has ended it. Fails when its
 * program does.
 */
export function runDialogProgram(
  { program, args, variables, isLeft }: DialogProgram,
  environment: NodeJS.ProcessEnv,
  signal?: AbortSignal,
): Promise<string | null> {
  return new Promise((resolve, reject) => {
    const end = () => child.kill();
    const env = { ...environment, ...variables };
    const child = execFile(program, args, { env, signal }, (error, output, errors) => {
      process.off("exit", end);
      if (!error) resolve(output.replace(/\r?\n$/, ""));
      else if (signal?.aborted || isLeft({ code: error.code, errors })) resolve(null);
      else reject(error);
    });
    // No dialog outlives Korvel.
    process.once("exit", end);
  });
}

import { t } from "../../../shared/texts/lookup";
import { hasErrorCode } from "../error-code";
import { hintError } from "../hint-error";
import type { UserPath } from "./user-path";

/** Asks a program that the owner's own terminals would find. */
export async function probeOnPath(
  userPath: UserPath,
  probe: (path: string) => Promise<string>,
): Promise<string> {
  const { value, trusted } = await userPath();
  try {
    return await probe(value);
  } catch (cause) {
    if (trusted || classifyProbeFailure(cause) !== "missing") throw cause;
    throw hintError(t("main.probe.programsUnreadable"), cause);
  }
}

/** Whether a failure means that the program is not there, or says nothing about that. */
export function classifyProbeFailure(error: unknown): "missing" | "unknown" {
  if (!(error instanceof Error) || ("killed" in error && error.killed)) return "unknown";

  const isMissing =
    hasErrorCode(error, ["ENOENT"]) ||
    ("code" in error && error.code === 127) ||
    /command not found|not recognized as an internal or external command/i.test(error.message);
  return isMissing ? "missing" : "unknown";
}

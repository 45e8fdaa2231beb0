import type { PatternReport } from "../../../shared/contract/pattern";
import { t } from "../../../shared/texts/lookup";
import { hintError } from "../hint-error";
import { onlineGate } from "../pattern/online-gate";

/** Whether the app may be set up. Fails when nobody can tell. */
export async function setupGate(checkPattern: () => Promise<PatternReport>) {
  const gate = await onlineGate(checkPattern);
  if (gate.state !== "unchecked") return gate;
  throw hintError(t("main.setup.patternUnchecked", { detail: gate.detail }));
}

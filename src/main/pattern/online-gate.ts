/*
 * Turns a pattern check into one of three answers: open with the report, not following with the
 * failing parts, or unchecked with a reason when the check throws.
 */
import type { PatternPartId, PatternReport } from "../../../shared/contract/pattern";
import { hintOf } from "../hint-error";
import { messageOf } from "../message-of";

type OnlineGate =
  | { state: "open"; report: PatternReport }
  | { state: "not-following"; parts: PatternPartId[] }
  | { state: "unchecked"; detail: string };

/** Whether an app may go to Dev and Live. */
export async function onlineGate(check: () => Promise<PatternReport>): Promise<OnlineGate> {
  try {
    const report = await check();
    if (report.follows) return { state: "open", report };
    const missing = report.parts.filter(({ ok }) => !ok).map(({ id }) => id);
    // The list is never empty: a report that doesn't follow but has no failing part names
    // "recognised".
    return { state: "not-following", parts: missing.length > 0 ? missing : ["recognised"] };
  } catch (cause) {
    return { state: "unchecked", detail: hintOf(cause) ?? messageOf(cause) };
  }
}

/*
 * Answers the assistant's command with a report as plain text: stack, data, one entry per part,
 * then a verdict on what is open. The report is asked for anew through `fresh`, and a failure to
 * get it becomes a refusal with the reason instead of a thrown error.
 */
import type { PatternPart, PatternReport } from "../../../shared/contract/pattern";
import { type CommandResult, refusal } from "../assistant/command-result";
import { messageOf } from "../message-of";

const PATTERN_SKILL = ".korvel/skills/follow-the-korvel-pattern.md";
const PATTERN_USAGE =
  "korvel pattern — whether this app follows the Korvel pattern: the stack (node, python or unknown), whether it keeps data, each part ✓ or ✗ with its id and, for ✗, how to fix it, and what that unlocks (Run, Your data, Dev and Live). The same report the owner sees on Home. Changes nothing";

/** Tells the assistant how the app stands to the pattern now. */
export async function runPatternCommand(
  args: string[],
  fresh: () => Promise<PatternReport>,
): Promise<CommandResult> {
  // The command takes no arguments, so any at all brings the usage text and no check is run.
  if (args.length > 0) return refusal(PATTERN_USAGE);
  try {
    return { ok: true, output: patternOutput(await fresh()) };
  } catch (cause) {
    // `||` and not `??`, because a message of nothing but spaces trims to an empty string, which
    // must also give way to the fallback.
    const reason = messageOf(cause).trim() || "no reason was given.";
    return refusal(`Korvel could not check the pattern: ${reason}`);
  }
}

function patternOutput(report: PatternReport): string {
  const { stack, data, parts } = report;
  return [
    `Stack: ${stack}${stack === "unknown" ? " (Korvel recognises Node and Python apps)" : ""}`,
    data === "no-data"
      ? "Data: this app keeps no data (only the start parts apply)"
      : "Data: this app keeps data",
    ...parts.map(partLines),
    verdict(report),
  ].join("\n");
}

function partLines({ id, ok, says, fix }: PatternPart): string {
  // Only a failing part shows its fix, although passing parts carry one too.
  return ok ? `✓ ${id} — ${says}` : `✗ ${id} — ${says}\n    Fix: ${fix}`;
}

function verdict({ follows, data, canRun }: PatternReport): string {
  // `follows` is decided first; `canRun` matters only for an app that doesn't follow yet.
  if (follows) {
    return data === "no-data"
      ? "Follows the Korvel pattern: Run, Dev and Live are open. This app keeps no data, so Your data has nothing to show."
      : "Follows the Korvel pattern: Run, Your data, Dev and Live are open.";
  }
  const blocked = canRun
    ? "Run works; Your data, Dev and Live are blocked"
    : "Run, Your data, Dev and Live are blocked";
  return `Doesn't follow the Korvel pattern yet. ${blocked} until every part is ✓. Fix each ✗ following ${PATTERN_SKILL}, save with korvel save, then run korvel pattern again.`;
}

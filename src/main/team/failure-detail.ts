import { withoutSecrets } from "../../../shared/redaction";
import { tp } from "../../../shared/texts/lookup";
import { describeError } from "../describe-error";
import { hintOf } from "../hint-error";
import { saidBy } from "../history/git-failures";
import { ProviderError } from "../providers/provider-error";
import { isRefusedToken, TeamError } from "./team-error";

/** What the owner reads of a failure. Git's own words only go to the log. */
export function sentenceOf(error: unknown, otherwise = tp("main.team.unknownProblem")): string {
  const sentence = ownSentenceOf(error);
  if (sentence !== null) return sentence;
  console.error("[korvel] team: git or GitHub said", describeError(error));
  return otherwise;
}

/** Null where only git's own words tell of it. */
export function ownSentenceOf(error: unknown): string | null {
  return error instanceof TeamError && error.raw ? null : hintOf(error);
}

/** What git or GitHub said, for an assistant to act on; nothing where the sentence tells it all. */
export function failureDetail(error: unknown, token: string | null): string | undefined {
  const said = rawFailure(error);
  if (said === null) return undefined;
  return withoutSecrets(said, token ? [token] : []) || "Git gave no reason.";
}

function rawFailure(error: unknown): string | null {
  // Only the owner can connect it again.
  if (isRefusedToken(error)) return null;
  if (error instanceof TeamError) return error.said || (error.raw ? error.message : null);
  if (error instanceof ProviderError) return `${error.message}. ${error.hint}`;
  const hint = hintOf(error);
  if (hint === null || !(error instanceof Error)) return saidBy(error);
  return error.cause === undefined ? null : `${hint} Git said: ${saidBy(error.cause)}`;
}

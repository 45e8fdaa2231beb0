import { t } from "../../../shared/texts/lookup";
import { whyNotWritten } from "../fs/why-not-written";
import { hintError, hintOf } from "../hint-error";
import { isGitTimeout } from "./exec-git";
import { isUnsafeFolderError, wordsOf } from "./git-failures";

/** Whatever the work fails with reaches the owner as this sentence, but a refusal keeps its own. */
export async function withHint<Result>(hint: string, work: () => Promise<Result>): Promise<Result> {
  try {
    return await work();
  } catch (cause) {
    if (hintOf(cause) !== null) throw cause;
    if (isUnsafeFolderError(cause) || isGitTimeout(cause)) {
      throw hintError(t("main.checkpoints.unsafeFolder"), cause);
    }
    const reason = whyNotWritten(cause);
    throw hintError(reason ? `${hint} ${t(reason)}` : hint, cause);
  }
}

/** A folder without a history has an answer too. */
export async function orNoHistory<Result>(
  noHistory: Result,
  work: () => Promise<Result>,
): Promise<Result> {
  try {
    return await work();
  } catch (failure) {
    const cause = failure instanceof Error ? failure.cause : failure;
    if (/not a git repository/i.test(wordsOf(cause))) return noHistory;
    throw failure;
  }
}

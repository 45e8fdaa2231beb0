import { hasErrorCode } from "../error-code";
import { hintError, hintOf } from "../hint-error";
import { messageOf } from "../message-of";

const UNSAFE_FOLDER = "korvel.git.unsafe-folder";

/** What the "git" of a Mac says that lacks the tools it belongs to. */
export const GIT_PRESENT_BUT_UNUSABLE =
  /xcrun: error|invalid active developer path|no developer tools were found/i;

const KNOWN_FAILURES = [
  {
    words: GIT_PRESENT_BUT_UNUSABLE,
    sentence:
      "Git is on this computer but cannot run yet. On a Mac it comes with a free Apple download called the Command Line Tools, which is not installed yet.",
  },
  {
    words: /detected dubious ownership/i,
    sentence:
      "This folder belongs to a different account on this computer, so Korvel cannot read the history of your work in it.",
  },
];

/** The refusal of a folder whose own settings could make git start programs. */
export function unsafeFolder(cause?: unknown): Error {
  const refusal = new Error("Korvel cannot work with this folder safely.", { cause });
  return Object.assign(refusal, { code: UNSAFE_FOLDER });
}

/** The same, with what the owner can be told of it. */
export function refusedFolder(sentence: string): Error {
  return Object.assign(hintError(sentence), { code: UNSAFE_FOLDER });
}

/** The same, where one setting is the reason. */
export function unsafeSetting(setting: string): Error {
  return Object.assign(unsafeFolder(), { setting });
}

export function isUnsafeFolderError(failure: unknown): failure is Error & { setting?: string } {
  return hasErrorCode(failure, [UNSAFE_FOLDER]);
}

/** All that git said, and the error's own words. */
export function wordsOf(failure: unknown): string {
  if (!(failure instanceof Error)) return String(failure);
  const printed =
    "stderr" in failure && "stdout" in failure ? [failure.stderr, failure.stdout] : [];
  return [...printed, failure.message].join("\n");
}

/** Git's own words, without the command line that the error begins with. */
export function saidBy(failure: unknown): string {
  const printed = failure instanceof Error && "stderr" in failure ? String(failure.stderr) : "";
  return printed.trim() || messageOf(failure);
}

/** Throws the owner's sentence for a failure that has one; says nothing of any other. */
export function translateKnownFailure(failure: unknown): void {
  if (hintOf(failure) !== null) throw failure;
  const said = wordsOf(failure);
  const known = KNOWN_FAILURES.find(({ words }) => words.test(said));
  if (known) throw hintError(known.sentence, failure);
}

/** Null where git ends with status 1, which is how it says that there is none. */
export async function ifAny(answer: Promise<string>): Promise<string | null> {
  try {
    return await answer;
  } catch (cause) {
    if (cause instanceof Error && "code" in cause && cause.code === 1) return null;
    throw cause;
  }
}

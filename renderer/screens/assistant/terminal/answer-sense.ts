const ENTER = "\r";
const PASTE_START = "\x1b[200~";

/**
 * Takes all that is typed, and tells the Enter that only answers the assistant's question. After words
 * it never is one: the question may be the input of a new release, whose screen can't be read yet.
 */
export function createAnswerSense(isQuestionOpen: () => boolean) {
  let hasWords = false;

  return function isAnswer(data: string): boolean {
    const answers = data === ENTER && !hasWords && isQuestionOpen();
    // A key that writes nothing begins with a control character.
    hasWords ||= /^\P{Cc}*\p{L}/u.test(data) || data.startsWith(PASTE_START);
    if (data.endsWith(ENTER)) hasWords = false;
    return answers;
  };
}

/** So many of a text's last letters tell it from all others. */
const LAST_LETTERS = 16;
/** What assistants show in place of a long text. */
const SHORTENED = "Pasted";

/** Gives a question: does the terminal show this text once more, or further down, than it does now? */
export function watchFor(text: string, shown: () => string): () => boolean {
  const marks = [lettersOf(text).slice(-LAST_LETTERS), SHORTENED];
  const before = lettersOf(shown());
  return () => {
    const now = lettersOf(shown());
    return marks.some(
      (mark) => now.includes(mark) && behind(mark, now) + mark.length <= behind(mark, before),
    );
  };
}

/** An input box breaks the text anywhere, and draws its frame between the lines. */
function lettersOf(text: string): string {
  return text.replace(/[^\p{L}\p{N}]/gu, "");
}

function behind(mark: string, letters: string): number {
  const at = letters.lastIndexOf(mark);
  return at === -1 ? Number.POSITIVE_INFINITY : letters.length - at - mark.length;
}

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
    return marks.some((mark) => {
      const [old, all] = [before.split(mark), now.split(mark)];
      const isFurtherDown = lengthOfLast(all) + mark.length <= lengthOfLast(old);
      return all.length > old.length || (all.length > 1 && isFurtherDown);
    });
  };
}

/** An input box breaks the text anywhere, and draws its frame between the lines. */
function lettersOf(text: string): string {
  return text.replace(/[^\p{L}\p{N}]/gu, "");
}

function lengthOfLast(parts: string[]): number {
  return parts.at(-1)?.length ?? 0;
}

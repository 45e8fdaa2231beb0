/** All that an input holds after its first row is further in. */
const FIRST_ROW = /^(?:\s?│)?\s?[^\s│]/;
/** In a menu the same sign stands before a numbered answer. After a "!" each line runs as a command. */
const DRAFT = /^[\s│]*(?:!(?:\s|$)|[❯›>*]\s+(?!\d+\.\s)[^\s│])/;

/** Whether an assistant that shows these rows up to its cursor holds what the owner has begun to write. */
export function endsInDraft(rows: string[]): boolean {
  const first = rows.findLastIndex((row) => FIRST_ROW.test(row));
  return first !== -1 && DRAFT.test(rows.slice(first).join("\n"));
}

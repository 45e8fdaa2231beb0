/**
 * Text from outside as people read it. A terminal obeys control characters, and an assistant reads
 * marks that nobody sees. Line ends and tabs stay, and what joins letters and pictures.
 */
export function withoutUnseen(text: string): string {
  return text.replace(/(?!\t|\n|\u200c|\u200d|\ufe0e|\ufe0f)[\p{Cc}\p{DI}]/gu, "");
}

/** A text as it may be pasted into a terminal: what it hides could end the paste and press Enter. */
export function withoutKeys(text: string): string {
  return text.replace(/(?![\t\r\n])\p{Cc}/gu, "");
}

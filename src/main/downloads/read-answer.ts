const MOST_BYTES = 32 * 1024 * 1024;

/** The text of an answer; none of one that is longer than any that Korvel asks for, or has no end. */
export async function readAnswer({ body }: Response): Promise<string> {
  const pieces: Uint8Array[] = [];
  let receivedBytes = 0;
  for await (const piece of body ?? []) {
    receivedBytes += piece.length;
    if (receivedBytes > MOST_BYTES) return "";
    pieces.push(piece);
  }
  return new TextDecoder().decode(Buffer.concat(pieces));
}

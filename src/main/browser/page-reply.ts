import { z } from "zod";
import { MAX_ENTRY_TEXT } from "./page-log";

const words = z.string().catch("");

const replySchema = z.object({
  ok: z.boolean().catch(false),
  /** Nothing on the page matches the selector. */
  missing: z.boolean().catch(false),
  /** What matches takes no text. */
  notABox: z.boolean().catch(false),
  why: words.transform(short),
  title: words,
  text: words,
});
export type PageReply = z.infer<typeof replySchema>;

/** What a script gave back, where the page may have put anything in its place. */
export function fromPage(value: unknown): PageReply {
  return z.looseObject({}).catch({}).pipe(replySchema).parse(value);
}

/** A page may say more than an answer should repeat. */
function short(text: string): string {
  return text.length > MAX_ENTRY_TEXT ? `${text.slice(0, MAX_ENTRY_TEXT)}…` : text;
}

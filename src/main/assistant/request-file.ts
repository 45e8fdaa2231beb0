/*
 * Defines what a request file may hold and turns its name and text into checked values. Unfit
 * input gives null instead of an error.
 */
import { z } from "zod";
import { assistantCommandSchema } from "../../../shared/contract/assistant";
import { textUpTo } from "../../../shared/contract/text";

/** A request has to be shorter than this. */
export const MAX_REQUEST_BYTES = 16_384;
const MAX_ARGS = 8;
const MAX_ARG_LENGTH = 2000;
/**
 * Allows no dot or slash, so an id used in a path cannot lead to another folder.
 */
const REQUEST_ID = /^[A-Za-z0-9_-]{1,64}$/;
const FILE_ENDING = ".json";

const requestSchema = z.strictObject({
  version: z.literal(1),
  id: z.string().regex(REQUEST_ID),
  command: assistantCommandSchema,
  args: textUpTo(MAX_ARG_LENGTH)
    .refine((text) => !text.includes("\0"))
    .array()
    .max(MAX_ARGS)
    .optional(),
});
export type AssistantRequest = z.infer<typeof requestSchema>;

/** Also the rule for the names under which the assistant may keep a picture. */
export function isRequestId(text: string): boolean {
  return REQUEST_ID.test(text);
}

/**
 * "ab.json" gives "ab"; ".json" leaves an empty id, which the pattern refuses.
 */
export function idFromRequestFileName(name: string): string | null {
  if (!name.endsWith(FILE_ENDING)) return null;
  const id = name.slice(0, -FILE_ENDING.length);
  return isRequestId(id) ? id : null;
}

/**
 * Broken JSON, an unknown key and a ninth argument all end as null, since both parsers throw.
 */
export function readRequest(text: string): AssistantRequest | null {
  try {
    return requestSchema.parse(JSON.parse(text));
  } catch {
    return null;
  }
}

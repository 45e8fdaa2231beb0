import { z } from "zod";
import { defineChannel } from "./define";
import { projectRefSchema } from "./projects";

/** Also the test, on both sides, of a name that Korvel will use. */
export const safeCopyNameSchema = z.string().regex(/^[a-z0-9](?:[a-z0-9-]{0,38}[a-z0-9])?$/);

const safeCopySchema = z.object({
  name: z.string(),
  lastKept: z.string().nullable(),
  points: z.int().nonnegative(),
});
export type SafeCopy = z.infer<typeof safeCopySchema>;

const safeCopiesSchema = z.object({
  /** Null when git stands on no named copy, where no version can be kept. */
  current: z.string().nullable(),
  copies: safeCopySchema.array(),
});
export type SafeCopies = z.infer<typeof safeCopiesSchema>;

const movedToSchema = z.object({ current: z.string(), from: z.string().nullable() });
export type MovedTo = z.infer<typeof movedToSchema>;

const namedCopySchema = z.object({ projectId: z.string(), name: safeCopyNameSchema });

export const historySafeCopiesChannel = defineChannel(
  "history:safeCopies",
  projectRefSchema,
  safeCopiesSchema,
);
export const historyStartSafeCopyChannel = defineChannel(
  "history:startSafeCopy",
  namedCopySchema,
  movedToSchema,
);
export const historyWorkInCopyChannel = defineChannel(
  "history:workInCopy",
  namedCopySchema,
  movedToSchema,
);

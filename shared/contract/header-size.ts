/*
 * Reads and sets whether the header is small; a set answers with the same shape as a get, so one
 * handler can take both.
 */
import { z } from "zod";
import { emptySchema } from "./answers";
import { defineChannel } from "./define";

const headerSizeSchema = z.object({ small: z.boolean() });
export type HeaderSize = z.infer<typeof headerSizeSchema>;

export const headerSizeGetChannel = defineChannel("header-size:get", emptySchema, headerSizeSchema);
export const headerSizeSetChannel = defineChannel(
  "header-size:set",
  headerSizeSchema,
  headerSizeSchema,
);

import { z } from "zod";
import { LANGS } from "../texts/languages";
import { emptySchema } from "./answers";
import { defineChannel, defineEvent } from "./define";

const langSchema = z.enum(LANGS);

export const languageChoiceSchema = z.enum(["system", ...LANGS]);
export type LanguageChoice = z.infer<typeof languageChoiceSchema>;

const languageStateSchema = z.object({
  choice: languageChoiceSchema,
  language: langSchema,
  /** What "system" stands for on this computer. */
  system: langSchema,
  /** The core's `process.platform`, so that the window can word things for its platform. */
  platform: z.string(),
});
export type LanguageState = z.infer<typeof languageStateSchema>;

export const languageGetChannel = defineChannel("language:get", emptySchema, languageStateSchema);
export const languageSetChannel = defineChannel(
  "language:set",
  z.object({ choice: languageChoiceSchema }),
  languageStateSchema,
);

export const languageChangedEvent = defineEvent(
  "language:changed",
  z.object({ language: langSchema }),
);

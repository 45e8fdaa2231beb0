import { z } from "zod";

/** What a field shares with the copy of it that opens its list, calendar or chooser. */
export const ATTRIBUTES = [
  "type",
  "min",
  "max",
  "step",
  "required",
  "accept",
  "multiple",
  "webkitdirectory",
] as const;
export const LOOKS = [
  "display",
  "color",
  "backgroundColor",
  "colorScheme",
  "direction",
  "fontFamily",
  "fontSize",
  "fontWeight",
] as const;

const looksSchema = z.partialRecord(z.enum(LOOKS), z.string());

/** A field of a web page, as far as the browser shows it in a window of its own. */
export const pageFieldSchema = z.object({
  kind: z.enum(["select", "input"]),
  attributes: z.partialRecord(z.enum(ATTRIBUTES), z.string()),
  looks: looksSchema,
  /** Of a `select` the place of the chosen option. */
  value: z.string(),
  /** The list or the suggestions. An option may belong to the group above it. */
  lines: z
    .object({
      kind: z.enum(["option", "optgroup", "hr"]),
      isInGroup: z.boolean(),
      isDisabled: z.boolean(),
      label: z.string(),
      value: z.string(),
      looks: looksSchema,
    })
    .array(),
});
export type PageField = z.infer<typeof pageFieldSchema>;

/** What the owner chose, by the event from which the page's own code hears of it. */
export const fieldChangeSchema = z.object({
  kind: z.literal("field-changed"),
  field: z.string(),
  event: z.enum(["input", "change", "cancel"]),
  value: z.string(),
});
export type FieldChange = z.infer<typeof fieldChangeSchema>;

export const filesChosenSchema = z.object({
  kind: z.literal("files-chosen"),
  field: z.string(),
  addresses: z.string().array(),
});
export type FilesChosen = z.infer<typeof filesChosenSchema>;

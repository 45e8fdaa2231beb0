import { z } from "zod";
import { defineChannel, defineEvent } from "./define";
import { placeNameSchema } from "./places";
import { projectRefSchema } from "./projects";
import { notFromDevReasonSchema } from "./send";

const senderSchema = z.enum(["owner", "assistant"]);
export type Sender = z.infer<typeof senderSchema>;

const placeVersionSchema = z.object({
  commit: z.string(),
  subject: z.string(),
  sentAt: z.string(),
  by: senderSchema,
  /** How many versions its source has beyond this one: this computer for Dev, Dev for Live. */
  behind: z.number().nullable(),
});
export type PlaceVersion = z.infer<typeof placeVersionSchema>;

export const sendRecordSchema = z.object({
  place: placeNameSchema,
  from: z.enum(["local", "dev"]),
  subject: z.string(),
  at: z.string(),
  by: senderSchema,
  result: z.enum(["sent", "failed"]),
  /** For the assistant; screens word the `failureKind`. */
  failure: z.string().nullable(),
  /** The `state` with which a failed send ended. */
  failureKind: z.string().optional(),
});
export type SendRecord = z.infer<typeof sendRecordSchema>;

const sendUnderWaySchema = z.object({
  place: placeNameSchema,
  by: senderSchema,
  /** Null until the version to send is known. */
  subject: z.string().nullable(),
  startedAt: z.string(),
});
export type SendUnderWay = z.infer<typeof sendUnderWaySchema>;

/** Which version this computer, Dev and Live have. */
export const versionsSchema = z.object({
  local: z.object({ subject: z.string().nullable(), unsavedFiles: z.number() }),
  dev: placeVersionSchema.nullable(),
  live: placeVersionSchema.nullable(),
  /** Whether a send to Live could go now, and with which version. */
  liveSend: z.discriminatedUnion("ok", [
    z.object({ ok: z.literal(true), subject: z.string() }),
    z.object({ ok: z.literal(false), reason: notFromDevReasonSchema }),
  ]),
  history: sendRecordSchema.array(),
  sending: sendUnderWaySchema.array(),
});
export type Versions = z.infer<typeof versionsSchema>;

export const versionsReadChannel = defineChannel("versions:read", projectRefSchema, versionsSchema);

export const versionsChangedEvent = defineEvent("versions:changed", projectRefSchema);

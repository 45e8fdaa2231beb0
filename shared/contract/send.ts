import { z } from "zod";
import { defineChannel, defineEvent } from "./define";
import { patternPartIdSchema } from "./pattern";
import { placeNameSchema } from "./places";
import { projectRefSchema } from "./projects";
import { stepStatusSchema } from "./step-status";

const deploymentOutcomeSchema = z.object({ id: z.string(), status: z.string() });

const migrationStatusSchema = z.enum(["Success", "Error", "NotExecuted"]);

const migrationOutcomeSchema = z.object({
  /** Whether the deployment as a whole succeeded. */
  ok: z.boolean(),
  ran: z.object({ name: z.string(), status: migrationStatusSchema }).array(),
  output: z.string(),
});
export type MigrationOutcome = z.infer<typeof migrationOutcomeSchema>;

const seedOutcomeSchema = z.object({ ok: z.boolean(), output: z.string() });

/** Why Live, which takes only the version that Dev runs, takes none now. */
export const notFromDevReasonSchema = z.enum([
  "dev-has-nothing",
  "dev-last-send-failed",
  "live-has-it",
]);
export type NotFromDevReason = z.infer<typeof notFromDevReasonSchema>;

const deployed = { deployment: deploymentOutcomeSchema, migration: migrationOutcomeSchema };

export const promotionResultSchema = z.discriminatedUnion("state", [
  z.object({ state: z.literal("no-site") }),
  z.object({ state: z.literal("place-not-ready"), status: z.string() }),
  z.object({ state: z.literal("trigger-failed"), message: z.string() }),
  z.object({ state: z.literal("timed-out"), lastStatus: z.string() }),
  /** The send did happen and its outcome is not known: never to be shown as a failed one. */
  z.object({ state: z.literal("lost-track"), said: z.string() }),
  /** Railway's plan would delete something or could not be read; nothing was applied or sent. */
  z.object({ state: z.literal("shape-refused"), said: z.string() }),
  z.object({
    state: z.literal("shape-failed"),
    step: z.enum(["link", "plan", "apply"]),
    detail: z.string(),
  }),
  z.object({ state: z.literal("migration-failed"), ...deployed }),
  z.object({ state: z.literal("deploy-failed"), ...deployed }),
  z.object({ state: z.literal("unreadable"), ...deployed }),
  z.object({ state: z.literal("seed-failed"), ...deployed, seed: seedOutcomeSchema }),
  z.object({ state: z.literal("promoted"), ...deployed, seed: seedOutcomeSchema.optional() }),
  z.object({ state: z.literal("not-from-dev"), reason: notFromDevReasonSchema }),
  z.object({ state: z.literal("nothing-saved") }),
  z.object({ state: z.literal("already-sending") }),
  /** `detail` is for the assistant, in English; screens word the `reason`. */
  z.object({
    state: z.literal("could-not-prepare"),
    detail: z.string(),
    reason: z
      .enum([
        "pattern-unchecked",
        "unsaved-not-kept",
        "copy-failed",
        "db-scan-failed",
        "iac-unreadable",
      ])
      .optional(),
  }),
  z.object({ state: z.literal("pattern-not-followed"), parts: patternPartIdSchema.array() }),
  /** Local database files are never uploaded; nothing was sent. */
  z.object({ state: z.literal("local-data-in-send"), files: z.string().array() }),
  /** The version has no content for these files, which are kept in large-file storage. */
  z.object({ state: z.literal("files-elsewhere"), files: z.string().array() }),
  /** The app keeps data now, and its places were set up without a database. */
  z.object({
    state: z.literal("needs-setup-again"),
    /** Or they never were; or the version says of them what the owner has not had set up. */
    because: z.enum(["never-set-up", "setup-changed"]).optional(),
  }),
]);
export type PromotionResult = z.infer<typeof promotionResultSchema>;

/** Making Railway match the declaration, starting the deployment, watching it to its end. */
const promoteStepSchema = z.enum(["shape", "send", "build"]);
export type PromoteStep = z.infer<typeof promoteStepSchema>;

export const promoteStartChannel = defineChannel(
  "promote:start",
  z.object({ projectId: z.string(), target: placeNameSchema }),
  promotionResultSchema,
);

export const promoteProgressEvent = defineEvent(
  "promote:progress",
  projectRefSchema.extend({
    target: placeNameSchema,
    step: promoteStepSchema,
    status: stepStatusSchema,
  }),
);

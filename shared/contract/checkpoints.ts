import { z } from "zod";
import { defineChannel } from "./define";
import { projectRefSchema } from "./projects";
import { textUpTo } from "./text";

/** An automatic save of the project's folder. */
const checkpointSchema = z.object({
  id: z.string(),
  createdAt: z.string(),
  label: z.string(),
});
export type Checkpoint = z.infer<typeof checkpointSchema>;

export const checkpointsStatusSchema = z.object({
  latest: checkpointSchema.nullable(),
  changedFiles: z.int().nonnegative(),
  /** The folder lies inside a bigger repository, whose files a restore rewrites too. */
  sharesHistoryWithBiggerFolder: z.boolean(),
});
export type CheckpointsStatus = z.infer<typeof checkpointsStatusSchema>;

/** The files that a restore changes and those that it removes. */
const restorePreviewSchema = z.object({
  changed: z.string().array(),
  removed: z.string().array(),
});
export type RestorePreview = z.infer<typeof restorePreviewSchema>;

const restoreResultSchema = restorePreviewSchema.extend({
  /** The save made just before, which leads back. */
  safetyCheckpointId: z.string(),
  notRemoved: z.string().array(),
});
export type RestoreResult = z.infer<typeof restoreResultSchema>;

const checkpointRefSchema = z.object({ projectId: z.string(), id: z.string() });

export const checkpointsStatusChannel = defineChannel(
  "checkpoints:status",
  projectRefSchema,
  checkpointsStatusSchema,
);
export const checkpointsListChannel = defineChannel(
  "checkpoints:list",
  projectRefSchema,
  checkpointSchema.array(),
);
export const checkpointsCreateChannel = defineChannel(
  "checkpoints:create",
  z.object({ projectId: z.string(), label: textUpTo(120).optional() }),
  checkpointSchema,
);
export const checkpointsPreviewRestoreChannel = defineChannel(
  "checkpoints:previewRestore",
  checkpointRefSchema,
  restorePreviewSchema,
);
export const checkpointsRestoreChannel = defineChannel(
  "checkpoints:restore",
  checkpointRefSchema,
  restoreResultSchema,
);

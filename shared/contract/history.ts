/*
 * Defines how a project's versions are begun, listed, added to and gone back to. Keeping the work,
 * keeping an automatic save and going back share one answer, the kept point. The event names only
 * the project, so a window that hears it has to ask for the line again.
 */
import { z } from "zod";
import { emptySchema } from "./answers";
import { defineChannel, defineEvent } from "./define";
import { projectRefSchema } from "./projects";
import { textUpTo } from "./text";

/**
 * Reasons for not starting are answers, not errors, so each can be worded on its own. Only the
 * last two carry a `detail`.
 */
const historyStartSchema = z.discriminatedUnion("state", [
  z.object({ state: z.literal("started") }),
  z.object({ state: z.literal("already-keeping") }),
  z.object({ state: z.literal("inside-a-bigger-folder") }),
  z.object({ state: z.literal("folder-unavailable") }),
  z.object({ state: z.literal("cannot-run-git") }),
  z.object({ state: z.literal("folder-refused") }),
  z.object({ state: z.literal("cannot-tell"), detail: z.string() }),
  z.object({ state: z.literal("could-not-start"), detail: z.string() }),
]);
export type HistoryStart = z.infer<typeof historyStartSchema>;

/**
 * Takes 7 to 40 lowercase hex digits, or exactly 64, the length of a full SHA-256 id. So "abc1234"
 * passes, while "abc123", "HEAD" and anything that begins with a dash are refused before they can
 * reach git.
 */
export const versionIdSchema = z.string().regex(/^(?:[0-9a-f]{7,40}|[0-9a-f]{64})$/);

/**
 * The names may be only a part: 3 in `leftOut` with a `leftOutMore` of 2 mean 5 files left out.
 */
export const keptPointSchema = z.object({
  sha: z.string(),
  shortSha: z.string(),
  safeCopy: z.string(),
  /** Files that hold secrets. Whoever shows these names also tells of the `leftOutMore` others. */
  leftOut: z.string().array(),
  leftOutMore: z.int().nonnegative(),
});
export type KeptPoint = z.infer<typeof keptPointSchema>;

/**
 * `savedBy` is apart from git's `author`, and null where neither the owner, the assistant nor
 * Korvel is named.
 */
const versionSchema = z.object({
  sha: z.string(),
  title: z.string(),
  description: z.string(),
  author: z.string(),
  when: z.string(),
  savedBy: z.enum(["owner", "assistant", "korvel"]).nullable(),
  files: z.number(),
});
export type Version = z.infer<typeof versionSchema>;

/**
 * `rename` has three cases: null when there's nothing to rename, "offer", and "has-remote", which
 * explains why it isn't offered.
 */
const historyLineSchema = z.object({
  current: z.string().nullable(),
  /** Whether the copy named master could be called main; with a remote it is not offered. */
  rename: z.enum(["offer", "has-remote"]).nullable(),
  /** Older versions exist. */
  more: z.boolean(),
  versions: versionSchema.array(),
});
export type HistoryLine = z.infer<typeof historyLineSchema>;

export const historyStartChannel = defineChannel(
  "history:start",
  projectRefSchema,
  historyStartSchema,
);
export const historyKeepChannel = defineChannel(
  "history:keep",
  z.object({
    projectId: z.string(),
    name: textUpTo(120),
    description: textUpTo(5000).optional(),
  }),
  keptPointSchema,
);
export const historyLineChannel = defineChannel(
  "history:line",
  projectRefSchema,
  historyLineSchema,
);
/**
 * The only input here held to the id pattern. It answers with a kept point, as a keep does.
 */
export const historyGoBackChannel = defineChannel(
  "history:goBack",
  z.object({ projectId: z.string(), sha: versionIdSchema }),
  keptPointSchema,
);
export const historyRenameToMainChannel = defineChannel(
  "history:renameToMain",
  projectRefSchema,
  emptySchema,
);
/**
 * `id` belongs to an automatic save, not a version, so the pattern for version ids doesn't apply.
 * The owner's name for it is required.
 */
export const historyKeepSaveChannel = defineChannel(
  "history:keepSave",
  z.object({ projectId: z.string(), id: z.string(), name: textUpTo(120) }),
  keptPointSchema,
);

export const historyChangedEvent = defineEvent("history:changed", projectRefSchema);

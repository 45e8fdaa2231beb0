import { z } from "zod";
import { doneSchema, emptySchema } from "./answers";
import { defineChannel, defineEvent } from "./define";
import { korvelProjectSchema, projectRefSchema } from "./projects";
import { textUpTo } from "./text";

const atGithub = { number: z.number(), url: z.string() };

/** The pull request of the current branch. */
export const prStateSchema = z.discriminatedUnion("kind", [
  /** Or nobody knows: GitHub has not told of the branch yet. */
  z.object({ kind: z.literal("none"), isUnknown: z.literal(true).optional() }),
  z.object({ kind: z.literal("waiting"), ...atGithub, reviewers: z.string().array() }),
  z.object({ kind: z.literal("changes"), ...atGithub, by: z.string(), said: z.string() }),
  z.object({ kind: z.literal("approved"), ...atGithub, by: z.string().nullable() }),
  /** `why` is for the owner to read, `reason` the same for a screen to act on. */
  z.object({
    kind: z.literal("blocked"),
    ...atGithub,
    why: z.string(),
    conflicts: z.boolean(),
    reason: z.enum(["conflicts", "approval", "waiting", "behind"]),
  }),
  z.object({ kind: z.literal("merged"), ...atGithub }),
]);
export type PrState = z.infer<typeof prStateSchema>;

const teamActionSchema = z.enum([
  "sync",
  "put-on-github",
  "new-branch",
  "switch",
  "move-to-branch",
  "create-pr",
  "merge-pr",
  "finish-merge",
  "abort-merge",
  "open-from-github",
]);
export type TeamAction = z.infer<typeof teamActionSchema>;

const teamFailureSchema = z.object({
  action: teamActionSchema,
  /** The sentence that the owner was shown. */
  why: z.string(),
  /** What git or GitHub said, without its secrets. */
  detail: z.string(),
  at: z.string(),
});
export type TeamFailure = z.infer<typeof teamFailureSchema>;

const mergeConflictSchema = z.object({
  files: z.string().array(),
  from: z.string(),
  /** Who saved the latest version that is being brought in. */
  person: z.string(),
  into: z.string(),
});
export type MergeConflict = z.infer<typeof mergeConflictSchema>;

export const teamStateSchema = z.object({
  connected: z.boolean(),
  remote: z.enum(["none", "github", "other"]),
  github: z.object({ owner: z.string(), name: z.string(), url: z.string() }).nullable(),
  branch: z.string(),
  /** The branch that the team shares. */
  defaultBranch: z.string(),
  ahead: z.number(),
  behind: z.number(),
  /** What this branch lacks of the shared one. */
  mainAhead: z.number(),
  upstream: z.boolean(),
  localOnly: z.string().array(),
  conflict: mergeConflictSchema.nullable(),
  pr: prStateSchema,
  checkedAt: z.string().nullable(),
  problem: z.string().nullable(),
  /** GitHub no longer takes the key with which it was connected. */
  signedOut: z.boolean().optional(),
  /** Stays until the same operation works again, so that the assistant can be asked to help. */
  failure: teamFailureSchema.nullable(),
});
export type TeamState = z.infer<typeof teamStateSchema>;

/** "unknown" while GitHub can't be asked. */
const branchPillSchema = z.enum(["none", "unknown", "review", "changes", "approved", "merged"]);
export type BranchPill = z.infer<typeof branchPillSchema>;

const branchRowSchema = z.object({
  name: z.string(),
  author: z.string(),
  when: z.string(),
  notOnGitHub: z.number(),
  pr: branchPillSchema,
  url: z.string().nullable(),
});
export type BranchRow = z.infer<typeof branchRowSchema>;

const teamBranchesSchema = z.object({
  mine: branchRowSchema.array(),
  team: branchRowSchema.array(),
  shared: branchRowSchema.array(),
  current: z.string(),
});
export type TeamBranches = z.infer<typeof teamBranchesSchema>;

export const syncResultSchema = z.discriminatedUnion("kind", [
  z.object({ kind: z.literal("done"), broughtIn: z.number(), sent: z.number() }),
  z.object({ kind: z.literal("conflict"), ...mergeConflictSchema.shape }),
  /** The shared branch takes only pull requests. */
  z.object({ kind: z.literal("protected") }),
  /** `detail` is there only for what the assistant may be asked to fix. */
  z.object({ kind: z.literal("failed"), why: z.string(), detail: z.string().optional() }),
]);
export type SyncResult = z.infer<typeof syncResultSchema>;

const versionTitleSchema = z.object({ title: z.string(), author: z.string() });
export type VersionTitle = z.infer<typeof versionTitleSchema>;

const namedBranchSchema = z.object({ projectId: z.string(), name: z.string() });

export const teamStateChannel = defineChannel(
  "team:state",
  z.object({ projectId: z.string(), fetch: z.boolean() }),
  teamStateSchema,
);
export const teamBranchesChannel = defineChannel(
  "team:branches",
  projectRefSchema,
  teamBranchesSchema,
);
export const teamSyncChannel = defineChannel(
  "team:sync",
  z.object({ projectId: z.string(), withMain: z.boolean() }),
  syncResultSchema,
);
export const teamPutOnGitHubChannel = defineChannel(
  "team:putOnGitHub",
  z.object({
    projectId: z.string(),
    name: z.string().regex(/^[A-Za-z0-9._-]{1,100}$/),
    org: z.string().nullable(),
  }),
  doneSchema,
);
export const teamOrgsChannel = defineChannel(
  "team:orgs",
  emptySchema,
  z.object({ login: z.string(), orgs: z.string().array() }),
);
export const teamOpenFromGitHubChannel = defineChannel(
  "team:openFromGitHub",
  z.object({ owner: z.string(), name: z.string(), parent: z.string() }),
  korvelProjectSchema,
);
export const teamNewBranchChannel = defineChannel("team:newBranch", namedBranchSchema, doneSchema);
export const teamMoveToBranchChannel = defineChannel(
  "team:moveToBranch",
  namedBranchSchema,
  doneSchema.extend({ shared: z.string(), sharedMovedBack: z.boolean() }),
);
export const teamSwitchChannel = defineChannel("team:switch", namedBranchSchema, doneSchema);
export const teamCreatePrChannel = defineChannel(
  "team:createPr",
  z.object({ projectId: z.string(), title: textUpTo(256).min(1), body: textUpTo(20_000) }),
  z.object(atGithub),
);
export const teamMergePrChannel = defineChannel(
  "team:mergePr",
  projectRefSchema,
  z.object({ merged: z.boolean(), message: z.string() }),
);
export const teamAbortMergeChannel = defineChannel(
  "team:abortMerge",
  projectRefSchema,
  emptySchema,
);
/** `ok` with a `why` is a finished merge that could not be sent. */
export const teamFinishMergeChannel = defineChannel(
  "team:finishMerge",
  projectRefSchema,
  z.object({ ok: z.boolean(), why: z.string().nullable() }),
);
export const teamMergeSidesChannel = defineChannel(
  "team:mergeSides",
  projectRefSchema,
  z.object({ incoming: versionTitleSchema.array(), yours: versionTitleSchema.array() }),
);

export const teamPrDraftEvent = defineEvent(
  "team:prDraft",
  projectRefSchema.extend({ title: z.string(), body: z.string() }),
);
export const teamChangedEvent = defineEvent("team:changed", projectRefSchema);

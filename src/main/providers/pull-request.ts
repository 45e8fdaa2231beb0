import { z } from "zod";

/** Accounts can be deleted. */
const authorSchema = z
  .object({ login: z.string() })
  .nullish()
  .transform((user) => user?.login ?? "ghost");

const fields = z.object({
  number: z.int(),
  title: z.string(),
  head: z.object({
    ref: z.string(),
    sha: z.string().default(""),
    repo: z.object({ full_name: z.string() }).nullish(),
  }),
  base: z.object({ ref: z.string() }),
  user: authorSchema,
  state: z.string(),
  merged_at: z.string().nullish(),
  updated_at: z.string(),
  html_url: z.string(),
  comments: z.int().default(0),
});

export type Pull = ReturnType<typeof toPull>;

function toPull(pull: z.output<typeof fields>) {
  return {
    number: pull.number,
    title: pull.title,
    /** The branch that is to be merged, and its newest version there. */
    head: pull.head.ref,
    headSha: pull.head.sha,
    /** Null when the copy that the branch was in is gone. */
    headRepo: pull.head.repo?.full_name ?? null,
    /** The branch that is to take it in. */
    base: pull.base.ref,
    author: pull.user,
    state: pull.state,
    merged: Boolean(pull.merged_at),
    updatedAt: pull.updated_at,
    url: pull.html_url,
    comments: pull.comments,
  };
}

export const pullSchema = fields.transform(toPull);

export const pullDetailSchema = fields
  .extend({ mergeable: z.boolean().nullish(), mergeable_state: z.string().default("unknown") })
  .transform(({ mergeable, mergeable_state, ...pull }) => ({
    ...toPull(pull),
    /** Null while GitHub works it out. */
    mergeable: mergeable ?? null,
    mergeableState: mergeable_state,
  }));
export type PullDetail = z.output<typeof pullDetailSchema>;

export const reviewSchema = z
  .object({
    user: authorSchema,
    state: z.string(),
    body: z.string().nullish(),
    submitted_at: z.string().nullish(),
  })
  .transform(({ user, state, body, submitted_at }) => ({
    user,
    state,
    body: body ?? "",
    /** Empty before it is handed in. */
    at: submitted_at ?? "",
  }));
export type Review = z.output<typeof reviewSchema>;

export const mergeAnswerSchema = z
  .object({ merged: z.unknown().optional(), message: z.string().catch("") })
  .transform(({ merged, message }) => ({ merged: merged === true, message }));

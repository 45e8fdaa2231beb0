/*
 * Checks how a pull request and its reviews become a state with its reason, a short pill, and the
 * choice of one pull request for a branch. Each table row changes a mergeable, open sample only
 * where it matters, so the rows together show which condition outranks which.
 */
import { expect, test } from "vitest";
import type { PullDetail, Review } from "../providers/pull-request";
import { pillFor, prStateFor, pullForBranch } from "./pull-state";

/**
 * `headRepo` has capitals on purpose: the last test looks for "ana/shop" and must still find it.
 */
const pull: PullDetail = {
  number: 7,
  title: "Menu",
  head: "menu",
  headSha: "a",
  headRepo: "Ana/Shop",
  base: "main",
  author: "ana",
  state: "open",
  merged: false,
  updatedAt: "2027-01-01T10",
  url: "",
  comments: 0,
  mergeable: true,
  mergeableState: "clean",
};
/** One review each hour. */
const reviews = (...said: string[]): Review[] =>
  said.map((words, at) => {
    // Splits "user STATE body" at single spaces and joins the rest again, so line breaks and
    // double spaces in the body survive. The index becomes the last digit of the hour, which keeps
    // the reviews in order for up to ten of them.
    const [user = "", state = "", ...body] = words.split(" ");
    return { user, state, body: body.join(" "), at: `2027-01-01T1${at}` };
  });

// A comment does not undo an approval, and a dismissal undoes a request for changes. Requested
// changes outrank conflicts, and a finished merge outranks requested changes.
test.each([
  { said: [], state: "approved", by: null, pill: "review" },
  { said: ["ben COMMENTED Hm"], state: "approved", by: null, pill: "review" },
  {
    said: ["ben CHANGES_REQUESTED \n  Shorter\nplease"],
    state: "changes",
    words: "Shorter",
    pill: "changes",
  },
  {
    said: ["ben CHANGES_REQUESTED", "ben APPROVED"],
    state: "approved",
    by: "ben",
    pill: "approved",
  },
  { said: ["ben CHANGES_REQUESTED", "ben DISMISSED"], state: "approved", by: null, pill: "review" },
  {
    said: ["ben APPROVED", "eva APPROVED", "ben COMMENTED"],
    state: "approved",
    by: "eva",
    pill: "approved",
  },
  {
    said: ["ben APPROVED"],
    more: { mergeableState: "dirty" },
    state: "blocked",
    reason: "conflicts",
  },
  {
    said: ["ben APPROVED"],
    more: { mergeableState: "blocked" },
    state: "blocked",
    reason: "waiting",
  },
  { said: [], more: { mergeableState: "blocked" }, state: "blocked", reason: "approval" },
  { said: [], more: { mergeableState: "behind" }, state: "blocked", reason: "behind" },
  { said: ["ben CHANGES_REQUESTED"], more: { mergeableState: "dirty" }, state: "changes" },
  {
    said: ["ben PENDING", "eva COMMENTED"],
    more: { mergeable: null },
    state: "waiting",
    reviewers: ["eva"],
  },
  { said: ["ben CHANGES_REQUESTED"], more: { merged: true }, state: "merged", pill: "merged" },
  { said: [], more: { state: "closed", mergeable: null }, state: "waiting", pill: "none" },
])("$said $more: $state", ({ said, more, state, pill, ...expected }) => {
  const known = { ...pull, ...more };
  // The table uses `said` for the reviews, so the expected text is called `words` there and gets
  // its real key back here. Rows without it do not check the text.
  const { words, ...rest } = { words: undefined, ...expected };
  const wanted = { kind: state, ...rest, ...(words && { said: words }) };
  expect(prStateFor(known, reviews(...said))).toMatchObject(wanted);
  if (pill) expect(pillFor(known, reviews(...said))).toBe(pill);
});

test("of a branch's pull requests the last one counts, and none of other people's copies", () => {
  const older = { ...pull, number: 1, updatedAt: "2026" };
  const copy = { ...pull, number: 9, updatedAt: "2028", headRepo: "eva/shop" };
  const gone = { ...copy, headRepo: null };
  // Number 9 is newest by date but comes from eva's copy, and `gone` has no head repository any
  // more. Of the two left, 2027 beats 2026, which gives 7.
  const all = [older, copy, pull, gone];
  expect(pullForBranch(all, "menu", "ana/shop")?.number).toBe(7);
  expect(pullForBranch(all, "other", "ana/shop")).toBe(null);
  // An unknown repository must not match `gone`, whose `headRepo` is null too.
  expect(pullForBranch(all, "menu", null)).toBe(null);
});

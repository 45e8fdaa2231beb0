import { expect, test } from "vitest";
import type { Version } from "../../../shared/contract/history";
import { versionMeta } from "./version-meta";
import { isMergeVersion, whoSaved } from "./who-saved";

const now = new Date("2026-06-11T12:00").getTime();
const version: Version = {
  sha: "a".repeat(40),
  title: "Merge main into try",
  description: "",
  author: " Émile Roux ",
  when: "2026-06-10T09:05",
  savedBy: null,
  files: 2,
};

test.each([
  { change: {}, meta: "Émile Roux · yesterday, 09:05 · 2 files", initial: "É" },
  { change: { author: " " }, meta: "Someone · yesterday, 09:05 · 2 files", initial: "S" },
  { change: { author: "😀" }, meta: "😀 · yesterday, 09:05 · 2 files", initial: "😀" },
  { change: { savedBy: "owner", files: 1 }, meta: "You · yesterday, 09:05 · 1 file", initial: "Y" },
  {
    change: { savedBy: "assistant", files: 0 },
    meta: "Your assistant · yesterday, 09:05",
    initial: "A",
  },
  {
    change: { savedBy: "korvel" },
    meta: "Saved by Korvel · yesterday, 09:05 · 2 files",
    initial: "K",
  },
] as const)("$change gives $meta", ({ change, meta, initial }) => {
  const changed = { ...version, ...change };
  expect([versionMeta(changed, now), whoSaved(changed).initial]).toEqual([meta, initial]);
});

test("only Korvel's own merges are drawn as such", () => {
  expect(isMergeVersion(version)).toBe(false);
  expect(isMergeVersion({ ...version, savedBy: "korvel" })).toBe(true);
  expect(isMergeVersion({ savedBy: "korvel", title: "Merged by hand" })).toBe(false);
});

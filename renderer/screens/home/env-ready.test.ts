/*
 * Runs envReady over a table in which most rows change one fact of a computer that has everything.
 * The comparison is strict, so false, "unknown" and undefined count as three different answers.
 */
import { expect, test } from "vitest";
import type { EnvironmentReport } from "../../../shared/contract/environment";
import type { ProjectScriptsResult } from "../../../shared/contract/run";
import { envReady } from "./env-ready";

const found = {
  state: "found",
  version: "22.1.0",
  source: "path",
  meetsMinimum: true,
  minimum: "22.0.0",
} as const;
const computer: EnvironmentReport = {
  folder: { state: "present" },
  node: found,
  git: { state: "not-a-repo" },
  database: { state: "none" },
};
/**
 * Node.js is found here but below the minimum, so readiness has to come from elsewhere: a kept
 * Node.js or a Python runtime.
 */
const old: EnvironmentReport = { ...computer, node: { ...found, meetsMinimum: false } };
const none = { state: "none" } as const;
const python = { runtime: true, canRun: true };
const scripts = (dependencies: "installed" | "missing"): ProjectScriptsResult => ({
  state: "no-scripts",
  dependencies,
});

// The tuple follows the parameters: environment, nodeSetup, scripts, python. With nodeSetup
// "unknown" and scripts undefined the answer is "unknown", which fixes the rank of the two. The
// Python row passes the same "unknown" and still expects true, since nodeSetup is then ignored.
test.each<{ why: string; is: Parameters<typeof envReady>; ready: unknown }>([
  { why: "all is there", is: [computer, none, scripts("installed"), null], ready: true },
  {
    why: "Korvel keeps a newer Node.js",
    is: [old, { state: "ours-ready", version: "24.0.0" }, scripts("installed"), null],
    ready: true,
  },
  { why: "Node.js is too old", is: [old, none, scripts("installed"), null], ready: false },
  {
    why: "git is missing",
    is: [{ ...computer, git: { state: "not-installed" } }, none, scripts("installed"), null],
    ready: false,
  },
  { why: "packages are missing", is: [computer, none, scripts("missing"), null], ready: false },
  {
    why: "git could not be asked",
    is: [{ ...computer, git: { state: "not-checked" } }, none, scripts("installed"), null],
    ready: "unknown",
  },
  {
    why: "one could not answer and another has not",
    is: [computer, "unknown", undefined, null],
    ready: "unknown",
  },
  { why: "one has not answered", is: [computer, none, undefined, null], ready: undefined },
  {
    why: "a Python app asks nothing of Node.js",
    is: [old, "unknown", scripts("installed"), python],
    ready: true,
  },
])("$why", ({ is, ready }) => {
  expect(envReady(...is)).toBe(ready);
});

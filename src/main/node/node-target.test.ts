/*
 * Checks which Node.js a project gets from its .nvmrc and package.json, and which release wins
 * within a line. Expected values are written out as whole requests, so the source of the choice is
 * compared too.
 */
import { expect, test } from "vitest";
import { pickLatestForLine, resolveTargetVersion } from "./node-target";

const pinned = { kind: "exact", version: "24.20.0", source: "default" };
const line = (source: string, major: number, minor: number | null = null) => ({
  kind: "line",
  major,
  minor,
  source,
});

test.each([
  {
    nvmrc: "# ours\n\n v22.11.0 # for now\r\n23",
    target: { kind: "exact", version: "22.11.0", source: "nvmrc" },
  },
  { nvmrc: "22", target: line("nvmrc", 22) },
  { nvmrc: "V22.x", target: line("nvmrc", 22) },
  { nvmrc: "22.X.*", target: line("nvmrc", 22) },
  { nvmrc: "22.3", target: line("nvmrc", 22, 3) },
  { nvmrc: "22.3.x", target: line("nvmrc", 22, 3) },
  { nvmrc: "21.9.9", target: pinned },
  { nvmrc: "20", node: ">=25", target: pinned },
  { nvmrc: "lts/*", node: ">=25", target: line("engines", 25) },
  { nvmrc: "22.3.x.1", node: ">=25", target: line("engines", 25) },
  { nvmrc: "# nothing", node: ">=25", target: line("engines", 25) },
  { node: ">=18", target: pinned },
  { node: "18.x || 20.x", target: pinned },
  { node: "^24.21", target: line("engines", 24) },
  { node: "<23", target: line("engines", 22) },
  { node: "<=22.5.0", target: line("engines", 22) },
  { node: "<24.20.0 <25", target: line("engines", 24) },
  { node: ">=16 <21", target: pinned },
  { node: " ", target: pinned },
  { node: 25, target: pinned },
])(".nvmrc $nvmrc with engines $node: $target", ({ nvmrc, node, target }) => {
  expect(
    resolveTargetVersion({ nvmrc, packageJson: JSON.stringify({ engines: { node } }) }),
  ).toEqual(target);
});

// A floor that cannot be parsed, such as "any", admits every line, even 18.
test("a line is admitted from the floor's own minor on", () => {
  const minimum = "22.3.0";
  expect(resolveTargetVersion({ nvmrc: "22.2", minimum })).toEqual(pinned);
  expect(resolveTargetVersion({ nvmrc: "22.3", minimum })).toEqual(line("nvmrc", 22, 3));
  expect(resolveTargetVersion({ nvmrc: "18", minimum: "any" })).toEqual(line("nvmrc", 18));
  expect(resolveTargetVersion({ packageJson: "{ not JSON" })).toEqual(pinned);
});

test.each([
  { major: 24, minor: null, newest: "24.20.0" },
  { major: 24, minor: 1, newest: "24.1.0" },
  { major: 25, minor: null, newest: null },
])("the newest of $major and $minor is $newest", ({ major, minor, newest }) => {
  const versions = ["v24.1.0", "v24.20.0", "v24.3.0", "v25.0.0-rc.1", "iojs"];
  expect(pickLatestForLine(versions, major, minor)).toBe(newest);
});

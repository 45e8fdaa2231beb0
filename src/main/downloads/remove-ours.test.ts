/*
 * Runs removeOurs on real folders and checks what remains, first inside "node" and then beside it.
 */
import { mkdirSync, readdirSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { temporaryFolder } from "../../../test/temporary-folder";
import { removeOurs } from "./remove-ours";

// "/nodes" begins with the letters of the root but lacks the slash after them, so it stays, as
// does the root itself.
test.each([
  { root: "/node", path: "/node/24.20.0", left: ["nodes"] },
  { root: "/node/", path: "/node/24.20.0", left: ["nodes"] },
  { root: "/node", path: "/node", left: ["24.20.0", "nodes"] },
  { root: "/node", path: "/nodes", left: ["24.20.0", "nodes"] },
  { root: "/node", path: "/node/../nodes", left: ["24.20.0", "nodes"] },
])("below $root, removing $path leaves $left", async ({ root, path, left }) => {
  const top = temporaryFolder();
  for (const folder of ["node/24.20.0/bin", "nodes"]) {
    mkdirSync(join(top, folder), { recursive: true });
  }
  // Joined with a plus, because join would resolve the ".." before removeOurs sees it.
  await removeOurs(top + root, top + path);
  expect([
    ...readdirSync(join(top, "node")),
    ...readdirSync(top).filter((it) => it !== "node"),
  ]).toEqual(left);
});

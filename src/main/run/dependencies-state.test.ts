/*
 * Checks how the packages that a project declares, held against the files on disk, lead to
 * "not-needed", "missing" or "installed". Each case maps paths to file texts, which are written to
 * a fresh folder and read back through readProjectScripts. Package files may be empty, as only
 * their presence counts.
 */
import { mkdirSync, writeFileSync } from "node:fs";
import { dirname, join } from "node:path";
import { expect, test } from "vitest";
import { temporaryFolder } from "../../../test/temporary-folder";
import { readProjectScripts } from "./project-scripts";

type Files = { [path: string]: string };
const VITE = '{"devDependencies":{"vite":"8"}}';
const SHOP = '{"dependencies":{"react":"19"},"devDependencies":{"vite":"8"}}';
const react = "node_modules/react/package.json";
const vite = "node_modules/vite/package.json";
const npmHasEnded = "node_modules/.package-lock.json";

test.each([
  ["that needs none", { "package.json": "{}" }, "not-needed"],
  ["without any", { "package.json": VITE }, "missing"],
  ["with all", { "package.json": SHOP, [react]: "", [vite]: "", [npmHasEnded]: "" }, "installed"],
  ["whose install was left", { "package.json": SHOP, [react]: "", [vite]: "" }, "missing"],
  ["with a new one", { "package.json": SHOP, [react]: "", [npmHasEnded]: "" }, "missing"],
  ["with Bun", { "package.json": VITE, "bun.lock": "", [vite]: "" }, "installed"],
  ["with Yarn's map", { "package.json": VITE, ".pnp.cjs": "" }, "installed"],
  [
    "with some above it",
    { "package.json": SHOP, [react]: "", [`../${vite}`]: "", [`../${npmHasEnded}`]: "" },
    "installed",
  ],
])("the packages of a project %s are %s", async (_, files, dependencies) => {
  expect(await dependenciesOf(files)).toBe(dependencies);
});

test.each<Files>([
  { "package.json": '{"workspaces":["apps/*","!apps/old"]}' },
  { "package.json": '{"workspaces":{"packages":["./apps/w*"]}}' },
  { "package.json": '{"workspaces":["**","!**/old"]}' },
  {
    "package.json": "{}",
    "pnpm-workspace.yaml": "packages:\n  # All\n  - 'apps/**'\n- \"!apps/old\"\nallowed:\n  - x\n",
  },
])("a workspace needs the packages of its folders: %j", async (top) => {
  const files = {
    ...top,
    "apps/web/package.json": VITE,
    "apps/old/package.json": '{"dependencies":{"jquery":"1"}}',
  };
  expect(await dependenciesOf(files)).toBe("missing");
  // No jquery is there, so "installed" comes out only if apps/old was left out.
  expect(await dependenciesOf({ ...files, [vite]: "", [npmHasEnded]: "" })).toBe("installed");
});

test("a workspace that looks everywhere again and again comes to an end", async () => {
  // Forty double stars can be spread over twenty folders in a vast number of ways, so a matcher
  // that tried each would not end in time.
  const workspaces = ["**/".repeat(40)];
  const deep = `${"a/".repeat(20)}package.json`;
  const files = { "package.json": JSON.stringify({ workspaces }), [deep]: VITE };
  expect(await dependenciesOf(files)).toBe("missing");
});

async function dependenciesOf(files: Files) {
  // One level down, so that paths with "../" still land inside the temporary folder.
  const folder = join(temporaryFolder(), "shop");
  for (const [path, text] of Object.entries(files)) {
    const file = join(folder, path);
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(file, text);
  }
  const found = await readProjectScripts(folder);
  // False when there is no such field, which equals none of the expected states.
  return "dependencies" in found && found.dependencies;
}

/*
 * Checks when a command is run through npx and which package it then fetches. Each case runs
 * twice, first with an empty folder as the PATH and then with the program in it.
 */
import { writeFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { temporaryFolder } from "../../../test/temporary-folder";
import { throughNpm } from "./through-npm";

// A version needs three numbers, so "pnpm@9; rm -r x" leaves only the bare name in the line.
test.each([
  ["npm", "", null],
  ["pnpm", "", "pnpm"],
  ["pnpm", "pnpm@9.1.0+sha512.ab", "pnpm@9.1.0"],
  ["pnpm", "pnpm@9; rm -r x", "pnpm"],
  ["yarn", "yarn@1.22.22", "yarn@1.22.22"],
  ["yarn", "yarn@4.9.2", "@yarnpkg/cli-dist@4.9.2"],
  ["bun", "pnpm@9.1.0", "bun"],
] as const)("%s, asked for as %j, comes from npm as %j", async (packageManager, asked, fetched) => {
  const [folder, bin] = [temporaryFolder(), temporaryFolder()];
  writeFileSync(join(folder, "package.json"), JSON.stringify({ packageManager: asked }));
  const command = `${packageManager} install`;
  const line = () => throughNpm(command, { packageManager, folder, programs: async () => bin });
  const prefix = fetched ? `npx --yes --prefer-offline --package=${fetched} ` : "";
  expect(await line()).toBe(`${prefix}${command}`);

  // An empty file is enough, since the search only asks whether it exists.
  writeFileSync(join(bin, packageManager), "");
  expect(await line()).toBe(command);
});

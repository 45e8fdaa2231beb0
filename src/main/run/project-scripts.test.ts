/*
 * Checks what is read from a project's package.json and which commands are formed from it. Each
 * case writes a real temporary folder, so the file reading, the parsing and the choice of a
 * package manager are tested together. The last tests need no folder: they hand names straight to
 * the functions that form commands.
 */
import { mkdirSync, symlinkSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";
import { temporaryFolder } from "../../../test/temporary-folder";
import { addPackageArgs, commandFor } from "./package-manager";
import { readProjectScripts, readScriptBodies } from "./project-scripts";

/**
 * The names s0 to s23 fill all 24 places, so a "dev" after them is the 25th and can be neither
 * offered nor recommended.
 */
const many = Object.fromEntries([...Array(24).keys()].map((n) => [`s${n}`, "x"]));
const unreadable = { state: "package-file-unreadable", dependencies: "not-needed" };

// The blank command starts with a byte order mark, which must not make the file unreadable. Its
// "build" is a number and drops out as well. In the last row 70 letters come back as 64.
test.each([
  { says: "nothing", text: "", answer: unreadable },
  { says: "a list", text: "[]", answer: unreadable },
  { says: "no scripts", text: "{}", answer: { state: "no-scripts" } },
  { says: "a list of scripts", text: '{"scripts":["x"]}', answer: { state: "no-scripts" } },
  {
    says: "a blank command",
    text: '\ufeff{"scripts":{"dev":" ","build":1,"start":"node ."}}',
    answer: { state: "scripts", scripts: ["start"], recommended: "start" },
  },
  {
    says: "other names",
    text: '{"scripts":{"-x":"x","web":"x","develop":"x"}}',
    answer: { state: "scripts", scripts: ["web", "develop"], recommended: "develop" },
  },
  {
    says: "a usual name too late",
    text: JSON.stringify({ scripts: { ...many, dev: "x" } }),
    answer: { state: "scripts", scripts: Object.keys(many), recommended: "s0" },
  },
  {
    says: "no plain word",
    text: JSON.stringify({ scripts: { "build web": "x", ["y".repeat(70)]: "x" } }),
    answer: { state: "no-runnable-script", names: ["build web", "y".repeat(64)] },
  },
])("a package.json with $says is $answer.state", async ({ text, answer }) => {
  const folder = temporaryFolder();
  writeFileSync(join(folder, "package.json"), text);
  // Compares by identity: the shared answer already holds its dependencies and must have no
  // packageManager. The other texts declare no packages and have no lockfile beside them, hence
  // "npm".
  const rest = answer === unreadable ? {} : { dependencies: "not-needed", packageManager: "npm" };
  expect(await readProjectScripts(folder)).toEqual({ ...answer, ...rest });
});

test("tells a folder that is gone, one without a package.json, and one whose file is a link", async () => {
  const folder = temporaryFolder();
  const elsewhere = join(temporaryFolder(), "package.json");
  writeFileSync(elsewhere, '{"scripts":{"dev":"x"}}');
  expect(await readProjectScripts(join(folder, "gone"))).toEqual({ state: "folder-unavailable" });
  // This path exists but is a file, which counts as no folder.
  expect(await readProjectScripts(elsewhere)).toEqual({ state: "folder-unavailable" });
  expect(await readProjectScripts(folder)).toEqual({
    state: "no-package-file",
    dependencies: "not-needed",
  });
  // The link leads to a file with a valid script. It is refused for being a link, not for what it
  // says.
  symlinkSync(elsewhere, join(folder, "package.json"));
  expect(await readProjectScripts(folder)).toEqual(unreadable);
});

// The order of the lockfile table decides, not the order of the files here. The pnpm lockfile in
// "sub" does not count, since only names at the top are looked at.
test.each([
  { files: ["package-lock.json", "yarn.lock"], packageManager: "yarn" },
  { files: ["bun.lock", "sub/pnpm-lock.yaml"], packageManager: "bun" },
  { files: ["yarn.lock", "pnpm-lock.yaml"], packageManager: "pnpm" },
])("$files: $packageManager", async ({ files, packageManager }) => {
  const folder = temporaryFolder();
  mkdirSync(join(folder, "sub"));
  for (const file of ["package.json", ...files]) writeFileSync(join(folder, file), "{}");
  expect(await readProjectScripts(folder)).toMatchObject({ packageManager });
});

// In the first row the usual names win, "dev" before "start", and the database's port 5432 stays
// out. In the second "dev" is blank, so no usual name is left and all usable commands are
// returned.
test.each([
  { scripts: { db: "docker run -p 5432:5432", start: "b", dev: "a" }, bodies: ["a", "b"] },
  { scripts: { db: "c", dev: " ", web: "d", x: 1 }, bodies: ["c", "d"] },
  { scripts: 1, bodies: [] },
])("the app's port is looked for in $bodies of $scripts", async ({ scripts, bodies }) => {
  const folder = temporaryFolder();
  expect(await readScriptBodies(folder)).toEqual([]);
  writeFileSync(join(folder, "package.json"), JSON.stringify({ scripts }));
  expect(await readScriptBodies(folder)).toEqual(bodies);
});

// 65 letters are one more than the limit. The line break must fail too, since a shell would read a
// second command after it.
test.each(["--help", "a b", "a;b", "", "x".repeat(65), "a\nb"])("%j reaches no command", (name) => {
  expect(() => commandFor("npm", name)).toThrow("not a plain word");
  expect(() => addPackageArgs("npm", name)).toThrow("not a plain word");
});

test("forms the package managers' own commands", () => {
  expect(commandFor("pnpm", "db:migrate")).toBe("pnpm run db:migrate");
  expect(addPackageArgs("npm", "railway")).toEqual(["install", "railway"]);
  expect(addPackageArgs("bun", "railway")).toEqual(["add", "railway"]);
});

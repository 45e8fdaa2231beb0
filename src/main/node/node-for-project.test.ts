/*
 * Checks how a project's wish is matched against installed copies of Node.js, first on plain data
 * and then on real folders. The table hands chooseNode ready-made versions. The tests after it
 * build home folders and small shell scripts that stand in for Node.js, with major 97 so that
 * copies really installed on the machine can be filtered out.
 */
import { mkdirSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { afterEach, expect, test, vi } from "vitest";
import { temporaryFolder } from "../../../test/temporary-folder";
import { installedNodes, nodePlaces } from "./installed-nodes";
import { chooseNode, nodeForProject } from "./node-for-project";

afterEach(() => void vi.unstubAllEnvs());

// Parts left out count as 0, so ">22" refuses 22.0.0 and takes 22.0.1, while "<=22" refuses
// 22.1.0. In the third row engines would accept 22.4.0, but the exact version in .nvmrc decides
// alone.
test.each([
  { nvmrc: "20", versions: ["20.11.1", "20.18.0", "22.0.0"], chosen: "20.18.0" },
  { nvmrc: "20.11", versions: ["20.11.1", "20.18.0"], chosen: "20.11.1" },
  { nvmrc: "v22.3.0", node: "22", versions: ["22.4.0"], chosen: undefined },
  {
    nvmrc: "lts/*",
    node: "^18 || ^20",
    versions: ["16.20.0", "20.0.0", "21.1.0"],
    chosen: "20.0.0",
  },
  { node: ">=18 <21", versions: ["21.1.0", "20.1.0"], chosen: "20.1.0" },
  { node: ">= 18 < 21", versions: ["21.1.0", "20.1.0"], chosen: "20.1.0" },
  { node: ">22", versions: ["22.0.0", "22.0.1"], chosen: "22.0.1" },
  { node: "<=22", versions: ["22.1.0"], chosen: undefined },
  { node: "~20.3", versions: ["20.2.0", "20.3.9", "20.4.0"], chosen: "20.3.9" },
  { node: "~20", versions: ["20.4.0", "21.0.0"], chosen: "20.4.0" },
  { node: "^20.3", versions: ["20.2.0", "20.4.0", "21.0.0"], chosen: "20.4.0" },
  { node: "=20.3.1", versions: ["20.3.0", "20.3.1", "20.3.2"], chosen: "20.3.1" },
  { node: "20.x", versions: ["20.3.0", "21.0.0"], chosen: "20.3.0" },
  { node: "*", versions: ["9.10.0", "10.2.0"], chosen: "10.2.0" },
  { node: "<*", versions: ["20.0.0"], chosen: undefined },
  { node: "latest || ", versions: ["20.0.0"], chosen: undefined },
  { versions: ["20.0.0"], chosen: undefined },
])(".nvmrc $nvmrc with engines $node takes $chosen of $versions", (wish) => {
  const { nvmrc = null, node, versions, chosen } = wish;
  // JSON.stringify drops an undefined node, so rows without one get an empty engines object.
  const packageJson = JSON.stringify({ engines: { node } });
  const installed = versions.map((version) => ({ version, binDir: version }));
  expect(chooseNode({ nvmrc, packageJson, installed })?.version).toBe(chosen);
});

test("finds version managers' folders by name and asks the program elsewhere", async () => {
  const home = temporaryFolder();
  vi.stubEnv("HOME", home);
  const versions = join(home, ".nvm", "versions", "node");
  // Only the first name counts as a version here: a suffix or a missing "v" rules a folder out.
  for (const name of ["v97.1.0", "v97.2.0-nightly", "97.3.0"]) {
    mkdirSync(join(versions, name, "bin"), { recursive: true });
  }
  const managed = program(join(home, "managed"), "echo v97.1.0");
  const project = join(home, "shop");
  mkdirSync(project);
  writeFileSync(join(project, ".nvmrc"), "97\n");

  const fromNvm = { version: "97.1.0", binDir: join(versions, "v97.1.0", "bin") };
  const found = await installedNodes(managed);
  // The order matters: nvm's copy stands before the managed one of the same version, and
  // nodeForProject takes the first of equals.
  expect(found.filter(({ version }) => version.startsWith("97"))).toEqual([
    fromNvm,
    { version: "97.1.0", binDir: managed },
  ]);
  expect(await nodeForProject(project, managed)).toEqual(fromNvm);
});

// The last script prints a proper version but then keeps running, so the answer alone is not
// enough; the program must also end.
test.each(["echo soon", "exit 1", "echo v97.0.0 & exec sleep 30"])(
  "a program that does `%s` is no Node.js",
  async (script) => {
    vi.stubEnv("HOME", temporaryFolder());
    const found = await installedNodes(program(join(temporaryFolder(), "bin"), script));
    expect(found.filter(({ version }) => version.startsWith("97"))).toEqual([]);
  },
);

// NVM_HOME differs from the nvm folder under APPDATA only in upper and lower case, so both must
// yield a single root.
test("on Windows each version manager's folder is looked at once", () => {
  const env = {
    APPDATA: "C:\\Users\\A\\AppData\\Roaming",
    NVM_HOME: "c:\\users\\a\\appdata\\roaming\\NVM",
    NVM_SYMLINK: "C:\\nodejs",
    FNM_DIR: "D:\\fnm",
  };
  const places = nodePlaces({ platform: "win32", env, home: "C:\\Users\\A", managedBinDir: "M" });
  expect(places).toEqual({
    versionRoots: [
      { root: env.NVM_HOME, programs: "" },
      { root: "D:\\fnm\\node-versions", programs: "installation" },
      { root: "C:\\Users\\A\\AppData\\Roaming\\fnm\\node-versions", programs: "installation" },
    ],
    binDirs: ["M", "C:\\nodejs", "C:\\Program Files\\nodejs"],
  });
});

/**
 * The parent of the folder must exist and the folder itself must not, since mkdirSync is not
 * recursive here.
 */
function program(folder: string, script: string): string {
  mkdirSync(folder);
  writeFileSync(join(folder, "node"), `#!/bin/sh\n${script}\n`, { mode: 0o755 });
  return folder;
}

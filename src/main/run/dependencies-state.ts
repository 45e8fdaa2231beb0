import { access } from "node:fs/promises";
import { dirname, join } from "node:path";
import type { DependenciesState } from "../../../shared/contract/run";
import { readRegularTextFile } from "../fs/read-regular-text-file";
import { type PackageJson, parsePackageJson } from "../node/package-json";
import type { PackageManager } from "./package-manager";
import { workspaceFolders } from "./workspace-folders";

/** Package managers write these last. Bun leaves none. */
const END_MARKS = [".package-lock.json", ".modules.yaml", ".yarn-integrity", ".yarn-state.yml"];
/** Yarn may write this in place of the folder with the packages. */
const PACKAGE_MAP = ".pnp.cjs";

/** Whether all packages are there that a project and the others in its workspace declare. */
export async function dependenciesState(
  folder: string,
  packageJson: PackageJson,
  packageManager: PackageManager,
): Promise<DependenciesState> {
  const members = await workspaceFolders(folder, packageJson);
  const packages = [
    ...packagesOf(folder, packageJson),
    ...(await Promise.all(members.map(packagesIn))).flat(),
  ];
  if (packages.length === 0) return "not-needed";
  if (await isInReach(folder, PACKAGE_MAP)) return "installed";

  const marks = END_MARKS.map((mark) => isInReach(folder, join("node_modules", mark)));
  // An install that was left half-way may have brought all of these, and not what they need.
  const isOver = packageManager === "bun" || (await Promise.all(marks)).includes(true);
  const areThere = packages.map(({ name, from }) => {
    return isInReach(from, join("node_modules", name, "package.json"));
  });
  return isOver && !(await Promise.all(areThere)).includes(false) ? "installed" : "missing";
}

type Wanted = { name: string; from: string };

function packagesOf(from: string, { dependencies, devDependencies }: PackageJson): Wanted[] {
  return Object.keys({ ...dependencies, ...devDependencies }).map((name) => ({ name, from }));
}

async function packagesIn(folder: string): Promise<Wanted[]> {
  const text = await readRegularTextFile(join(folder, "package.json")).catch(() => null);
  const packageJson = text === null ? null : parsePackageJson(text);
  return packageJson ? packagesOf(folder, packageJson) : [];
}

/** Looks in the folder and in all above it, as Node.js does for a package. */
async function isInReach(folder: string, path: string): Promise<boolean> {
  try {
    await access(join(folder, path));
    return true;
  } catch {
    const parent = dirname(folder);
    return parent !== folder && isInReach(parent, path);
  }
}

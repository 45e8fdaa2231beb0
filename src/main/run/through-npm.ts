import { existsSync } from "node:fs";
import { join } from "node:path";
import { readRegularTextFile } from "../fs/read-regular-text-file";
import { parsePackageJson } from "../node/package-json";
import { whichOnPath } from "../system/program-path";
import type { PackageManager } from "./package-manager";

type Needs = {
  packageManager: PackageManager;
  folder: string;
  /** Where the owner's programs are. */
  programs: () => Promise<string>;
};

/** The command as it is, or else one with which npm first gets a package manager that is not there. */
export async function throughNpm(
  command: string,
  { packageManager, folder, programs }: Needs,
): Promise<string> {
  if (packageManager === "npm") return command;
  const search = { platform: process.platform, path: await programs(), exists: existsSync };
  if (whichOnPath(packageManager, search)) return command;

  const text = await readRegularTextFile(join(folder, "package.json")).catch(() => null);
  const declared = parsePackageJson(text ?? "")?.packageManager ?? "";
  return `npx --yes --prefer-offline --package=${packageFor(packageManager, declared)} ${command}`;
}

/** The version that the project asks for as "pnpm@9.1.0+sha512.…", or else the newest. */
function packageFor(packageManager: PackageManager, declared: string): string {
  const [, name, version] = /^(\w+)@(\d+\.\d+\.\d+[\w.-]*)/.exec(declared) ?? [];
  if (name !== packageManager) return packageManager;
  // Under its own name npm has only the first Yarn.
  const isNewYarn = name === "yarn" && !version?.startsWith("1.");
  return `${isNewYarn ? "@yarnpkg/cli-dist" : name}@${version}`;
}

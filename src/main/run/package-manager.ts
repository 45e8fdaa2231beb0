const LOCKFILES = [
  { file: "pnpm-lock.yaml", manager: "pnpm" },
  { file: "yarn.lock", manager: "yarn" },
  { file: "bun.lockb", manager: "bun" },
  { file: "bun.lock", manager: "bun" },
  { file: "package-lock.json", manager: "npm" },
] as const;

export type PackageManager = (typeof LOCKFILES)[number]["manager"];

const SAFE_SCRIPT_NAME = /^[A-Za-z0-9][A-Za-z0-9:_.-]*$/;
export const MAX_SCRIPT_NAME_LENGTH = 64;

/** The package manager of a project, told by the names at the top of its folder. */
export function packageManagerFor(names: readonly string[]): PackageManager {
  return LOCKFILES.find(({ file }) => names.includes(file))?.manager ?? "npm";
}

/** Whether a shell reads the name as one word and a program takes it for no option. */
export function isPlainWord(name: string): boolean {
  return name.length <= MAX_SCRIPT_NAME_LENGTH && SAFE_SCRIPT_NAME.test(name);
}

export function commandFor(manager: PackageManager, script: string): string {
  if (!isPlainWord(script)) {
    throw new Error(`Refusing to run a script whose name is not a plain word: ${script}`);
  }
  return `${manager} run ${script}`;
}

export function installCommandFor(manager: PackageManager): string {
  return `${manager} install`;
}

export function addPackageArgs(manager: PackageManager, packageName: string): string[] {
  if (!isPlainWord(packageName)) {
    throw new Error(`Refusing to install a package whose name is not a plain word: ${packageName}`);
  }
  return [manager === "npm" ? "install" : "add", packageName];
}

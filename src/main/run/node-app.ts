/*
 * Turns a folder with a package.json into shell lines that start one of its scripts or install its
 * packages. Starting and installing each read the project's state anew and throw a hint when it
 * does not allow the step. What passes becomes a package manager's command, which withNode
 * completes: it settles on a Node.js, lets throughNpm fetch an absent package manager, and puts
 * the folder of that Node.js first on the PATH.
 */
import { existsSync } from "node:fs";
import { delimiter, join } from "node:path";
import { t } from "../../../shared/texts/lookup";
import { removePatiently } from "../fs/remove-patiently";
import { hintError } from "../hint-error";
import { nodeForProject } from "../node/node-for-project";
import { pathWithNodeFirst } from "../node/path-with-node-first";
import { ownerShell } from "../system/owner-shell";
import type { UserPath } from "../system/user-path";
import type { AppKind, Command } from "./app-kind";
import { commandFor, installCommandFor, type PackageManager } from "./package-manager";
import { type ProjectScripts, readProjectScripts, readScriptBodies } from "./project-scripts";
import { throughNpm } from "./through-npm";

type Needs = {
  userPath: UserPath;
  /** The folder of the Node.js that Korvel keeps, when there is one. */
  activeBinDir: () => string | null;
};

/** An app that its package.json describes. */
export function nodeApp(folder: string, { userPath, activeBinDir }: Needs): AppKind {
  async function start(script: string) {
    const found = await readProjectScripts(folder);
    if (found.state !== "scripts") throw hintError(startRefusal(found.state, folder));
    // Names that are no plain word or lie past the limit are missing from this list too, so
    // commandFor does not throw for a name that gets here.
    if (!found.scripts.includes(script)) throw hintError(t("main.ipc.scriptGone", { script }));
    const { packageManager } = found;
    const line = commandFor(packageManager, script);
    return {
      portTexts: await readScriptBodies(folder),
      withoutPort: null,
      // Nothing looks for a Node.js until the caller asks for the line.
      command: () => withNode(line, packageManager),
    };
  }

  async function install(): Promise<Command> {
    const found = await readProjectScripts(folder);
    // Without a readable package.json the answer has no packageManager. The check also narrows the
    // type for the lines below.
    if (!("packageManager" in found) || found.dependencies !== "missing") {
      throw hintError(t("main.ipc.nothingToInstallNow"));
    }
    const { packageManager } = found;
    // Has to be over before the line is handed out, or the removal could run into npm's own
    // writing.
    if (packageManager === "npm") await removeHalfInstalled(folder);
    return withNode(installCommandFor(packageManager), packageManager);
  }

  /** Packages are installed by the Node.js that runs them: some are built for one version. */
  async function withNode(command: string, packageManager: PackageManager): Promise<Command> {
    const managedBinDir = activeBinDir();
    const node = await nodeForProject(folder, managedBinDir);
    const binDir = node?.binDir ?? managedBinDir;
    // A function, because throughNpm returns at once for npm and then needs no PATH. With "/n/bin"
    // and "/usr/bin" it gives "/n/bin:/usr/bin" on macOS, so the chosen Node.js is searched first.
    const programs = async () => [binDir ?? "", (await userPath()).value].join(delimiter);
    const line = await throughNpm(command, { packageManager, folder, programs });
    return {
      line: binDir === null ? line : pathWithNodeFirst(binDir, line, ownerShell()),
      node: node?.version ?? null,
    };
  }

  return { scripts: () => readProjectScripts(folder), start, install };
}

/** npm keeps every package that it finds, also one whose files were cut short when it was ended. */
async function removeHalfInstalled(folder: string): Promise<void> {
  const packages = join(folder, "node_modules");
  // npm writes this file at the end of an install, so a folder that has it stays.
  if (existsSync(join(packages, ".package-lock.json"))) return;
  await removePatiently(packages);
}

function startRefusal(state: Exclude<ProjectScripts["state"], "scripts">, folder: string): string {
  switch (state) {
    case "folder-unavailable":
      return t("main.ipc.start.folderGone", { folder });
    case "no-package-file":
      return t("main.ipc.start.noPackageFile");
    case "package-file-unreadable":
      return t("main.ipc.start.packageUnreadable");
    case "no-scripts":
      return t("main.ipc.start.noScripts");
    case "no-runnable-script":
      return t("main.ipc.start.noRunnable");
  }
}

import { randomUUID } from "node:crypto";
import { delimiter } from "node:path";
import type { KorvelProject } from "../../../shared/contract/projects";
import type { ProjectScriptsResult, RunStartResult } from "../../../shared/contract/run";
import type { SessionMeta, TerminalSize } from "../../../shared/contract/terminals";
import { t } from "../../../shared/texts/lookup";
import { nodeForProject } from "../node/node-for-project";
import { pathWithNodeFirst } from "../node/path-with-node-first";
import { isPortInUse } from "../ports/is-port-in-use";
import type { ProjectPorts } from "../ports/project-ports";
import type { ProjectStore } from "../projects/project-store";
import type { PtyManager } from "../pty/pty-manager";
import { ownerShell, shellRunArgs } from "../system/owner-shell";
import type { UserPath } from "../system/user-path";
import type { LocalApps } from "./local-apps";
import { commandFor, installCommandFor, type PackageManager } from "./package-manager";
import { type ProjectScripts, readProjectScripts, readScriptBodies } from "./project-scripts";
import { throughNpm } from "./through-npm";

/** The app runs out of sight, where nobody could answer its tools. */
const NO_QUESTIONS = {
  npm_config_yes: "true",
  npm_config_update_notifier: "false",
  COREPACK_ENABLE_DOWNLOAD_PROMPT: "0",
  NG_CLI_ANALYTICS: "false",
  NUXT_TELEMETRY_DISABLED: "1",
};

type Needs = {
  projectStore: Pick<ProjectStore, "get">;
  ports: ProjectPorts;
  ptyManager: Pick<PtyManager, "create" | "list" | "killedAreGone">;
  localApps: Pick<LocalApps, "started">;
  userPath: UserPath;
  /** The folder of the Node.js that Korvel keeps, when there is one. */
  activeBinDir: () => string | null;
  /** Writes a new port into the project's folder, where the assistant reads it. */
  tellTheFolder: (folder: string, port: number) => Promise<unknown>;
};
type Run = {
  packageManager: PackageManager;
  command: string;
  size: TerminalSize;
  env?: Record<string, string>;
};
type PackagesRequest = TerminalSize & { projectId: string };
type StartRequest = PackagesRequest & { script: string };

export type AppRunner = ReturnType<typeof createAppRunner>;

/** Runs a project's own commands in terminals that the owner can watch. */
export function createAppRunner({
  projectStore,
  ports,
  ptyManager,
  localApps,
  userPath,
  activeBinDir,
  tellTheFolder,
}: Needs) {
  /** The terminals in which packages were installed. */
  const installs = new Set<string>();

  async function scripts(projectId: string): Promise<ProjectScriptsResult> {
    const project = await projectStore.get(projectId);
    if (!project) return { state: "no-project" };
    const found = await readProjectScripts(project.localPath);
    return "packageManager" in found && isInstalling(projectId)
      ? { ...found, dependencies: "missing" }
      : found;
  }

  function isInstalling(projectId: string): boolean {
    return ptyManager
      .list(projectId)
      .some(({ id, status }) => installs.has(id) && status === "running");
  }

  /** The port stays recorded when something answers on it and nothing is started. */
  async function start({ projectId, script, ...size }: StartRequest): Promise<RunStartResult> {
    const project = await projectStore.get(projectId);
    if (!project) throw new Error(t("main.ipc.nothingToStart"));

    const folder = project.localPath;
    const found = await readProjectScripts(folder);
    if (found.state !== "scripts") throw new Error(startRefusal(found.state, folder));
    if (!found.scripts.includes(script)) throw new Error(t("main.ipc.scriptGone", { script }));
    const { packageManager } = found;
    const command = commandFor(packageManager, script);

    const { port, established } = await ports.portFor(projectId, await readScriptBodies(folder));
    if (port !== null) {
      if (established) await passOn(folder, port);
      // An app that was just stopped may still be answering its last requests.
      await ptyManager.killedAreGone();
      if (await isPortInUse(port)) return { started: false, reason: "already-answering", port };
    }

    const env = port === null ? undefined : { PORT: String(port) };
    const { session, node } = await run(project, { packageManager, command, size, env });
    localApps.started(session, port);
    return { started: true, session, script, node };
  }

  async function installPackages({ projectId, ...size }: PackagesRequest): Promise<SessionMeta> {
    const project = await projectStore.get(projectId);
    if (!project) throw new Error(t("main.ipc.nothingToInstall"));

    const found = await readProjectScripts(project.localPath);
    if (!("packageManager" in found) || found.dependencies !== "missing") {
      throw new Error(t("main.ipc.nothingToInstallNow"));
    }
    const { packageManager } = found;
    const command = installCommandFor(packageManager);
    const { session } = await run(project, { packageManager, command, size });
    installs.add(session.id);
    return session;
  }

  /** Null when no other port is free; the project then keeps the one it has. */
  async function movePort(projectId: string): Promise<number | null> {
    const { port } = await ports.movePort(projectId);
    const project = await projectStore.get(projectId);
    if (project && port !== null) await passOn(project.localPath, port);
    return port;
  }

  /** The record is what counts, so a folder that cannot be written to stops nothing. */
  async function passOn(folder: string, port: number): Promise<void> {
    await tellTheFolder(folder, port).catch(() => {});
  }

  /** Packages are installed by the Node.js that runs them: some are built for one version. */
  async function run(
    { id, localPath }: KorvelProject,
    { packageManager, command, size, env }: Run,
  ) {
    const managedBinDir = activeBinDir();
    const node = await nodeForProject(localPath, managedBinDir);
    const binDir = node?.binDir ?? managedBinDir;
    const programs = async () => [binDir ?? "", (await userPath()).value].join(delimiter);
    const found = await throughNpm(command, { packageManager, folder: localPath, programs });
    const shell = ownerShell();
    const line = binDir === null ? found : pathWithNodeFirst(binDir, found, shell);
    const session = ptyManager.create({
      sessionId: randomUUID(),
      projectId: id,
      cwd: localPath,
      ...size,
      shell,
      args: shellRunArgs(shell, line),
      env: { ...NO_QUESTIONS, ...env },
    });
    return { session, node: node?.version ?? null };
  }

  return { scripts, start, installPackages, movePort };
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

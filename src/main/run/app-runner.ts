import { randomUUID } from "node:crypto";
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
import type { LocalApps } from "./local-apps";
import { commandFor, installCommandFor } from "./package-manager";
import { type ProjectScripts, readProjectScripts, readScriptBodies } from "./project-scripts";

type Needs = {
  projectStore: Pick<ProjectStore, "get">;
  ports: ProjectPorts;
  ptyManager: Pick<PtyManager, "create" | "killedAreGone">;
  localApps: Pick<LocalApps, "started">;
  /** The folder of the Node.js that Korvel keeps, when there is one. */
  activeBinDir: () => string | null;
  /** Writes a new port into the project's folder, where the assistant reads it. */
  tellTheFolder: (folder: string, port: number) => Promise<unknown>;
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
  activeBinDir,
  tellTheFolder,
}: Needs) {
  async function scripts(projectId: string): Promise<ProjectScriptsResult> {
    const project = await projectStore.get(projectId);
    return project ? readProjectScripts(project.localPath) : { state: "no-project" };
  }

  /** The port stays recorded when something answers on it and nothing is started. */
  async function start({ projectId, script, ...size }: StartRequest): Promise<RunStartResult> {
    const project = await projectStore.get(projectId);
    if (!project) throw new Error(t("main.ipc.nothingToStart"));

    const folder = project.localPath;
    const found = await readProjectScripts(folder);
    if (found.state !== "scripts") throw new Error(startRefusal(found.state, folder));
    if (!found.scripts.includes(script)) throw new Error(t("main.ipc.scriptGone", { script }));
    const command = commandFor(found.packageManager, script);

    const { port, established } = await ports.portFor(projectId, await readScriptBodies(folder));
    if (port !== null) {
      if (established) await passOn(folder, port);
      // An app that was just stopped may still be answering its last requests.
      await ptyManager.killedAreGone();
      if (await isPortInUse(port)) return { started: false, reason: "already-answering", port };
    }

    const env = port === null ? undefined : { PORT: String(port) };
    const { session, node } = await run(project, command, size, env);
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
    return (await run(project, installCommandFor(found.packageManager), size)).session;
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
    command: string,
    size: TerminalSize,
    env?: Record<string, string>,
  ) {
    const managedBinDir = activeBinDir();
    const node = await nodeForProject(localPath, managedBinDir);
    const binDir = node?.binDir ?? managedBinDir;
    const shell = ownerShell();
    const line = binDir === null ? command : pathWithNodeFirst(binDir, command, shell);
    const session = ptyManager.create({
      sessionId: randomUUID(),
      projectId: id,
      cwd: localPath,
      ...size,
      shell,
      args: shellRunArgs(shell, line),
      env,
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

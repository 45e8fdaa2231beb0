import { randomUUID } from "node:crypto";
import type { KorvelProject } from "../../../shared/contract/projects";
import type { ProjectScriptsResult, RunStartResult } from "../../../shared/contract/run";
import type { SessionMeta, TerminalSize } from "../../../shared/contract/terminals";
import { t } from "../../../shared/texts/lookup";
import { hintError } from "../hint-error";
import { joining } from "../joining";
import type { PatternOrNull } from "../pattern/area";
import { isPortInUse } from "../ports/is-port-in-use";
import type { ProjectPorts } from "../ports/project-ports";
import type { ProjectStore } from "../projects/project-store";
import type { PtyManager } from "../pty/pty-manager";
import { pythonApp } from "../python/python-app";
import { ownerShell, shellRunArgs } from "../system/owner-shell";
import type { UserPath } from "../system/user-path";
import type { AppKind } from "./app-kind";
import type { LocalApps } from "./local-apps";
import { nodeApp } from "./node-app";

/** The app runs out of sight, where nobody could answer its tools. */
const OUT_OF_SIGHT = {
  npm_config_yes: "true",
  npm_config_update_notifier: "false",
  COREPACK_ENABLE_DOWNLOAD_PROMPT: "0",
  NG_CLI_ANALYTICS: "false",
  NUXT_TELEMETRY_DISABLED: "1",
  PIP_NO_INPUT: "1",
  PIP_DISABLE_PIP_VERSION_CHECK: "1",
  // The assistant's requests come to be there, and are no reason to start the app again.
  FASTIFY_IGNORE_WATCH: ".korvel",
};
/** What builds an app is one of its packages too, whatever npm was told to leave out elsewhere. */
const WITH_ALL_PACKAGES = { npm_config_include: "dev" };

type Needs = {
  projectStore: Pick<ProjectStore, "get" | "require">;
  ports: ProjectPorts;
  ptyManager: Pick<PtyManager, "create" | "list" | "killedAreGone">;
  localApps: Pick<LocalApps, "started">;
  patternOrNull: PatternOrNull;
  userPath: UserPath;
  /** The folder of the Node.js that Korvel keeps, when there is one. */
  activeBinDir: () => string | null;
  /** Also writes a new port into the project's folder, where the assistant reads it. */
  equip: (projectId: string) => Promise<unknown>;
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
  patternOrNull,
  userPath,
  activeBinDir,
  equip,
}: Needs) {
  /** The terminals in which packages were installed. */
  const installs = new Set<string>();

  async function appOf({ id, localPath }: KorvelProject): Promise<AppKind> {
    const report = await patternOrNull(id);
    return report?.stack === "python"
      ? pythonApp(localPath, { report, userPath, platform: process.platform })
      : nodeApp(localPath, { userPath, activeBinDir });
  }

  async function scripts(projectId: string): Promise<ProjectScriptsResult> {
    const project = await projectStore.get(projectId);
    if (!project) return { state: "no-project" };
    const found = await (await appOf(project)).scripts();
    if (!("dependencies" in found) || found.dependencies === "not-needed") return found;
    return isInstalling(projectId) ? { ...found, dependencies: "missing" } : found;
  }

  function isInstalling(projectId: string): boolean {
    return ptyManager
      .list(projectId)
      .some(({ id, status }) => installs.has(id) && status === "running");
  }

  /** The port stays recorded when something answers on it and nothing is started. */
  async function start({ projectId, script, ...size }: StartRequest): Promise<RunStartResult> {
    const project = await projectStore.get(projectId);
    if (!project) throw hintError(t("main.ipc.nothingToStart"));

    const { portTexts, withoutPort, command } = await (await appOf(project)).start(script);
    const { port, established } = await ports.portFor(projectId, portTexts);
    if (port === null && withoutPort !== null) throw hintError(withoutPort);
    if (established) await tellTheFolder(projectId);

    const { line, node } = await command();
    // An app that was just stopped may still be answering its last requests.
    await ptyManager.killedAreGone();
    // Asked last, so that no other program takes it meanwhile.
    if (port !== null && (await isPortInUse(port))) {
      return { started: false, reason: "already-answering", port };
    }
    const session = run(project, line, size, port === null ? {} : { PORT: String(port) });
    localApps.started(session, port);
    return { started: true, session, script, node };
  }

  async function installPackages({ projectId, ...size }: PackagesRequest): Promise<SessionMeta> {
    const project = await projectStore.get(projectId);
    if (!project) throw hintError(t("main.ipc.nothingToInstall"));

    const { line } = await (await appOf(project)).install();
    const session = run(project, line, size, WITH_ALL_PACKAGES);
    installs.add(session.id);
    return session;
  }

  /** Null when no other port is free; the project then keeps the one it has. */
  const movePort = joining(async ({ projectId }: { projectId: string }): Promise<number | null> => {
    const { port } = await ports.movePort(projectId);
    if (port !== null) await tellTheFolder(projectId);
    return port;
  });

  /** The record is what counts, so a folder that cannot be written to stops nothing. */
  async function tellTheFolder(projectId: string): Promise<void> {
    await equip(projectId).catch(() => {});
  }

  function run(
    { id, localPath }: KorvelProject,
    line: string,
    size: TerminalSize,
    env: Record<string, string> = {},
  ): SessionMeta {
    const shell = ownerShell();
    return ptyManager.create({
      sessionId: randomUUID(),
      projectId: id,
      cwd: localPath,
      ...size,
      shell,
      args: shellRunArgs(shell, line),
      env: { ...OUT_OF_SIGHT, ...env },
    });
  }

  return { scripts, start, installPackages, movePort };
}

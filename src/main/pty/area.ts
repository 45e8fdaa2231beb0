/*
 * Builds all that terminals need in the main process and hands it out as one area. The default
 * shell and the environment are made once and go to both the session manager and the start
 * commands, so the two agree on them. The order of the calls follows what each part is built on:
 * the manager first, then the local apps on top of it, then the stream on top of both. Requests
 * are taken only once a registry is passed to the channels.
 */
import { join } from "node:path";
import type { Shell } from "../../shell/shell";
import type { Area } from "../area";
import { createStartCommand } from "../assistant/start-command";
import { createClaudeStartCommand } from "../assistant/start-line";
import { createLocalApps, type LocalApps } from "../run/local-apps";
import { ownerShell, terminalArgs } from "../system/owner-shell";
import { registerTerminals } from "./channels";
import { endProcessTrees } from "./end-process-trees";
import { createPtyManager, type PtyManager } from "./pty-manager";
import { createPtyStream } from "./pty-stream";
import { spawnTerminal } from "./spawn-terminal";
import { createTerminalEnvironment } from "./terminal-environment";

type Needs = {
  shell: Shell;
  platform: string;
  activeBinDir: () => string | null;
  /** Somebody has asked for something in a terminal of the project. */
  lineSent: (projectId: string) => void;
  /** An assistant reads the instructions in its folder as it starts, and never again. */
  whenEquipped: (projectId: string) => Promise<void>;
};
type Terminals = Area & { ptyManager: PtyManager; localApps: LocalApps };

export function createTerminalsArea(needs: Needs): Terminals {
  const { shell, platform, activeBinDir, lineSent, whenEquipped } = needs;
  const { home, resources } = shell.app.folders;
  const defaultShell = ownerShell();
  const env = createTerminalEnvironment(activeBinDir);
  const ptyManager = createPtyManager({
    spawn: spawnTerminal,
    defaultShell,
    defaultArgs: terminalArgs(defaultShell, platform),
    endTrees: endProcessTrees,
    env,
    // The session's id is dropped here, so whoever listens learns only in which project a line was
    // sent.
    onLineSent: (_sessionId, projectId) => lineSent(projectId),
  });
  const localApps = createLocalApps(ptyManager);
  const ptyStream = createPtyStream(ptyManager, localApps);
  const claudeStartCommand = createClaudeStartCommand({
    shell: defaultShell,
    home,
    bundledMemsearch: join(resources, "plugins", "memsearch"),
  });
  const startCommand = createStartCommand({ shell: defaultShell, env, claudeStartCommand });

  return {
    ptyManager,
    localApps,
    // The channels alone get whenEquipped, and wait for it before they create a session.
    channels: (registry) =>
      registerTerminals(registry, { ptyManager, ptyStream, startCommand, whenEquipped }),
    windowOpened: ptyStream.attachPtyStream,
    quit: ptyManager.disposeAll,
  };
}

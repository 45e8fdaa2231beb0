/*
 * Wires the main process together: each service is made once and handed to the ones that build on
 * it, so the order of the lines follows their needs. Files of the app itself are placed under the
 * user data folder, and bundled ones are found under the resources. What other code may use is
 * returned as one object, while helpers such as `userPath` and `pushToAll` stay inside.
 */
import { join } from "node:path";
import KORVEL_COMMAND from "../../kit/bin/korvel?raw";
import type { Shell } from "../shell/shell";
import { createAssistantRequests } from "./assistant/assistant-requests";
import { createClaudeStartCommand } from "./assistant/start-line";
import { createBrowserPane } from "./browser/browser-pane";
import { createVault } from "./credentials/vault";
import { execGit } from "./history/exec-git";
import { createGit } from "./history/git";
import { createGitSafety } from "./history/git-safety";
import { createPushToAll } from "./ipc/push";
import { createLanguageKeeper } from "./language/language-keeper";
import { createProjectPorts } from "./ports/project-ports";
import { createKnownProjects } from "./projects/known-projects";
import { createProjectChanges } from "./projects/project-changes";
import { createProjectStore } from "./projects/project-store";
import { endProcessTrees } from "./pty/end-process-trees";
import { createPtyManager } from "./pty/pty-manager";
import { createPtyStream } from "./pty/pty-stream";
import { spawnTerminal } from "./pty/spawn-terminal";
import { createTerminalEnvironment } from "./pty/terminal-environment";
import { createAppRunner } from "./run/app-runner";
import { createEnvDetector } from "./run/environment-check";
import { createScaffolder } from "./scaffold/scaffolder";
import { createAppSettings } from "./settings/app-settings";
import { ownerShell, terminalArgs } from "./system/owner-shell";
import { createUserPath } from "./system/user-path";

/**
 * Derived from the function, so a service added to the returned object is in the type at once.
 */
export type Services = ReturnType<typeof createServices>;

/**
 * Every long-lived service, made once with its real surroundings. A second launch makes them too
 * before it finds Korvel running, so making them writes nothing and starts nothing.
 */
export function createServices(shell: Shell, platform: string) {
  const inUserData = (name: string) => join(shell.app.folders.userData, name);
  const pushToAll = createPushToAll(shell.windows);

  // The language keeper gets this same instance. The last settings read and the listeners live in
  // the instance, so a second one would not tell these listeners of its changes.
  const settings = createAppSettings({ filePath: inUserData("settings.json") });
  const language = createLanguageKeeper({ shell, settings, platform, pushToAll });
  const vault = createVault({
    filePath: inUserData("credentials.bin"),
    safeStorage: shell.safeStorage,
  });
  // One store serves the known projects, the ports and the app runner.
  const projectStore = createProjectStore({ filePath: inUserData("projects.json") });
  const knownProjects = createKnownProjects(projectStore);
  const projectChanges = createProjectChanges();
  const browserPane = createBrowserPane(shell);
  // The ports report to the browser pane through `portRecorded`, so the pane has to be made before
  // them.
  const projectPorts = createProjectPorts({
    projectStore,
    portRecorded: browserPane.portRecorded,
  });
  const scaffolder = createScaffolder({ command: KORVEL_COMMAND });
  const assistantRequests = createAssistantRequests();

  const safeDir = inUserData("git-safety");
  // Git and its safety run through the same `execGit`; `git` takes the safety as an argument and
  // so comes second.
  const gitSafety = createGitSafety({ execFileImpl: execGit, safeDir });
  const git = createGit({ execFileImpl: execGit, safety: gitSafety });
  const userPath = createUserPath();
  const envDetector = createEnvDetector({ git, userPath });

  // Asked once and used twice: terminals start this shell, and the start command for Claude is
  // built for the same one.
  const defaultShell = ownerShell();
  const ptyManager = createPtyManager({
    spawn: spawnTerminal,
    defaultShell,
    defaultArgs: terminalArgs(defaultShell, platform),
    endTrees: endProcessTrees,
    env: createTerminalEnvironment(() => null),
  });
  const ptyStream = createPtyStream(ptyManager);
  // Shares the ports and the pty manager with the rest of the app, so what it starts is held by
  // the manager that is also returned below.
  const appRunner = createAppRunner({
    projectStore,
    ports: projectPorts,
    ptyManager,
    // The port reaches the folder through a full `ensure`, which records it in project.json. The
    // callback hands back the promise, so a failure goes to the runner.
    tellTheFolder: (folder, port) => scaffolder.ensure(folder, { port }),
  });
  const claudeStartCommand = createClaudeStartCommand({
    shell: defaultShell,
    home: shell.app.folders.home,
    bundledMemsearch: join(shell.app.folders.resources, "plugins", "memsearch"),
  });

  return {
    settings,
    language,
    vault,
    projectStore,
    knownProjects,
    projectChanges,
    browserPane,
    projectPorts,
    scaffolder,
    assistantRequests,
    gitSafety,
    git,
    envDetector,
    ptyManager,
    ptyStream,
    appRunner,
    claudeStartCommand,
  };
}

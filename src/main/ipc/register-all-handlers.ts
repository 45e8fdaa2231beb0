import type { Shell } from "../../shell/shell";
import { createCommandRouter } from "../assistant/command-router";
import { runCommand } from "../browser/browser-commands";
import type { Services } from "../services";
import { registerAccounts } from "./accounts";
import { registerFolders } from "./folders";
import { registerPane } from "./pane";
import { registerProjects } from "./projects";
import type { Registry } from "./registry";
import { registerRun } from "./run";
import { registerScaffold } from "./scaffold";
import { registerSettings } from "./settings";
import { registerTerminals } from "./terminals";
import { registerWindow } from "./window";

type Needs = { shell: Shell; platform: string; services: Services };

export function registerAllHandlers(registry: Registry, { shell, platform, services }: Needs) {
  const { projectStore, knownProjects, projectChanges, settings, language, vault } = services;
  const { projectPorts, scaffolder, assistantRequests, browserPane } = services;
  const { gitSafety, git, envDetector } = services;

  registerProjects(registry, {
    shell,
    projectStore,
    knownProjects,
    projectWatcher: projectChanges.projectWatcher,
    assistantRequests,
    browserPane,
    forgetFolder: gitSafety.forget,
  });
  registerAccounts(registry, vault);
  registerSettings(registry, { settings, language });
  registerWindow(registry, { shell, platform });
  registerTerminals(registry, services);
  registerFolders(registry, { knownProjects, git, envDetector });
  registerScaffold(registry, { knownProjects, ports: projectPorts, scaffolder });
  registerRun(registry, services.appRunner);
  registerPane(registry, { browserPane, projectStore, windows: shell.windows, platform });
  assistantRequests.answerAssistantCommandsWith(
    createCommandRouter({
      browser: (command, args, keep, projectId) =>
        runCommand(command, args, browserPane.forAssistant(keep, projectId), projectId),
    }),
  );
}

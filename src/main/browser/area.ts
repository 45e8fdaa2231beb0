import { browserCommandSchema } from "../../../shared/contract/assistant";
import type { Shell } from "../../shell/shell";
import type { Area } from "../area";
import { commandFamily } from "../assistant/command-family";
import type { ProjectPorts } from "../ports/project-ports";
import type { ProjectStore } from "../projects/project-store";
import { runCommand } from "./browser-commands";
import { createBrowserPane } from "./browser-pane";
import { registerPane } from "./channels";

type Needs = {
  shell: Shell;
  platform: string;
  projectStore: ProjectStore;
  ports: ProjectPorts;
};

export function createBrowserArea({ shell, platform, projectStore, ports }: Needs): Area {
  const { windows } = shell;
  const browserPane = createBrowserPane(shell);
  ports.onPortRecorded(browserPane.portRecorded);

  return {
    channels: (registry) =>
      registerPane(registry, { browserPane, projectStore, windows, platform }),
    commands: commandFamily(browserCommandSchema.options, (command, args, keep, projectId) =>
      runCommand(command, args, browserPane.forAssistant(keep, projectId), projectId),
    ),
    windowOpened: browserPane.attachBrowserPane,
    projectShown: (project) => project && browserPane.watchingProject(project.id),
  };
}

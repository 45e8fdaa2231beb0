/*
 * Joins the browser pane to the rest of the program. One pane is made here and shared by the
 * window's channels, the assistant's commands and the events of windows and projects, so all of
 * them act on the same tabs. A command gets its own view of that pane, bound to its project.
 */
import { browserCommandSchema } from "../../../shared/contract/assistant";
import type { Shell } from "../../shell/shell";
import type { Area } from "../area";
import { commandFamily } from "../assistant/command-family";
import type { LocalApps } from "../run/local-apps";
import { runCommand } from "./browser-commands";
import { createBrowserPane } from "./browser-pane";
import { registerPane } from "./channels";

type Needs = {
  shell: Shell;
  localApps: LocalApps;
};

export function createBrowserArea({ shell, localApps }: Needs): Area {
  const { windows } = shell;
  const browserPane = createBrowserPane({ ...shell, localApps });

  return {
    channels: (registry) => registerPane(registry, { browserPane, windows }),
    commands: commandFamily(browserCommandSchema.options, (command, args, keep, projectId) =>
      runCommand(command, args, browserPane.forAssistant(keep, projectId), projectId),
    ),
    windowOpened: browserPane.attachBrowserPane,
    // With no project on screen the pane is told nothing.
    projectShown: (project) => project && browserPane.watchingProject(project.id),
  };
}

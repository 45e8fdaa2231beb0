/*
 * Puts the core together: first the services that several areas share, then the areas, each given
 * just the parts of the earlier ones that it uses. Nothing is looked up later, so the order of
 * these statements follows from who needs what. The one circle, between the accounts and the live
 * access to databases, is closed by a function that is called later. The order of the list that is
 * given back is a separate matter, and decides when each area starts.
 */
import { join } from "node:path";
import type { Shell } from "../shell/shell";
import type { Area } from "./area";
import { createAssistantArea } from "./assistant/area";
import { createAssistantRequests } from "./assistant/assistant-requests";
import { createBrowserArea } from "./browser/area";
import type { BuildSettings } from "./build-settings";
import { createCrashReportsArea } from "./crash-reports/area";
import { createAccountsArea } from "./credentials/area";
import { createDataArea } from "./db/area";
import { createLiveAccess } from "./db/live-access";
import { createPlaceDatabases } from "./db/place-databases";
import { createDocsArea } from "./docs/area";
import { createGitSetupArea } from "./git-setup/area";
import { createHistoryArea } from "./history/area";
import { createNodeArea } from "./node/area";
import { createPatternArea } from "./pattern/area";
import { createProjectPorts } from "./ports/project-ports";
import { createProjectsArea } from "./projects/area";
import { createKnownProjects } from "./projects/known-projects";
import { createProjectChanges } from "./projects/project-changes";
import { createProjectStore } from "./projects/project-store";
import { createPromoteArea } from "./promote/area";
import { createTerminalsArea } from "./pty/area";
import { createRailwayArea } from "./railway/area";
import { createRunArea } from "./run/area";
import { createScaffoldArea } from "./scaffold/area";
import { createSettingsArea } from "./settings/area";
import { createShareArea } from "./share/area";
import { createUserPath } from "./system/user-path";
import { createTeamArea } from "./team/area";
import { createUpdatesArea } from "./updates/area";
import { createWindowArea } from "./window/area";

type Needs = { shell: Shell; platform: string; buildSettings: BuildSettings };

/** Makes every area of the core from what it needs. They start, and hear of a project, in this order. */
export function createAreas({ shell, platform, buildSettings }: Needs): Area[] {
  // The one store of projects. Everything below that reads or changes a project shares it; a
  // second one on the same file would know nothing of the changes made through the first.
  const projectStore = createProjectStore({
    filePath: join(shell.app.folders.userData, "projects.json"),
  });
  const knownProjects = createKnownProjects(projectStore);
  const ports = createProjectPorts(projectStore);
  const userPath = createUserPath();
  const assistantRequests = createAssistantRequests();
  // Joins two areas that do not know each other: the history tells it of a change, and the
  // projects area, made last, receives it.
  const projectChanges = createProjectChanges();

  // Made before the other areas because its `git` goes into the scaffold, the pattern, the run and
  // the promote area, and its checkpoints into two more places below.
  const history = createHistoryArea({
    folders: shell.app.folders,
    windows: shell.windows,
    knownProjects,
    assistantRequests,
    projectChanged: projectChanges.projectChanged,
  });
  const node = createNodeArea({ shell, platform, knownProjects, userPath });
  const { activeBinDir } = node;
  const scaffold = createScaffoldArea({ knownProjects, ports, git: history.git });
  const { equip, whenEquipped } = scaffold;
  // Runs for a line sent in a terminal. Both results are dropped, so the terminal is given nothing
  // to wait for.
  const lineSent = (projectId: string) => {
    void history.keepBeforeRequest(projectId);
    void whenEquipped(projectId);
  };
  // Gets `whenEquipped` for itself as well, because a session that starts while its folder is
  // still being equipped has to wait for the instructions in it.
  const terminals = createTerminalsArea({
    shell,
    platform,
    activeBinDir,
    lineSent,
    whenEquipped,
  });
  const { git } = history;
  const pattern = createPatternArea({ shell, platform, knownProjects, git, userPath });
  const { ptyManager, localApps } = terminals;

  // `liveAccess` is declared further down, since it needs the keys that the accounts area gives.
  // This works as long as nobody calls `closeLive` while the areas are being made: before that
  // declaration has run, the call would throw a ReferenceError.
  const closeLive = (projectId: string) => liveAccess.closeIfOpen(projectId);
  const accounts = createAccountsArea({ shell, projectStore, buildSettings, closeLive });
  const { github, githubTokenOrNull, railwayKeys, railwayFor } = accounts;

  const { patternWatch } = pattern;
  const railway = createRailwayArea({
    shell,
    projectStore,
    railwayKeys,
    railwayFor,
    patternWatch,
    userPath,
    activeBinDir,
  });
  // One instance for the data area, the promote area and `closeLive`, so that closing a project's
  // access reaches what either area has opened.
  const liveAccess = createLiveAccess({ projectStore, railwayKeys, railwayFor });
  // Has to follow the pattern area, the railway area and the live access, as it takes something
  // from each of them.
  const placeDatabases = createPlaceDatabases({
    patternOrNull: pattern.patternOrNull,
    projectStore,
    railwayKeys,
    railwayFor,
    railwayCliFor: railway.railwayCliFor,
    liveAccess,
  });

  const settingsArea = createSettingsArea(shell, platform);
  const { appSettings } = settingsArea;

  // The place in this list counts, not the moment of making: the settings area is made last of
  // those with a name, yet starts first. A new area belongs where its start and its end fit in
  // with its neighbours.
  const others = [
    settingsArea,
    createCrashReportsArea({ shell, appSettings, address: buildSettings.crashReports }),
    createWindowArea(shell, platform),
    createUpdatesArea({ shell, feed: buildSettings.updates }),
    accounts,
    createGitSetupArea(platform, userPath),
    createDocsArea({ knownProjects, localApps }),
    node,
    history,
    // Links end before the apps that they open.
    createShareArea({
      shell,
      platform,
      digests: buildSettings.cloudflaredDigests,
      projectStore,
      localApps,
    }),
    terminals,
    scaffold,
    pattern,
    createRunArea({
      projectStore,
      knownProjects,
      ports,
      ptyManager,
      localApps,
      equip,
      git,
      patternOrNull: pattern.patternOrNull,
      userPath,
      activeBinDir,
    }),
    createBrowserArea({ shell, localApps }),
    createDataArea({
      resources: shell.app.folders.resources,
      knownProjects,
      patternOrNull: pattern.patternOrNull,
      placeDatabases,
      liveAccess,
    }),
    railway,
    createPromoteArea({
      shell,
      projectStore,
      checkpoints: history.checkpoints,
      patternWatch,
      railwayKeys,
      railwayFor,
      railway,
      git,
      placeDatabases,
      liveAccess,
    }),
    createTeamArea({
      windows: shell.windows,
      host: buildSettings.github.host,
      github,
      githubTokenOrNull,
      knownProjects,
      projectStore,
      checkpoints: history.checkpoints,
      gitSafety: history.gitSafety,
      historyChanged: history.historyChanged,
    }),
  ];
  // The assistant area collects the commands of `others` at once, while it is made. An area that
  // is to offer commands must therefore be in that list and have them ready by now.
  const assistant = createAssistantArea(assistantRequests, others);
  // The projects area comes last and is handed all areas but itself. In its list the assistant
  // stands ahead of the others, while in the list given back it stands behind them.
  return [
    ...others,
    assistant,
    createProjectsArea({
      shell,
      projectStore,
      projectChanges,
      closeLive,
      others: [assistant, ...others],
    }),
  ];
}

import { type QueryClient, queryOptions } from "@tanstack/react-query";
import {
  githubReposChannel,
  githubSignInAvailableChannel,
  vaultStatusChannel,
} from "../shared/contract/accounts";
import { appNotesChannel } from "../shared/contract/app-notes";
import {
  historyChangedNowChannel,
  historyChangesChannel,
  type WhichVersion,
} from "../shared/contract/changes";
import { crashReportsGetChannel } from "../shared/contract/crash-reports";
import { dataConsoleChannel } from "../shared/contract/data-console";
import { docsListChannel, docsReadChannel, docsSearchChannel } from "../shared/contract/docs";
import { envCheckChannel } from "../shared/contract/environment";
import { gitReadinessChannel } from "../shared/contract/git-setup";
import { gitStatusChannel } from "../shared/contract/git-status";
import { headerSizeGetChannel } from "../shared/contract/header-size";
import { historyLineChannel } from "../shared/contract/history";
import { languageGetChannel } from "../shared/contract/language";
import { localDbDetectChannel } from "../shared/contract/local-db";
import { nodeSetupStatusChannel } from "../shared/contract/node-setup";
import { paneOnNetworkChannel, paneStateChannel } from "../shared/contract/pane";
import { patternCheckChannel } from "../shared/contract/pattern";
import { versionsReadChannel } from "../shared/contract/place-versions";
import { type PlaceName, placeLogChannel, placesReadChannel } from "../shared/contract/places";
import {
  type KorvelProject,
  projectsLeftClosedChannel,
  projectsListChannel,
} from "../shared/contract/projects";
import {
  railwayConfigPlanChannel,
  railwayRecordedProjectStatusChannel,
  railwaySetupStatusChannel,
} from "../shared/contract/railway-setup";
import { projectScriptsChannel } from "../shared/contract/run";
import { shareAppAnswersChannel, shareStatusChannel } from "../shared/contract/share";
import { teamBranchesChannel, teamOrgsChannel, teamStateChannel } from "../shared/contract/team";
import { updateStatusChannel } from "../shared/contract/updates";
import { windowChromeChannel } from "../shared/contract/window-chrome";
import { call } from "./core";
import { withDeadline } from "./with-deadline";

/** What only changes when the owner installs something. */
const ENV_STALE_MS = 60_000;
const LOOK_FOR_TOOL_EVERY_MS = 5000;
/** Nobody tells when an app begins to answer that was started elsewhere. */
const ANSWERING_EVERY_MS = 3000;
/** How often what changes without a word is read again. */
const REREAD_MS = 5000;
/** Nobody hears of changes in a folder while another project is open. */
const FOLDER_STALE_MS = 0;

export const projectsQuery = queryOptions({
  queryKey: ["projects"],
  queryFn: () => call(projectsListChannel, {}),
});

/** Since Korvel was opening them when it ended. One that is opened is taken off by the window. */
export const leftClosedQuery = queryOptions({
  queryKey: ["projects-left-closed"],
  queryFn: () => call(projectsLeftClosedChannel, {}),
  staleTime: Number.POSITIVE_INFINITY,
});

export const headerSizeQuery = queryOptions({
  queryKey: ["header-size"],
  queryFn: () => call(headerSizeGetChannel, {}),
  staleTime: Number.POSITIVE_INFINITY,
});

/** What the core tells of whenever it changes. It is asked once. */
const TOLD = { staleTime: Number.POSITIVE_INFINITY };

export const updateStatusQuery = queryOptions({
  queryKey: ["update-status"],
  queryFn: () => call(updateStatusChannel, {}),
  ...TOLD,
});

/** The room that the system's buttons take. */
export const windowChromeQuery = queryOptions({
  queryKey: ["window-chrome"],
  queryFn: () => call(windowChromeChannel, {}),
  ...TOLD,
});

/** What the browser pane shows, and what the core knows of the app in it. */
export const paneStateQuery = queryOptions({
  queryKey: ["pane-state"],
  queryFn: () => call(paneStateChannel, {}),
  ...TOLD,
});

/** Whether others on the network reach an address of this computer. An app may start anew at any time. */
export const onNetworkQuery = (address: string) =>
  queryOptions({
    queryKey: ["on-network", address],
    queryFn: () => call(paneOnNetworkChannel, { address }),
    refetchInterval: REREAD_MS,
    // The next app at the address may be open to others where this one was not.
    gcTime: 0,
  });

/** What the owner and the assistant have put on the screen of Your data. */
export const dataConsoleQuery = queryOptions({
  queryKey: ["data-console"],
  queryFn: () => call(dataConsoleChannel, {}),
  ...TOLD,
});

/** The project's temporary link. */
export const shareStateQuery = (projectId: string) =>
  queryOptions({
    queryKey: ["share-state", projectId],
    queryFn: () => call(shareStatusChannel, { projectId }),
    ...TOLD,
  });

export const languageQuery = queryOptions({
  queryKey: ["language"],
  queryFn: () => call(languageGetChannel, {}),
});

export const crashReportsQuery = queryOptions({
  queryKey: ["crash-reports"],
  queryFn: () => call(crashReportsGetChannel, {}),
});

/** Of the computer and of every project. */
export const vaultStatusKey = ["vault-status"];

/** Of every project. */
export const liveStatusKey = ["live-access"];

const railwaySetupStatusKey = ["railway-setup-status"];
const railwayRecordedProjectKey = ["railway-recorded-project-status"];
const placesKey = ["places"];
const teamStateKey = ["team-state"];
const teamNewsKey = ["team-news"];

/** Whom the owner can put an app on GitHub for. */
export const teamOrgsQuery = queryOptions({
  queryKey: ["team-orgs"],
  queryFn: () => call(teamOrgsChannel, {}),
});

/** What is another as soon as an account is connected or not. */
export const connectionKeys = [
  vaultStatusKey,
  railwaySetupStatusKey,
  railwayRecordedProjectKey,
  placesKey,
  teamStateKey,
  teamNewsKey,
  teamOrgsQuery.queryKey,
];

export const vaultStatusQuery = (projectId: string | null) =>
  queryOptions({
    queryKey: [...vaultStatusKey, projectId],
    queryFn: () => call(vaultStatusChannel, { projectId }),
  });

/** Whether Dev and Live could be made now. */
export const railwaySetupStatusQuery = (projectId: string) =>
  queryOptions({
    queryKey: [...railwaySetupStatusKey, projectId],
    queryFn: () => call(railwaySetupStatusChannel, { projectId }),
    // The owner may be installing the tool that is missing.
    refetchInterval: ({ state }) =>
      state.data?.state.startsWith("cli-") ? LOOK_FOR_TOOL_EVERY_MS : false,
  });

/** Whether the key still reaches the project that was set up. Its places can be shown without knowing. */
export const railwayRecordedProjectQuery = (projectId: string) =>
  queryOptions({
    queryKey: [...railwayRecordedProjectKey, projectId],
    queryFn: ({ client }) => withDeadline(readRecordedProject(client, projectId)),
    gcTime: Number.POSITIVE_INFINITY,
  });

/** Comes with what Dev and Live hold: read after they show, it would move all that is below. */
async function readRecordedProject(client: QueryClient, projectId: string) {
  const places = Promise.allSettled([
    client.ensureQueryData(placesQuery(projectId)),
    client.ensureQueryData(placeVersionsQuery(projectId)),
  ]);
  const status = await call(railwayRecordedProjectStatusChannel, { projectId });
  if (status.state !== "unreachable") await places;
  return status;
}

/** Asked once for each setup, while the owner reads it. */
export const railwayPlanQuery = (projectId: string) =>
  queryOptions({
    queryKey: ["railway-config-plan", projectId],
    queryFn: () => call(railwayConfigPlanChannel, { projectId }),
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: 0,
  });

/** Read anew each time that somebody picks one. */
export const githubReposQuery = queryOptions({
  queryKey: ["github-repos"],
  queryFn: () => call(githubReposChannel, {}),
  staleTime: 0,
});

export const githubSignInQuery = queryOptions({
  queryKey: ["github-sign-in-available"],
  queryFn: () => call(githubSignInAvailableChannel, {}),
  staleTime: Number.POSITIVE_INFINITY,
});

/** Of every project. */
export const environmentKey = ["environment"];

export const environmentQuery = (folder: string) =>
  queryOptions({
    queryKey: [...environmentKey, folder],
    queryFn: () => call(envCheckChannel, { path: folder }),
    staleTime: ENV_STALE_MS,
  });

export const gitReadinessQuery = queryOptions({
  queryKey: ["git-readiness"],
  queryFn: () => call(gitReadinessChannel, {}),
  staleTime: ENV_STALE_MS,
});

/** Of every project. */
export const nodeSetupKey = ["node-setup"];

export const nodeSetupQuery = (projectId: string) =>
  queryOptions({
    queryKey: [...nodeSetupKey, projectId],
    queryFn: () => call(nodeSetupStatusChannel, { projectId }),
    staleTime: ENV_STALE_MS,
  });

export const scriptsQuery = (projectId: string) =>
  queryOptions({
    queryKey: ["project-scripts", projectId],
    queryFn: () => call(projectScriptsChannel, { projectId }),
    staleTime: FOLDER_STALE_MS,
  });

export const localDatabaseQuery = (projectId: string) =>
  queryOptions({
    queryKey: ["local-db", projectId],
    queryFn: () => call(localDbDetectChannel, { projectId }),
    staleTime: FOLDER_STALE_MS,
  });

export const appNotesQuery = (projectId: string) =>
  queryOptions({
    queryKey: ["app-notes", projectId],
    queryFn: () => call(appNotesChannel, { projectId }),
  });

export const docsListQuery = (folder: string) =>
  queryOptions({
    queryKey: ["docs-list", folder],
    queryFn: () => call(docsListChannel, { path: folder }),
    staleTime: FOLDER_STALE_MS,
  });

export const docsReadQuery = (folder: string, relativePath: string) =>
  queryOptions({
    queryKey: ["docs-read", folder, relativePath],
    queryFn: () => call(docsReadChannel, { path: folder, relativePath }),
    staleTime: FOLDER_STALE_MS,
  });

export const docsSearchQuery = (folder: string, query: string) =>
  queryOptions({
    queryKey: ["docs-search", folder, query],
    queryFn: () => call(docsSearchChannel, { path: folder, query }),
    staleTime: FOLDER_STALE_MS,
  });

/** All that the window has asked about a folder's notes. */
export const docsKeys = (folder: string) => [
  ["docs-list", folder],
  ["docs-read", folder],
  ["docs-search", folder],
];

export const placesQuery = (projectId: string) =>
  queryOptions({
    queryKey: [...placesKey, projectId],
    queryFn: () => call(placesReadChannel, { projectId }),
  });

export const placeLogQuery = (projectId: string, place: PlaceName) =>
  queryOptions({
    queryKey: ["place-log", projectId, place],
    queryFn: () => call(placeLogChannel, { projectId, place }),
    refetchInterval: REREAD_MS,
  });

export const patternQuery = (projectId: string) =>
  queryOptions({
    queryKey: ["pattern", projectId],
    queryFn: () => call(patternCheckChannel, { projectId }),
    // A folder that was just added cannot be checked before it has the history that it is getting.
    retry: 1,
    retryDelay: 1000,
  });

export const shareAppAnswersQuery = (projectId: string) =>
  queryOptions({
    queryKey: ["share-app-answers", projectId],
    queryFn: () => call(shareAppAnswersChannel, { projectId }),
    refetchInterval: ANSWERING_EVERY_MS,
  });

export const historyLineQuery = (projectId: string) =>
  queryOptions({
    queryKey: ["history-line", projectId],
    queryFn: () => call(historyLineChannel, { projectId }),
    staleTime: FOLDER_STALE_MS,
    refetchInterval: REREAD_MS,
  });

/** The files that no version holds as they are now. */
export const changedNowQuery = (projectId: string) =>
  queryOptions({
    queryKey: ["history-changed-now", projectId],
    queryFn: () => call(historyChangedNowChannel, { projectId }),
    staleTime: FOLDER_STALE_MS,
    refetchInterval: REREAD_MS,
  });

export function versionChangesQuery(projectId: string, of: WhichVersion) {
  const isUnsaved = of.kind === "unsaved";
  const id = of.kind === "kept" ? of.sha : of.kind === "save" ? of.id : "";
  return queryOptions({
    queryKey: ["history-changes", projectId, of.kind, id],
    queryFn: () => call(historyChangesChannel, { projectId, of }),
    // A version never changes.
    staleTime: isUnsaved ? FOLDER_STALE_MS : Number.POSITIVE_INFINITY,
    refetchInterval: isUnsaved && REREAD_MS,
  });
}

/** What a new version or changed files alter. */
export const historyKeys = (projectId: string) => [
  historyLineQuery(projectId).queryKey,
  changedNowQuery(projectId).queryKey,
  versionChangesQuery(projectId, { kind: "unsaved" }).queryKey,
];

/** What a change in the project's folder can alter. */
export const folderKeys = ({ id, localPath }: Pick<KorvelProject, "id" | "localPath">) => [
  scriptsQuery(id).queryKey,
  localDatabaseQuery(id).queryKey,
  environmentQuery(localPath).queryKey,
  appNotesQuery(id).queryKey,
  ...docsKeys(localPath),
  gitStatusQuery(localPath).queryKey,
  ...historyKeys(id),
  placeVersionsQuery(id).queryKey,
];

/** Which versions Dev and Live run. */
export const placeVersionsQuery = (projectId: string) =>
  queryOptions({
    queryKey: ["versions", projectId],
    queryFn: () => call(versionsReadChannel, { projectId }),
  });

/** What the core knows without asking GitHub. */
export const teamStateQuery = (projectId: string) =>
  queryOptions({
    queryKey: [...teamStateKey, projectId],
    queryFn: () => call(teamStateChannel, { projectId, fetch: false }),
    staleTime: FOLDER_STALE_MS,
  });

/** How often the core is to look at GitHub again. */
const EVERY_MINUTE = 60_000;

/** Has the core look at GitHub, which can take minutes. What comes of it is known from then on. */
export const teamNewsQuery = (projectId: string) =>
  queryOptions({
    queryKey: [...teamNewsKey, projectId],
    async queryFn({ client }) {
      const state = await call(teamStateChannel, { projectId, fetch: true });
      client.setQueryData(teamStateQuery(projectId).queryKey, state);
      return state.checkedAt;
    },
    staleTime: FOLDER_STALE_MS,
    refetchInterval: EVERY_MINUTE,
  });

export const teamBranchesQuery = (projectId: string) =>
  queryOptions({
    queryKey: ["team-branches", projectId],
    queryFn: () => call(teamBranchesChannel, { projectId }),
    staleTime: FOLDER_STALE_MS,
  });

/** What is another when the project stands elsewhere in its team. */
export const teamKeys = (projectId: string) => [
  teamStateQuery(projectId).queryKey,
  teamBranchesQuery(projectId).queryKey,
];

export const gitStatusQuery = (folder: string) =>
  queryOptions({
    queryKey: ["git-status", folder],
    queryFn: () => call(gitStatusChannel, { path: folder }),
    staleTime: FOLDER_STALE_MS,
    refetchInterval: REREAD_MS,
  });

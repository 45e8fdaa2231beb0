import { queryOptions } from "@tanstack/react-query";
import { appNotesChannel } from "../../shared/contract/app-notes";
import { envCheckChannel } from "../../shared/contract/environment";
import { localDbDetectChannel } from "../../shared/contract/local-db";
import { nodeSetupStatusChannel } from "../../shared/contract/node-setup";
import { patternCheckChannel } from "../../shared/contract/pattern";
import { placesReadChannel } from "../../shared/contract/places";
import { projectScriptsChannel } from "../../shared/contract/run";
import { call } from "../core";

/** What only changes when the owner installs something. */
const COMPUTER_STALE_MS = 60_000;
/** Nobody hears of changes in a folder while another project is open. */
const FOLDER_STALE_MS = 0;

export const environmentQuery = (folder: string) =>
  queryOptions({
    queryKey: ["environment", folder],
    queryFn: () => call(envCheckChannel, { path: folder }),
    staleTime: COMPUTER_STALE_MS,
  });

export const nodeSetupQuery = (projectId: string) =>
  queryOptions({
    queryKey: ["node-setup", projectId],
    queryFn: () => call(nodeSetupStatusChannel, { projectId }),
    staleTime: COMPUTER_STALE_MS,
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

export const placesQuery = (projectId: string) =>
  queryOptions({
    queryKey: ["places", projectId],
    queryFn: () => call(placesReadChannel, { projectId }),
  });

export const patternQuery = (projectId: string) =>
  queryOptions({
    queryKey: ["pattern", projectId],
    queryFn: () => call(patternCheckChannel, { projectId }),
  });

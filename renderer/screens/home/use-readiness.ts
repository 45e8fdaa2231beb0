import { type UseQueryResult, useQuery } from "@tanstack/react-query";
import type { AppNotes } from "../../../shared/contract/app-notes";
import type { GitReadiness } from "../../../shared/contract/git-setup";
import type { PatternReport } from "../../../shared/contract/pattern";
import type { KorvelProject } from "../../../shared/contract/projects";
import type { ProjectScriptsResult } from "../../../shared/contract/run";
import type { Known } from "../../known-fact";
import { useProjectState } from "../../projects/use-project-state";
import {
  appNotesQuery,
  environmentQuery,
  gitReadinessQuery,
  localDatabaseQuery,
  nodeSetupQuery,
  patternQuery,
  placesQuery,
  scriptsQuery,
} from "../../queries";
import { areDependenciesMissing, type PythonFacts } from "./run-summary";

const SETUP_POLL_MS = 5000;
const LOOK_FOR_DATABASE_MS = 5000;
const FAILED_PATTERN_POLL_MS = 3000;
const PURPOSE_POLL_MS = 10_000;
const ANSWER_POLL_MS = 2500;

type Activity = { isAppRunning: boolean; isSettingUp: boolean };

/** All that the core can tell about the open project, as far as it is known by now. */
export function useReadiness(
  { id, localPath, dev }: KorvelProject,
  { isAppRunning, isSettingUp }: Activity,
) {
  const environment = useQuery(environmentQuery(localPath));
  const nodeSetup = useQuery(nodeSetupQuery(id));
  const git = useQuery(gitReadinessQuery);
  const scripts = useQuery({
    ...scriptsQuery(id),
    refetchInterval: ({ state }) => (isSettingUp || isUntold(state.data)) && SETUP_POLL_MS,
  });
  const localDatabase = useQuery({
    ...localDatabaseQuery(id),
    refetchInterval: isAppRunning && LOOK_FOR_DATABASE_MS,
  });
  const notes = useQuery({
    ...appNotesQuery(id),
    refetchInterval: ({ state }) => notesPollMs(state.data),
  });
  const places = useQuery({ ...placesQuery(id), enabled: Boolean(dev) });
  const pattern = useQuery({
    ...patternQuery(id),
    refetchInterval: ({ state }) => {
      if (state.status === "error") return FAILED_PATTERN_POLL_MS;
      return pythonFacts(state.data)?.runtime === false && SETUP_POLL_MS;
    },
  });
  // A query forgets its failure while it asks again.
  const [patternError, keepPatternError] = useProjectState(id, () => pattern.error);
  if (pattern.error && pattern.error !== patternError) keepPatternError(pattern.error);

  // Until it is clear what kind of app it is, its package file says nothing, nor does Node.js.
  const isClear = known(pattern) !== undefined;
  const lastScripts = isClear ? scripts.data : undefined;
  // Nothing is known of the app then, and what to do about it is said where the app appears.
  const isFolderGone = lastScripts?.state === "folder-unavailable";
  const inFolder = <Answer>(query: UseQueryResult<Answer>): Known<Answer> =>
    isFolderGone ? "unknown" : known(query);
  const scriptsRead = isClear ? inFolder(scripts) : undefined;
  const python = isFolderGone ? null : pythonFacts(pattern.data);
  const hasApp = python ? python.canRun : lastScripts && lastScripts.state === "scripts";
  return {
    environment: known(environment),
    nodeSetup: isClear && !isFolderGone ? known(nodeSetup) : undefined,
    git: known(git),
    scripts: scriptsRead,
    /** The last answer stays good for what can be pressed. */
    lastScripts,
    isFolderGone,
    python,
    hasApp: !python && scriptsRead === "unknown" ? scriptsRead : hasApp,
    canStart: hasApp === true,
    localDatabase: inFolder(localDatabase),
    notes: inFolder(notes),
    places: known(places),
    pattern: inFolder(pattern),
    // Without git nothing can be checked, and its own card says what to do.
    patternError: isFolderGone || isGitMissing(git.data) ? null : patternError,
  };
}

export type Readiness = ReturnType<typeof useReadiness>;

function isGitMissing(git: GitReadiness | undefined): boolean {
  return git?.state === "can-ask" || git?.state === "cannot-ask";
}

/** Nobody tells that a folder which was gone is back, or that an assistant has installed packages. */
function isUntold(scripts: ProjectScriptsResult | undefined): boolean {
  if (!scripts) return false;
  return scripts.state === "folder-unavailable" || areDependenciesMissing(scripts);
}

function known<Answer>(query: UseQueryResult<Answer>): Known<Answer> {
  return query.errorUpdatedAt > query.dataUpdatedAt ? "unknown" : query.data;
}

function pythonFacts(report: PatternReport | undefined): PythonFacts | null {
  if (report?.stack !== "python") return null;
  const runtime = report.parts.some(({ id, ok }) => id === "runtime" && ok);
  return { runtime, canRun: report.canRun };
}

/** An address in the notes may start or stop to answer at any time; a purpose is waited for. */
function notesPollMs(answer: AppNotes | undefined): number | false {
  if (answer?.notes?.localAddress) return ANSWER_POLL_MS;
  return answer?.notes?.purpose?.trim() ? false : PURPOSE_POLL_MS;
}

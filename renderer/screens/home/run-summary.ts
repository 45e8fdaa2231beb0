import type { ProjectScriptsResult } from "../../../shared/contract/run";
import { joinNames, t } from "../../../shared/texts/lookup";
import type { WindowSession } from "../assistant/session-store";
import { type RunKey, runState } from "./run-states";

/** How long an app may take to say where it answers. */
export const ADDRESS_GRACE_MS = 20_000;
/** An app that fails sooner than this never ran. */
const NEVER_STARTED_MS = 2000;

export type RunSummary = ReturnType<typeof buildRunSummary>;

/** What a Python app needs: Python itself, and a way to start on the port that it is given. */
export type PythonFacts = { runtime: boolean; canRun: boolean };

type Run = Pick<
  WindowSession,
  "status" | "port" | "exitCode" | "startedAt" | "endedAt" | "stoppedByUser"
>;

type Seen = {
  session: Run | null;
  scripts: ProjectScriptsResult | undefined;
  /** The scripts could not be read. */
  failed: boolean;
  python: PythonFacts | null;
  now: number;
};

export function buildRunSummary(seen: Seen) {
  const { session, scripts } = seen;
  const key = session ? keyOfRun(session, seen.now) : keyOfFolder(seen);
  const state = runState(key);
  const detail = t(state.detail, {
    code: session?.exitCode ?? 0,
    names: scripts?.state === "no-runnable-script" ? joinNames(scripts.names) : "",
    needs: t("main.python.needs"),
  });
  const address = key === "running-address" ? addressFor(session?.port) : null;
  return { ...state, key, detail, address };
}

export function addressFor(port: number | null | undefined): string | null {
  return port ? `http://localhost:${port}` : null;
}

/** Whether the app ended so soon, and so badly, that it never really ran. */
export function neverStarted(run: Run): boolean {
  return keyOfRun(run, 0) === "never-started";
}

function keyOfRun(run: Run, now: number): RunKey {
  const { status, port, exitCode, startedAt, endedAt, stoppedByUser } = run;
  if (status === "running") {
    if (port !== null) return "running-address";
    return now - startedAt < ADDRESS_GRACE_MS ? "starting" : "running-no-address";
  }
  if (stoppedByUser) return "stopped";
  if (!exitCode) return "finished";
  return endedAt !== null && endedAt - startedAt < NEVER_STARTED_MS ? "never-started" : "crashed";
}

function keyOfFolder({ scripts, failed, python }: Seen): RunKey {
  if (failed) return "check-failed";
  if (python) {
    if (!python.runtime) return "needs-python";
    if (!python.canRun) return "cannot-start-yet";
    if (scripts && areDependenciesMissing(scripts)) return "needs-packages";
  }
  if (!scripts) return "checking";
  switch (scripts.state) {
    case "folder-unavailable":
      return "no-folder";
    case "scripts":
      return "not-started";
    default:
      return scripts.state;
  }
}

export function areDependenciesMissing(scripts: ProjectScriptsResult): boolean {
  return "dependencies" in scripts && scripts.dependencies === "missing";
}

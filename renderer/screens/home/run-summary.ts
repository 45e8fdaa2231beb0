import type { ProjectScriptsResult } from "../../../shared/contract/run";
import { joinNames, t } from "../../../shared/texts/lookup";
import type { WindowSession } from "../assistant/session-store";
import { type RunKey, runState } from "./run-states";

/** How long an app may be silent before there is more to tell than that it starts. */
const SILENT_MS = 5000;
/** How long it may take to answer for the first time. */
const ADDRESS_GRACE_MS = 20_000;
export const WAITING_STEPS = [SILENT_MS, ADDRESS_GRACE_MS];
/** An app that fails sooner than this never ran. */
const NEVER_STARTED_MS = 2000;

export type RunSummary = ReturnType<typeof buildRunSummary>;

/** What a Python app needs: Python itself, and a way to start on the port that it is given. */
export type PythonFacts = { runtime: boolean; canRun: boolean };

type Run = Pick<
  WindowSession,
  "status" | "port" | "hasServed" | "exitCode" | "startedAt" | "endedAt" | "stoppedByUser"
>;

type Seen = {
  session: Run | null;
  /** One that never answered may have ended for want of its port, which is no failure of its own. */
  hadNoPort: boolean;
  scripts: ProjectScriptsResult | undefined;
  /** The scripts could not be read. */
  failed: boolean;
  python: PythonFacts | null;
  /** For how long the app has answered, or has not. */
  waited: number;
};

export function buildRunSummary(seen: Seen) {
  const { session, scripts } = seen;
  const key = session ? keyOfRun(session, seen) : keyOfFolder(seen);
  const state = runState(key);
  const detail = t(state.detail, {
    code: session?.exitCode ?? 0,
    names: scripts?.state === "no-runnable-script" ? joinNames(scripts.names) : "",
    needs: t("main.python.needs"),
  });
  const address = key === "running-address" ? addressFor(session?.port) : null;
  const isSlow = state.isUnderWay && seen.waited >= SILENT_MS;
  return { ...state, key, detail, address, isSlow };
}

export function addressFor(port: number | null | undefined): string | null {
  return port ? `http://localhost:${port}` : null;
}

function keyOfRun(run: Run, { waited, hadNoPort }: Seen): RunKey {
  const { status, port, hasServed, exitCode, startedAt, endedAt, stoppedByUser } = run;
  if (status === "running") {
    if (port !== null) return "running-address";
    if (waited < (hasServed ? SILENT_MS : ADDRESS_GRACE_MS)) return "starting";
    return hasServed ? "silent" : "running-no-address";
  }
  if (stoppedByUser || (hadNoPort && !hasServed)) return "stopped";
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

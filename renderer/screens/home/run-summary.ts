import type { ProjectScriptsResult } from "../../../shared/contract/run";
import type { TextKey } from "../../../shared/texts/catalogue";
import { joinNames, t } from "../../../shared/texts/lookup";
import type { WindowSession } from "../assistant/session-store";

/** How long an app may take to say where it answers. */
export const ADDRESS_GRACE_MS = 20_000;
/** An app that fails sooner than this never ran. */
const NEVER_STARTED_MS = 2000;

const DETAILS = {
  "running-address": "panes.run.runningAddress",
  starting: "panes.run.starting",
  "running-no-address": "panes.run.runningNoAddress",
  stopped: "panes.run.stopped",
  finished: "panes.run.finished",
  "never-started": "panes.run.neverStarted",
  crashed: "panes.run.crashed",
  "check-failed": "panes.run.checkFailed",
  "needs-python": "main.python.needsSentence",
  "cannot-start-yet": "panes.run.cannotStartYet",
  "needs-packages": "panes.run.needsPackages",
  checking: "panes.run.checking",
  "no-project": "panes.run.noProject",
  "no-folder": "panes.run.noFolder",
  "no-package-file": "panes.run.noPackageFile",
  "package-file-unreadable": "panes.run.packageFileUnreadable",
  "no-scripts": "panes.run.noScripts",
  "no-runnable-script": "panes.run.noRunnableScript",
  "not-started": "panes.run.notStarted",
} satisfies Record<string, TextKey>;

/** Whether the app runs on this computer and, if not, why not. */
export type RunKey = keyof typeof DETAILS;

export type RunSummary = { key: RunKey; detail: string; address: string | null };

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

export function buildRunSummary(seen: Seen): RunSummary {
  const { session, scripts } = seen;
  const key = session ? keyOfRun(session, seen.now) : keyOfFolder(seen);
  const detail = t(DETAILS[key], {
    code: session?.exitCode ?? 0,
    names: scripts?.state === "no-runnable-script" ? joinNames(scripts.names) : "",
    needs: t("main.python.needs"),
  });
  return { key, detail, address: key === "running-address" ? addressFor(session?.port) : null };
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

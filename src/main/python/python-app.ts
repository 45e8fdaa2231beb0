/*
 * Answers for one Python app which scripts it has, whether its packages are installed, and which
 * command line starts or installs it. The report is read once, when the app is made, while the
 * environment is looked at anew on each call. `start` and `install` run nothing themselves: they
 * refuse with a hint or return a line for a terminal, written for PowerShell or for `sh`.
 */
import { existsSync } from "node:fs";
import { join } from "node:path";
import type { PatternReport } from "../../../shared/contract/pattern";
import type { DependenciesState } from "../../../shared/contract/run";
import { t } from "../../../shared/texts/lookup";
import { hintError } from "../hint-error";
import type { AppKind, Command } from "../run/app-kind";
import type { UserPath } from "../system/user-path";
import { findPython } from "./find-python";
import * as posix from "./posix-lines";
import * as powerShell from "./powershell-lines";
import { venvPaths } from "./python-places";
import { MANIFESTS, prepareVenvForSetup, venvReady } from "./venv-state";

/** The line of the Procfile that starts the app, and its only script. */
const PYTHON_START_NAME = "web";

type Needs = { report: PatternReport; userPath: UserPath; platform: string };

/** An app that its Procfile starts, in a Python environment of its own. */
export function pythonApp(folder: string, { report, userPath, platform }: Needs): AppKind {
  const runtimeOk = report.parts.some(({ id, ok }) => id === "runtime" && ok);
  // Null stands for an app that cannot be started, whatever start line the report has.
  const command = report.canRun ? report.startCommand : null;
  const isWindows = platform === "win32";

  async function scripts(): ReturnType<AppKind["scripts"]> {
    const dependencies = await dependenciesState();
    if (command === null) return { state: "no-runnable-script", names: [], dependencies };
    const name = PYTHON_START_NAME;
    return { state: "scripts", scripts: [name], recommended: name, dependencies };
  }

  function listsPackages(): boolean {
    // One manifest is enough.
    return MANIFESTS.some((name) => existsSync(join(folder, name)));
  }

  async function dependenciesState(): Promise<DependenciesState> {
    // Without a Python, or a list of packages, there is nothing yet that Korvel could install.
    if (!runtimeOk || !listsPackages()) return "not-needed";
    return (await venvReady(folder, platform)) ? "installed" : "missing";
  }

  async function start(script: string) {
    // The checks run from the most basic obstacle to the last, so the owner is told first what has
    // to be solved first.
    if (script !== PYTHON_START_NAME) {
      throw hintError(t("main.ipc.start.procfile", { line: PYTHON_START_NAME, script }));
    }
    if (!runtimeOk) throw hintError(needsPythonSentence());
    if (command === null) throw hintError(t("main.run.pythonCannotStart"));
    if (!(await venvReady(folder, platform))) throw hintError(t("main.run.pythonPackagesMissing"));

    const { dir } = venvPaths(folder, platform);
    // Both modules export a function of this name with the same parameters, so only the choice
    // differs by system.
    const { pythonRunCommand } = isWindows ? powerShell : posix;
    return {
      portTexts: [],
      withoutPort: t("main.run.pythonNoPort"),
      command: async () => ({ line: pythonRunCommand(dir, command), node: null }),
    };
  }

  async function install(): Promise<Command> {
    // This refuses "not-needed" as well as "installed".
    if ((await dependenciesState()) !== "missing") {
      throw hintError(t("main.ipc.nothingToInstallNow"));
    }
    // Only the PowerShell line needs a launcher; the other calls `python3` by name.
    const python = isWindows ? await findPython(userPath, platform) : null;
    if (isWindows && !python) throw hintError(needsPythonSentence());

    // Comes after the refusals, so that a refused install prepares nothing.
    const installer = await prepareVenvForSetup(folder, platform);
    // `python` is set only on Windows, so it also decides the shell.
    const line = python
      ? powerShell.pythonSetupCommand(installer, python.launcher)
      : posix.pythonSetupCommand(installer);
    return { line, node: null };
  }

  return { scripts, start, install };
}

function needsPythonSentence(): string {
  return t("main.python.needsSentence", { needs: t("main.python.needs") });
}

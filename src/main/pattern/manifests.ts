import { readEnvValue } from "../db/env-file";
import { parsePackageJson } from "../node/package-json";
import { commandsOf, scriptsFromPackageJson } from "../run/project-scripts";
import { procfileLines } from "./procfile";
import { declaresProject, pyprojectNames } from "./pyproject";
import { holdsRequirement, requirementsNames } from "./requirements";
import type { Snapshot } from "./snapshot";

const ENV_FILES = [".env.local", ".env"];

export type Manifests = ReturnType<typeof readManifests>;

/** Reads what the files at the top of the folder say about the app. */
export function readManifests({ tracked, present, read }: Snapshot) {
  // Some systems would also give a file whose name is written in other letters.
  const names = new Set([...tracked, ...present]);
  const textOf = (name: string) => (names.has(name) ? read(name) : null);
  const packageText = textOf("package.json");
  const requirements = textOf("requirements.txt");
  const pyproject = textOf("pyproject.toml");
  const packageJson = packageText === null ? null : parsePackageJson(packageText);
  const procfile = procfileLines(textOf("Procfile"));
  const hasPythonSource = [...names].some((name) => /^[^/]+\.py$/.test(name));
  return {
    hasPackageFile: names.has("package.json"),
    packageJson,
    scripts: packageJson ? commandsOf(packageJson) : new Map<string, string>(),
    hasRunnableScripts: scriptsFromPackageJson(packageText ?? "").state === "scripts",
    hasPythonManifest: holdsRequirement(requirements) || declaresProject(pyproject),
    /** Also an empty list is one: plenty of scripts need no packages. */
    listsPythonPackages: requirements !== null || declaresProject(pyproject),
    /** What can only be one, although it may list no packages. */
    isPythonApp: names.has("manage.py") || (procfile.web !== null && hasPythonSource),
    pythonPackages: new Set([
      ...requirementsNames(read, "requirements.txt"),
      ...pyprojectNames(pyproject),
    ]),
    hasProcfile: names.has("Procfile"),
    ...procfile,
    alembicIni: textOf("alembic.ini"),
    /** Where the app keeps its data on this computer. */
    databaseUrl: localDatabaseUrl(ENV_FILES.map(textOf)),
  };
}

export function detectStack(manifests: Manifests): "node" | "python" | "unknown" {
  const { hasProcfile, hasPythonManifest, hasRunnableScripts, hasPackageFile, isPythonApp } =
    manifests;
  if (hasProcfile && hasPythonManifest) return "python";
  if (hasRunnableScripts) return "node";
  if (hasPythonManifest) return "python";
  if (hasPackageFile) return "node";
  return isPythonApp ? "python" : "unknown";
}

/** The first file with a value decides. */
function localDatabaseUrl(settings: (string | null)[]): string | null {
  const values = settings.map((text) => text && readEnvValue(text, "DATABASE_URL"));
  return values.find(Boolean) ?? null;
}

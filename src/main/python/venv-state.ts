import { stat } from "node:fs/promises";
import { join } from "node:path";
import { guardedFolder } from "../fs/guarded-folder";
import installPackages from "./install-packages.py?raw";
import { VENV_DIR, venvPaths } from "./python-places";

/** Korvel has made the environment. One of the owner's own is trusted without any marker. */
const CREATED_MARKER = ".korvel-created";
/** An installation has begun. Its marker takes the other name when it ends well. */
const ATTEMPTED_MARKER = ".korvel-attempted";
const PACKAGES_OK_MARKER = ".korvel-packages-ok";
const INSTALLER = ".korvel-install.py";

/** What tells which packages an app needs. */
export const MANIFESTS = ["requirements.txt", "pyproject.toml"];

/** Whether a project's Python environment holds the packages that the project asks for now. */
export async function venvReady(folder: string, platform: string): Promise<boolean> {
  const { dir, python } = venvPaths(folder, platform);
  if ((await changedAt(python)) === null) return false;

  const packagesOk = await changedAt(join(dir, PACKAGES_OK_MARKER));
  const attempted = await changedAt(join(dir, ATTEMPTED_MARKER));
  if (attempted !== null && (packagesOk === null || packagesOk < attempted)) return false;
  if (packagesOk === null) return (await changedAt(join(dir, CREATED_MARKER))) === null;

  const manifests = await Promise.all(MANIFESTS.map((name) => changedAt(join(folder, name))));
  return manifests.every((changed) => changed === null || changed <= packagesOk);
}

/**
 * Notes that an installation begins: one that is left half-way would otherwise pass for an environment
 * of the owner's own. Gives the program that installs the packages.
 */
export async function prepareVenvForSetup(folder: string, platform: string): Promise<string> {
  const project = guardedFolder(folder);
  const { dir } = venvPaths(folder, platform);
  /** In place of what is there, whose age would count. */
  const put = async (name: string, text: string) => {
    await project.remove(`${VENV_DIR}/${name}`);
    await project.write(`${VENV_DIR}/${name}`, text);
  };
  if ((await changedAt(dir)) === null) {
    await put(CREATED_MARKER, "");
    // Only newer Pythons keep their environments out of the history by themselves.
    await put(".gitignore", "*\n");
  }
  await project.remove(`${VENV_DIR}/${PACKAGES_OK_MARKER}`);
  await put(ATTEMPTED_MARKER, "");
  await put(INSTALLER, installPackages);
  return join(dir, INSTALLER);
}

async function changedAt(path: string): Promise<number | null> {
  try {
    return (await stat(path)).mtimeMs;
  } catch {
    return null;
  }
}

import { realpath } from "node:fs/promises";
import { basename, dirname, join, relative, resolve, sep } from "node:path";

/**
 * Where a file is within a project's folder, also one that is not there yet. Null when it is
 * outside, or behind a link that leads out.
 */
export async function containedPath(
  projectPath: string,
  candidate: string,
): Promise<string | null> {
  const folder = await realPathOf(projectPath);
  if (folder === null) return null;

  const path = resolve(projectPath, candidate);
  const holder = (await realPathOf(dirname(path))) ?? dirname(path);
  const inHolder = join(holder, basename(path));
  const file = (await realPathOf(inHolder)) ?? inHolder;
  const isInside = file === folder || file.startsWith(folder + sep);
  return isInside ? relative(folder, file).replaceAll(sep, "/") : null;
}

async function realPathOf(path: string): Promise<string | null> {
  return realpath(path).catch(() => null);
}

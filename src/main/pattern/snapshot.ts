import { join, resolve, sep } from "node:path";
import { readRegularTextFileSync } from "../fs/read-regular-text-file-sync";
import { presentNames } from "./present-names";

/** A project's folder as a check sees it. Paths are relative to it, with forward slashes. */
export type Snapshot = {
  /** What git keeps versions of. */
  tracked: string[];
  present: string[];
  /** False when there may be more than `present` tells. */
  complete: boolean;
  /** Null when the folder holds no such file. Fails when it does and the file cannot be read. */
  read: (name: string) => string | null;
};

type ListTrackedFiles = (folder: string) => Promise<string[]>;

export async function snapshotOf(
  folder: string,
  listTrackedFiles: ListTrackedFiles,
): Promise<Snapshot> {
  const [tracked, { names, complete }] = await Promise.all([
    listTrackedFiles(folder),
    presentNames(folder),
  ]);
  return { tracked, present: names, complete, read: (name) => readFileInFolder(folder, name) };
}

/** A file of the project may name any other, also outside its folder. */
function readFileInFolder(folder: string, name: string): string | null {
  const path = resolve(folder, name);
  return path.startsWith(join(resolve(folder), sep)) ? readRegularTextFileSync(path) : null;
}

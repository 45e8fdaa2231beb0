import { toText } from "./file-name";

/** A file that differs from the newest version, as git's status tells it. */
export type FileStatus = {
  /** Each character is one byte: a name can hold any. */
  path: string;
  /** What the newest version has there, as "mode id"; null when it has nothing. */
  kept: string | null;
  /** Git's index has something else than the newest version. */
  isStaged: boolean;
  /** The folder has something else than git's index. */
  isUnstaged: boolean;
  isThere: boolean;
  isRepository: boolean;
  /** Git could not bring two sides together, and has not been told of an end to it. */
  isInConflict: boolean;
};

export type FolderStatus = {
  /** Null when git is on none. */
  safeCopy: string | null;
  /** Null before the first version. */
  tip: string | null;
  files: FileStatus[];
};

/** Codes of index and folder, submodule, modes of version, index and folder, id of the version. */
const ORDINARY = /^1 (.)(.) (\S+) (\d+) \d+ (\d+) (\w+) \w+ (.+)$/s;
/** The same of a file that is still in conflict; "ours" is the version's. */
const UNMERGED = /^u (.)(.) (\S+) \d+ (\d+) \d+ (\d+) \w+ (\w+) \w+ (.+)$/s;
const NOTHING = "000000";

export function parseFolderStatus(output: string): FolderStatus {
  const lines = output.split("\0");
  const header = (name: string) =>
    lines.find((line) => line.startsWith(`# branch.${name} `))?.slice(`# branch.${name} `.length);
  const [tip, branch] = [header("oid") ?? "(initial)", header("head") ?? "(detached)"];
  return {
    tip: tip === "(initial)" ? null : tip,
    safeCopy: /^\((?:detached|unknown)\)$/.test(branch) ? null : toText(branch),
    files: lines.flatMap((line) => parseUntracked(line) ?? parseTracked(line) ?? []),
  };
}

function parseUntracked(line: string): FileStatus | null {
  if (!line.startsWith("? ")) return null;
  const isRepository = line.endsWith("/");
  const path = line.slice(2, isRepository ? -1 : undefined);
  const isNew = { kept: null, isStaged: false, isUnstaged: true, isThere: true };
  return { path, ...isNew, isRepository, isInConflict: false };
}

function parseTracked(line: string): FileStatus | null {
  const found = ORDINARY.exec(line) ?? UNMERGED.exec(line);
  if (!found) return null;
  const [, index, folder, submodule = "", mode, folderMode, id, path = ""] = found;
  // An ordinary file can have taken its place.
  const isRepository = submodule.startsWith("S") && folder !== "T";
  return {
    path,
    kept: mode === NOTHING ? null : `${mode} ${id}`,
    isStaged: index !== ".",
    // Of a repository inside, a version holds which one of its own versions it was on.
    isUnstaged: folder !== "." && (!isRepository || submodule.startsWith("SC")),
    isThere: folderMode !== NOTHING,
    isRepository,
    isInConflict: line.startsWith("u "),
  };
}

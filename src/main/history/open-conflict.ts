import { join } from "node:path";
import { readRegularTextFile } from "../fs/read-regular-text-file";
import { GIT_MAX_BUFFER } from "./exec-git";
import { toText } from "./file-name";
import type { Repository } from "./repository";

/** What still has to be settled, and the files that it is about. */
export type OpenConflict = {
  why: "main.team.stillInConflict" | "main.team.markersStill";
  files: string[];
};

/** A line with which git begins one side, or ends the other. The one in between is too ordinary. */
const MARKER = /^(?:<{7,}|>{7,})(?: |\r?$)/m;
/** So far git looks for a zero to tell what is no text. */
const LOOKED_INTO = 8000;

/**
 * Looks into the files that git could not bring together, and into others that may hold markers too.
 * Null when nothing in them tells of a conflict any more, whether or not git has been told.
 */
export async function findOpenConflict(
  repo: Repository,
  others: readonly string[] = [],
): Promise<OpenConflict | null> {
  const unmerged = await readUnmerged(repo);
  const canBeText = await Promise.all(
    unmerged.map(async ({ path, isTwoFiles }) => isTwoFiles && (await isText(repo, path))),
  );
  const unsettled = unmerged.filter((_, at) => !canBeText[at]).map(({ path }) => toText(path));
  if (unsettled.length > 0) return { why: "main.team.stillInConflict", files: unsettled };

  const marked: string[] = [];
  for (const path of new Set([...others, ...unmerged.map(({ path }) => path)])) {
    if (MARKER.test((await readText(repo, path)) ?? "")) marked.push(toText(path));
  }
  return marked.length > 0 ? { why: "main.team.markersStill", files: marked } : null;
}

/** Of a file in conflict git has up to three: the one that both began with, ours and theirs. */
async function readUnmerged(repo: Repository) {
  const entries = await repo.listing(["ls-files", "--unmerged", "-z"]);
  const stages = new Map<string, string[]>();
  for (const entry of entries.split("\0")) {
    const [, mode, stage, path] = /^(\d+) \w+ (\d)\t(.+)$/s.exec(entry) ?? [];
    if (path) stages.set(path, [...(stages.get(path) ?? []), `${mode} ${stage}`]);
  }
  return [...stages].map(([path, found]) => ({
    path,
    /** Both sides have one, and neither is a link or a repository. */
    isTwoFiles:
      ["2", "3"].every((stage) => found.some((one) => one.endsWith(` ${stage}`))) &&
      found.every((one) => /^100(?:644|755) /.test(one)),
  }));
}

async function isText(repo: Repository, path: string): Promise<boolean> {
  const text = await readText(repo, path);
  return text !== null && !text.slice(0, LOOKED_INTO).includes("\0");
}

/** Null for what is no ordinary file, or too big to look into. */
function readText({ root }: Repository, path: string): Promise<string | null> {
  return readRegularTextFile(join(root, toText(path)), GIT_MAX_BUFFER).catch(() => null);
}

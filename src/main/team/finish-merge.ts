import { join } from "node:path";
import { t } from "../../../shared/texts/lookup";
import { readRegularTextFile } from "../fs/read-regular-text-file";
import { whoseNameGoesOnIt } from "../history/commit-tree";
import { GIT_MAX_BUFFER } from "../history/exec-git";
import { toText } from "../history/file-name";
import { indexOf } from "../history/git-index";
import type { SavedBy } from "../history/keep";
import { isLeftOut } from "../history/left-out";
import { readFolder } from "../history/read-folder";
import type { Repository } from "../history/repository";
import { stageFolder } from "../history/stage-folder";
import { isMerging, unmergedFiles } from "./conflict";
import { mergeTitle } from "./merge-title";
import { TeamError } from "./team-error";
import { refuseUnsafeSettings } from "./unsafe-settings";

type FinishResult = { ok: true; sha: string } | { ok: false; why: string; files: string[] };

/** A line with which git begins one side, or ends the other. The one in between is too ordinary. */
const MARKER = /^(?:<{7,}|>{7,})(?: |\r?$)/m;
/** So far git looks for a zero to tell what is no text. */
const LOOKED_INTO = 8000;

/** Makes the version that ends a merge, once nothing in the folder tells of a conflict any more. */
export async function finishMerge(repo: Repository, by: SavedBy): Promise<FinishResult> {
  if (!(await isMerging(repo))) throw new TeamError("failed", t("main.team.noMergeGoingOn"));
  await refuseUnsafeSettings(repo, "merge");

  const unmerged = await readUnmerged(repo);
  const canBeText = await Promise.all(
    unmerged.map(async ({ path, isTwoFiles }) => isTwoFiles && (await isText(repo, path))),
  );
  const unsettled = unmerged.filter((_, at) => !canBeText[at]).map(({ path }) => path);
  if (unsettled.length > 0) return refusal("main.team.stillInConflict", unsettled);

  const texts = unmerged.map(({ path }) => path);
  const marked: string[] = [];
  for (const path of new Set([...(await changedTexts(repo)), ...texts])) {
    if (MARKER.test((await readText(repo, path)) ?? "")) marked.push(path);
  }
  if (marked.length > 0) return refusal("main.team.markersStill", marked);
  // No save takes them, so whoever solved them has to tell git.
  const leftOut = texts.filter(isLeftOut);
  if (leftOut.length > 0) return refusal("main.team.stillInConflict", leftOut);

  const { files } = await readFolder(repo);
  await stageFolder(
    repo,
    indexOf(repo),
    files.filter(({ path }) => !isLeftOut(path)),
  );
  const notStaged = await unmergedFiles(repo);
  if (notStaged.length > 0) return refusal("main.team.stillInConflict", notStaged);

  const message = ["-m", (await mergeTitle(repo)) || "Merge", "-m", `Saved-by: ${by}`];
  const quietly = ["-c", "maintenance.auto=false", "commit", "--quiet", "--no-edit"];
  const env = await whoseNameGoesOnIt(repo);
  await repo.git([...quietly, "--no-gpg-sign", ...message], { env });
  return { ok: true, sha: await repo.git(["rev-parse", "HEAD"]) };
}

function refusal(
  why: "main.team.stillInConflict" | "main.team.markersStill",
  paths: string[],
): FinishResult {
  const files = paths.map(toText);
  return { ok: false, why: t(why, { files: files.join(", ") }), files };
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

/** How the folder differs from the version that the merge began with. */
async function changedTexts(repo: Repository): Promise<string[]> {
  const args = ["diff", "--no-relative", "--no-ext-diff", "--no-textconv", "--no-renames"];
  const counted = await repo.listing([...args, "--numstat", "-z", "HEAD"]);
  return counted.split("\0").flatMap((line) => /^\d+\t\d+\t(.+)$/s.exec(line)?.[1] ?? []);
}

async function isText(repo: Repository, path: string): Promise<boolean> {
  const text = await readText(repo, path);
  return text !== null && !text.slice(0, LOOKED_INTO).includes("\0");
}

/** Null for what is no ordinary file, or too big to look into. */
function readText({ root }: Repository, path: string): Promise<string | null> {
  return readRegularTextFile(join(root, toText(path)), GIT_MAX_BUFFER).catch(() => null);
}

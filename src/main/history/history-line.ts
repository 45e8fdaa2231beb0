/*
 * Reads the line of versions that a folder is on and renames master to main where that is
 * possible. The current branch and its newest commit are asked for each time, but the log is read
 * again when that commit has changed; otherwise the list comes from the repository's memory. Both
 * the offer to rename and the rename itself rest on the same check.
 */
import type { HistoryLine, Version } from "../../../shared/contract/history";
import { t } from "../../../shared/texts/lookup";
import { hintError } from "../hint-error";
import { currentSafeCopy, currentVersion } from "./current-safe-copy";
import { toText } from "./file-name";
import type { HeldRepository, Repository } from "./repository";
import { shownTitle } from "./shown-title";
import { shortId } from "./version-id";

const LINE_LIMIT = 300;
/** Id, author, time, message, and a line for each file. */
const VERSION = /\0([^\0]*)\0([^\0]*)\0([^\0]*)\0([^\0]*)\0([^\0]*)/g;
/**
 * Has to fill a whole line of the message; other words after "Saved-by:" do not match and stay in
 * the description.
 */
const SAVED_BY = /^Saved-by: (owner|assistant|korvel)$/m;
const SAVERS = ["owner", "assistant", "korvel"] as const;

/** Asked every few seconds, when mostly nothing is new. */
export async function readLine(repo: Repository): Promise<HistoryLine> {
  const { memory } = repo;
  const [current, tip] = await Promise.all([currentSafeCopy(repo), currentVersion(repo)]);
  // The list and its tip are stored together once reading has succeeded, so a failed read leaves
  // the old pair and is tried again next time.
  if (tip && tip !== memory.tip) {
    Object.assign(memory, { versions: await readVersions(repo, tip), tip });
  }
  // Without a commit the remembered list is passed over, as it may belong to another branch.
  const versions = tip ? memory.versions : [];
  const rename = current === "master" ? await renameState(repo) : null;
  return { current, rename, versions, more: versions.length === LINE_LIMIT };
}

export async function renameToMain(repo: HeldRepository): Promise<void> {
  // Checked again at this moment, because an offer shown earlier may be out of date.
  const state = (await currentSafeCopy(repo)) === "master" ? await renameState(repo) : null;
  if (state === "has-remote") throw hintError(t("main.checkpoints.renameHasRemote"));
  if (!state) throw hintError(t("main.checkpoints.nothingToRename"));
  await repo.git(["branch", "-m", "master", "main"]);
}

async function renameState(repo: Repository): Promise<HistoryLine["rename"]> {
  const [main, remotes] = await Promise.all([
    repo.git(["for-each-ref", "refs/heads/main"]),
    repo.git(["remote"]),
  ]);
  // An existing main comes first: its name is taken, whether or not there are remotes.
  if (main) return null;
  return remotes ? "has-remote" : "offer";
}

async function readVersions(repo: Repository, tip: string): Promise<Version[]> {
  // No message can hold the zero character.
  const format = "--format=%x00%H%x00%an%x00%aI%x00%B%x00";
  // Following first parents alone leaves out the single commits of merged branches.
  const args = ["log", "--first-parent", `-${LINE_LIMIT}`, format, "--no-show-signature"];
  const log = await repo.listing([...args, "--name-only", "--find-renames", tip]);
  // The names of the files come after the last zero character of a version and run up to the first
  // one of the next.
  return Array.from(log.matchAll(VERSION), ([, sha = "", ...texts]) => {
    const [author = "", when = "", message = "", names = ""] = texts.map(toText);
    const savedBy = SAVED_BY.exec(message)?.[1];
    const [title = "", ...rest] = message.replace(SAVED_BY, "").trim().split("\n");
    return {
      sha,
      title: shownTitle(title) || shortId(sha),
      description: rest.join("\n").trim(),
      author: shownTitle(author),
      when,
      savedBy: SAVERS.find((saver) => saver === savedBy) ?? null,
      files: names.split("\n").filter(Boolean).length,
    };
  });
}

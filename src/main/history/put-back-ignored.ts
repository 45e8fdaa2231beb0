import { join } from "node:path";
import { differencesBetween, isLinkToRepository } from "./differences";
import { ifAny } from "./git-failures";
import type { Repository } from "./repository";
import { inScratchFolder } from "./scratch-folder";

/**
 * Puts back the files that git has taken out of the folder on the way from one version to another, and
 * that it is now told to ignore. A version from before that list had taken them in, such as pictures
 * that customers sent; they belong to the folder and not to a version.
 */
export async function putBackIgnored(repo: Repository, from: string, to: string): Promise<void> {
  const gone = (await differencesBetween(repo, from, to)).filter(
    ({ before, after }) => after === null && !isLinkToRepository(before),
  );
  if (gone.length === 0) return;
  const paths = gone.map(({ path }) => `${path}\0`).join("");
  const ask = ["check-ignore", "--no-index", "-z", "--stdin"];
  const ignored = await ifAny(repo.listing(ask, { input: paths }));
  if (!ignored) return;

  await inScratchFolder((folder) => {
    const these = ["--pathspec-from-file=-", "--pathspec-file-nul"];
    // Git's own index may be locked for the move.
    const env = { GIT_INDEX_FILE: join(folder, "index"), GIT_LITERAL_PATHSPECS: "1" };
    return repo.listing(["restore", "--worktree", `--source=${from}`, ...these], {
      input: ignored,
      env,
    });
  });
}

import { join } from "node:path";
import { describeError } from "../describe-error";
import { type Difference, isLinkToRepository } from "./differences";
import { foldersOf } from "./file-name";
import { ifAny } from "./git-failures";
import type { Repository } from "./repository";
import { inScratchFolder } from "./scratch-folder";

/**
 * Puts back the files that git has taken out of the folder on the way from one version to another, given
 * what differs between them, and that it is now told to ignore. A version from before that list had taken
 * them in, such as pictures that customers sent; they belong to the folder and not to a version.
 */
export async function putBackIgnored(
  repo: Repository,
  from: string,
  differences: readonly Difference[] | Promise<readonly Difference[]>,
): Promise<void> {
  try {
    await putBack(repo, from, await differences);
  } catch (cause) {
    // The move itself is done, and the version before it holds them.
    console.error("[korvel] could not put ignored files back", describeError(cause));
  }
}

async function putBack(
  repo: Repository,
  from: string,
  differences: readonly Difference[],
): Promise<void> {
  const taken = new Set(differences.flatMap(({ path, after }) => (after === null ? [] : path)));
  const gone = differences.filter(
    ({ path, before, after }) =>
      after === null &&
      !isLinkToRepository(before) &&
      // A file or a link can now stand where one of them was.
      !foldersOf(path).some((at) => taken.has(at)),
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

import { t } from "../../../shared/texts/lookup";
import { toText } from "../history/file-name";
import { saidBy } from "../history/git-failures";
import { valuesOf } from "../history/git-settings";
import { isLocalDatabaseFile } from "../history/left-out";
import type { Repository } from "../history/repository";
import { here, refuseOptionLike } from "./branch-names";
import type { GithubAddresses } from "./github-address";
import type { GithubConnection } from "./github-connection";
import { refuseUnlessSendable } from "./origin";
import { TeamError } from "./team-error";

/** "protected" takes changes by pull request only; "rejected" has versions that are not here yet. */
type SendOutcome = "pushed" | "protected" | "rejected";

const PROTECTED = /protected branch|GH006|pull request/i;
const REJECTED = /\[rejected\]|fetch first|non-fast-forward/i;

export async function send(
  repo: Repository,
  overNetwork: GithubConnection["overNetwork"],
  addresses: GithubAddresses,
  branch: string,
): Promise<SendOutcome> {
  const same = `${here(branch)}:${here(branch)}`;
  const settings = await repo.settings();
  const last = (key: string) => valuesOf(settings, `branch.${branch}.${key}`).at(-1);
  // It writes the folder's settings anew, which then have to be examined again.
  const follow = last("remote") === "origin" && last("merge") === here(branch) ? [] : ["-u"];
  try {
    await overNetwork(repo, ["push", "--no-recurse-submodules", ...follow, "origin", same], {
      refuse: (origin) => refuseUnlessSendable(origin, addresses),
    });
    return "pushed";
  } catch (cause) {
    const said = saidBy(cause);
    if (PROTECTED.test(said)) return "protected";
    if (REJECTED.test(said)) return "rejected";
    throw cause;
  }
}

/** The app's data must not leave with its versions, also where a later one no longer has it. */
export async function refuseLocalDataInSend(repo: Repository, branch: string): Promise<void> {
  refuseOptionLike(branch);
  const paths = await dataFilesToSend(repo, branch);
  if (paths.length === 0) return;
  const files = paths.join(", ");
  throw new TeamError("local-data", t("main.team.sentVersionsHoldData", { files }), {
    said: `The versions of ${branch} that GitHub does not have yet include these local data files: ${files}. They were saved before Korvel left data files out of every save. Nothing was sent.`,
  });
}

async function dataFilesToSend(repo: Repository, branch: string): Promise<string[]> {
  const args = ["log", "--format=", "--name-only", "-z", "--no-renames"];
  // Of a merge, what neither side had: the sides are looked at themselves.
  const newVersions = [
    "--diff-filter=d",
    "--no-show-signature",
    "-c",
    here(branch),
    "--not",
    "--remotes=origin",
  ];
  const files = await repo.listing(["-c", "log.showRoot=true", ...args, ...newVersions, "--"]);
  return [...new Set(files.split("\0"))].filter(isLocalDatabaseFile).map(toText).sort();
}

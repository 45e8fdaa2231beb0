/*
 * Puts the single git steps together into one object, whose calls give a result or fail with a
 * `TeamError`. Three wrappers carry the rules: `local` and `network` look up the repository from
 * the project's folder for each call and differ in how they explain a failure, while `writing`
 * takes a repository that the caller already holds. Fetching, sending and copying share one
 * connection, which is given the token.
 */
import type { Checkpoints } from "../history/checkpoints";
import { currentSafeCopy } from "../history/current-safe-copy";
import { clearLocks } from "../history/index-lock";
import type { HeldRepository, Repository } from "../history/repository";
import { refuseOptionLike } from "./branch-names";
import {
  counts,
  defaultBranch,
  endsWith,
  isOnSomeBranch,
  listBranches,
  localOnly,
  wentOnAfter,
} from "./branches";
import { moveToNewBranch, newBranch, setRemoteHead, switchTo } from "./change-branch";
import { abortMerge, incoming, readConflict, yours } from "./conflict";
import { type CopyNeeds, copyRepository } from "./copy-repository";
import { fetchOrigin } from "./fetch-origin";
import { finishMerge } from "./finish-merge";
import type { GithubAddresses } from "./github-address";
import { createGithubConnection } from "./github-connection";
import { myName, setIdentityIfMissing } from "./identity";
import { fastForward, mergeIn } from "./merge-in";
import { addOrigin, readOrigin } from "./origin";
import { refuseLocalDataInSend, send } from "./sending";
import { localErrorFrom, teamErrorFrom } from "./team-error";
import { hasUnsavedWork } from "./unsaved-work";

type Needs = CopyNeeds & {
  repository: Checkpoints["repository"];
  addresses: GithubAddresses;
  token: () => Promise<string | null>;
};
type Work<Args extends unknown[], Result> = (repo: Repository, ...args: Args) => Promise<Result>;
/**
 * The form for steps that change the folder. The caller brings the held repository, and nothing
 * here looks one up for it.
 */
type Writing<Args extends unknown[], Result> = (
  repo: HeldRepository,
  ...args: Args
) => Promise<Result>;

export type TeamGit = ReturnType<typeof createTeamGit>;

/**
 * All that team work does with a project's versions. Whatever fails does so with a `TeamError`. What
 * writes into the folder takes the repository that `checkpoints.writing` hands out.
 */
export function createTeamGit({ repository, addresses, token, ...copyNeeds }: Needs) {
  // The token goes in as a function and not as a value, so no token is fixed when this object is
  // made.
  const connection = createGithubConnection({ addresses, token });
  const { overNetwork } = connection;

  // Takes the explanation first and the step second. A step `(repo, ...args)` comes out as
  // `(projectDir, ...args)`: `local(counts)` is called with a folder in place of the repository.
  function failingAs(explain: (cause: unknown) => Error) {
    return <Args extends unknown[], Result>(work: Work<Args, Result>) =>
      async (projectDir: string, ...args: Args): Promise<Result> => {
        try {
          // Looking up the repository is inside the `try`, so a folder that is refused is
          // explained as well. Without the outer `await`, a step's rejection would leave
          // unexplained.
          return await work(await repository(projectDir), ...args);
        } catch (cause) {
          throw explain(cause);
        }
      };
  }
  const local = failingAs(localErrorFrom);
  function writing<Args extends unknown[], Result>(work: Writing<Args, Result>) {
    return async (repo: HeldRepository, ...args: Args): Promise<Result> => {
      try {
        // Git refuses to write where a lock file lies, so locks go before the step begins. `local`
        // and `network` don't do this.
        await clearLocks(repo);
        return await work(repo, ...args);
      } catch (cause) {
        throw localErrorFrom(cause);
      }
    };
  }
  // Tries the network phrases first and falls back to the local explanation. "Could not resolve
  // host" becomes `offline` here, while under `local` it would stay git's raw line.
  const network = failingAs(teamErrorFrom);

  // There is no project to look up before the copy exists, so this can't go through `network` and
  // explains its failures itself.
  async function clone(url: string, target: string, signal: AbortSignal): Promise<void> {
    try {
      await copyRepository({ ...copyNeeds, addresses, connection }, url, target, signal);
    } catch (cause) {
      throw teamErrorFrom(cause);
    }
  }

  return {
    remote: local((repo) => readOrigin(repo, addresses)),
    addOrigin: local((repo, url: string) => addOrigin(repo, addresses, url)),
    setRemoteHead: local(setRemoteHead),
    clone,
    setIdentityIfMissing: local(setIdentityIfMissing),
    myName: local(myName),

    fetchOrigin: network((repo, signal?: AbortSignal) => fetchOrigin(repo, overNetwork, signal)),
    refuseLocalDataInSend: local(refuseLocalDataInSend),
    push: network(async (repo, branch: string) => {
      // The order matters: the name reaches git only after it is known not to look like an option,
      // and the versions are searched for local data before `send` touches the network. Either
      // refusal throws and ends the push.
      refuseOptionLike(branch);
      await refuseLocalDataInSend(repo, branch);
      return send(repo, overNetwork, addresses, branch);
    }),

    currentBranch: local(currentSafeCopy),
    defaultBranch: local(defaultBranch),
    isOnSomeBranch: local(isOnSomeBranch),
    branches: local(listBranches),
    counts: local(counts),
    localOnly: local(localOnly),
    wentOnAfter: local(wentOnAfter),
    endsWith: local(endsWith),
    hasUnsavedWork: local(hasUnsavedWork),
    newBranch: writing(newBranch),
    moveToNewBranch: writing(moveToNewBranch),
    switchTo: writing(switchTo),

    fastForward: writing(fastForward),
    mergeIn: writing(mergeIn),
    conflict: local(readConflict),
    incoming: local(incoming),
    yours: local(yours),
    abortMerge: writing(abortMerge),
    finishMerge: writing(finishMerge),
  };
}

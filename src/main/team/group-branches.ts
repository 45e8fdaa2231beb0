import type { BranchRow, TeamBranches } from "../../../shared/contract/team";
import type { Pull, Review } from "../providers/pull-request";
import type { Branch } from "./branches";
import { pillFor, pullForBranch } from "./pull-state";

type Known = {
  branches: readonly Branch[];
  /** Null while GitHub can't be asked. */
  pulls: readonly Pull[] | null;
  /** By the number of the pull request, as far as anybody asked. */
  reviews: ReadonlyMap<number, readonly Review[]>;
  /** The owner's name in the versions of this folder. */
  me: string | null;
  shared: string;
  current: string;
  /** Owner and name on GitHub; null for what is not there. */
  repository: string | null;
};

/** The branches of the owner, of their team, and the one that all share. */
export function groupBranches(known: Known): TeamBranches {
  const { branches, pulls, reviews, me, shared, current, repository } = known;
  const groups: TeamBranches = { mine: [], team: [], shared: [], current };
  for (const branch of branches) {
    const { name, local, lastAuthor: author, lastWhen: when, ahead } = branch;
    const pull = pullForBranch(pulls ?? [], name, repository);
    const row: BranchRow = {
      name,
      author,
      when,
      notOnGitHub: repository === null ? 0 : ahead,
      pr: pulls ? pillFor(pull, (pull && reviews.get(pull.number)) ?? []) : "unknown",
      url: pull?.url ?? null,
    };
    const isMine = local || (me !== null && author === me);
    groups[name === shared ? "shared" : isMine ? "mine" : "team"].push(row);
  }
  return groups;
}

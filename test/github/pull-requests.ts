import type { Answer } from "../json-service";
import type { GitHosting } from "./git-hosting";
import { asOwner } from "./rest";

type Review = { user: string; state: string; body?: string; at: string };
type PullRequest = {
  number: number;
  repository: string;
  title: string;
  head: string;
  base: string;
  author: string;
  mergedAt: string | null;
  /** The branch can go on, or go away. */
  mergedVersion?: string;
  updatedAt: string;
  reviews: Review[];
  /** Why a rule of the team does not let it be merged. */
  blockedBecause: string | null;
  /** GitHub works out whether it can be merged once somebody has asked. */
  wasAsked: boolean;
};

const PATH = /^\/repos\/([^/]+\/[^/]+)\/pulls(?:\/(\d+)(?:\/(merge|reviews))?)?$/;

/** Pull requests on GitHub. Merging one really merges, in its repository. */
export function createPullRequests(hosting: GitHosting) {
  const pulls: PullRequest[] = [];

  const surface = asOwner(PATH, ({ method, path, body }, owner) => {
    const [, repository = "", number, about] = PATH.exec(path) ?? [];
    if (!hosting.exists(repository)) return notFound;
    if (number === undefined) {
      if (method === "POST") return create(repository, owner.login, body as NewPull);
      const all = pulls.filter((pull) => pull.repository === repository);
      all.sort((a, b) => b.updatedAt.localeCompare(a.updatedAt) || b.number - a.number);
      return { json: all.map(describe) };
    }
    const pull = pulls.find((one) => one.repository === repository && `${one.number}` === number);
    if (!pull) return notFound;
    if (about === "reviews") return { json: pull.reviews.map(describeReview) };
    if (about === "merge") return merge(pull, owner.login, body as { sha?: string });
    const answer = { ...describe(pull), ...mergeability(pull) };
    pull.wasAsked = true;
    return { json: answer };
  });

  type NewPull = { head: string; base: string; title: string };
  function create(repository: string, author: string, { head, base, title }: NewPull): Answer {
    const [from, into] = [head, base].map((branch) => hosting.versionOf(repository, branch));
    const isThere = pulls.some((pull) => pull.head === head && !pull.mergedAt);
    if (!from || !into || isThere || hosting.git(repository, "merge-base", from, into) === from) {
      const message = isThere
        ? `A pull request already exists for ${author}:${head}.`
        : `No commits between ${base} and ${head}`;
      const errors = [{ resource: "PullRequest", code: "custom", message }];
      return { status: 422, json: { message: "Validation Failed", errors } };
    }
    const pull: PullRequest = {
      number: pulls.length + 1,
      repository,
      title,
      head,
      base,
      author,
      mergedAt: null,
      updatedAt: new Date().toISOString(),
      reviews: [],
      blockedBecause: null,
      wasAsked: false,
    };
    pulls.push(pull);
    return { status: 201, json: describe(pull) };
  }

  function merge(pull: PullRequest, login: string, { sha }: { sha?: string }): Answer {
    const { repository, head, base, number } = pull;
    const [from = "", into = ""] = [head, base].map((name) => hosting.versionOf(repository, name));
    if (sha !== undefined && sha !== from) {
      const message = "Head branch was modified. Review and try the merge again.";
      return { status: 409, json: { message } };
    }
    const tree = mergedTree(pull);
    if (tree === null || pull.blockedBecause || pull.mergedAt) {
      const message = pull.blockedBecause ?? "Pull Request is not mergeable";
      return { status: 405, json: { message } };
    }
    const title = `Merge pull request #${number} from ${login}/${head}`;
    const parents = ["-p", into, "-p", from];
    const merged = hosting.git(repository, "commit-tree", tree, ...parents, "-m", title);
    hosting.git(repository, "update-ref", `refs/heads/${base}`, merged);
    pull.mergedAt = pull.updatedAt = new Date().toISOString();
    pull.mergedVersion = from;
    return { json: { sha: merged, merged: true, message: "Pull Request successfully merged" } };
  }

  /** Null in a conflict. */
  function mergedTree({ repository, head, base }: PullRequest): string | null {
    try {
      return hosting.git(repository, "merge-tree", "--write-tree", base, head);
    } catch {
      return null;
    }
  }

  function mergeability(pull: PullRequest) {
    if (!pull.wasAsked) return { mergeable: null, mergeable_state: "unknown" };
    const mergeable = mergedTree(pull) !== null;
    if (!mergeable) return { mergeable, mergeable_state: "dirty" };
    return { mergeable, mergeable_state: pull.blockedBecause ? "blocked" : "clean" };
  }

  const describe = (pull: PullRequest) => ({
    number: pull.number,
    title: pull.title,
    state: pull.mergedAt ? "closed" : "open",
    merged_at: pull.mergedAt,
    updated_at: pull.updatedAt,
    html_url: `https://github.com/${pull.repository}/pull/${pull.number}`,
    user: { login: pull.author },
    head: {
      ref: pull.head,
      sha: pull.mergedVersion ?? hosting.versionOf(pull.repository, pull.head),
      repo: { full_name: pull.repository },
    },
    base: { ref: pull.base },
  });

  return { pulls, surface };
}

const notFound: Answer = { status: 404, json: { message: "Not Found" } };

const describeReview = ({ user, state, body = "", at }: Review) => ({
  user: { login: user },
  state,
  body,
  submitted_at: at,
});

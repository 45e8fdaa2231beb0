/*
 * Puts a team's state, its branches and a merge conflict into plain text, often with the korvel
 * command that comes next. The functions only turn values into text: they ask nobody and keep
 * nothing, so a report is as fresh as the state it is given. `teamStatus` and `branchList` join
 * lists of lines, where an empty list drops its part. The sentences on conflicts and pull requests
 * are exported as well, so they can also be given alone.
 */
import type {
  BranchPill,
  BranchRow,
  PrState,
  TeamBranches,
  TeamState,
  VersionTitle,
} from "../../../shared/contract/team";

/** What the assistant reads is English, whatever language the owner speaks. */
const NOT_ON_GITHUB_YET =
  "This app isn't on GitHub yet. korvel put-on-github <name> puts it there as a private app.";
const NOT_A_GITHUB_COPY =
  "This app's online copy isn't on GitHub, so pull requests aren't available. Sync still brings changes in.";
const NOT_CONNECTED = "GitHub is not connected on this Mac. The owner connects it in Korvel.";

/**
 * The `Record` type demands words for each pill, so a new one without them doesn't compile.
 */
const PILL_WORDS: Record<BranchPill, string> = {
  none: "No pull request",
  unknown: "GitHub has not told of a pull request",
  review: "In review",
  changes: "Changes requested",
  approved: "Approved",
  merged: "Merged",
};

type Sides = { incoming: VersionTitle[]; yours: VersionTitle[] };

/** Why there can be no pull request; null when there can. */
export function notOnGithub({ remote, connected }: TeamState): string | null {
  // The place comes before the connection: an app that isn't on GitHub is told that first, even
  // when GitHub isn't connected either.
  if (remote === "none") return NOT_ON_GITHUB_YET;
  if (remote === "other") return NOT_A_GITHUB_COPY;
  return connected ? null : NOT_CONNECTED;
}

export function conflictSentence(files: readonly string[]): string {
  // The line break inside the template is part of the text, so the second line has to start at the
  // margin; indenting it would show.
  return `Merge conflict in: ${files.join(", ")}. Resolve every conflict marker keeping what both sides meant, check the app starts, then run korvel merge-done.
Run korvel team-status to see both sides. If you are not sure what either side meant, run korvel merge-abort and tell the owner in plain words.`;
}

export function prSentence(pr: PrState, state: TeamState): string {
  const { branch, defaultBranch: shared, problem } = state;
  switch (pr.kind) {
    case "none":
      // Comes before `isUnknown`, since on the shared branch it makes no difference whether GitHub
      // has answered. An empty `branch` gets past this test; `placeLines` doesn't ask for a
      // sentence then.
      if (branch === shared) {
        return `You are on ${shared}, which the whole team shares; pull requests are made from a branch (korvel branch <name>).`;
      }
      // `trim` takes away the space that is left at the end when `problem` is null.
      return pr.isUnknown
        ? `GitHub has not told yet whether this branch has a pull request. ${problem ?? ""}`.trim()
        : 'This branch has no pull request yet. Create one with korvel pr "<title>" "<description>".';
    case "waiting": {
      const { reviewers } = pr;
      const soFar = reviewers.length > 0 ? ` (reviewed so far by ${reviewers.join(", ")})` : "";
      return `Pull request #${pr.number} is waiting for review${soFar}: ${pr.url}`;
    }
    case "changes":
      return `Pull request #${pr.number}: ${pr.by} requested changes: "${pr.said}". Make them, save with korvel save, then korvel sync: ${pr.url}`;
    case "approved": {
      // `by` is null when there is nobody to name as the one who approved.
      const approval = pr.by === null ? "GitHub allows merging it" : `approved by ${pr.by}`;
      return `Pull request #${pr.number} is ${approval}. korvel merge-pr merges it when the owner wants it merged: ${pr.url}`;
    }
    case "blocked": {
      // Begins with its own space, so that leaving it out when there are no conflicts doesn't
      // leave two spaces before the address.
      const next = " Run korvel sync --with-main and resolve the merge conflict.";
      return `Pull request #${pr.number} can't be merged yet: ${pr.why}${pr.conflicts ? next : ""} ${pr.url}`;
    }
    case "merged":
      return `Pull request #${pr.number} is merged: ${pr.url}`;
  }
}

/** All that the owner's Versions screen tells of the team. */
export function teamStatus(state: TeamState, sides: Sides | null): string {
  const { branch, defaultBranch: shared, failure } = state;
  // An empty `branch` means that the folder is on none.
  const where = branch === "" ? "Not on a branch." : `On branch ${branch}.`;
  return [
    `${where} The branch the team shares is ${shared}.`,
    ...placeLines(state),
    ...conflictLines(state.conflict, sides),
    ...(state.problem === null ? [] : [`Last problem: ${state.problem}`]),
    ...(failure
      ? [
          `Last failure: ${failure.action}, at ${failure.at}.`,
          `Korvel said: ${failure.why}`,
          "Git/GitHub said:",
          ...failure.detail.split("\n").map((line) => `  ${line}`),
        ]
      : []),
    ...(state.checkedAt === null ? [] : [`GitHub last checked: ${state.checkedAt}`]),
  ].join("\n");
}

function placeLines(state: TeamState): string[] {
  const { remote, github, connected, branch, defaultBranch: shared, ahead, behind } = state;
  // With no online copy, counts and pull requests would say nothing, so this line stands alone.
  if (remote === "none") return [NOT_ON_GITHUB_YET];
  // On a branch `login` with `mainAhead` 3 and `main` shared, the line reads "main has 3
  // version(s) this branch does not". On the shared branch itself it is left out.
  const isBehindShared = branch !== "" && branch !== shared && state.mainAhead > 0;
  return [
    github ? `On GitHub: ${github.url}` : NOT_A_GITHUB_COPY,
    ...(github && !connected ? [NOT_CONNECTED] : []),
    github
      ? `${ahead} not on GitHub yet, ${behind} new on GitHub.`
      : `${ahead} not sent yet, ${behind} new online.`,
    ...(isBehindShared
      ? [
          `${shared} has ${state.mainAhead} version(s) this branch does not; korvel sync --with-main brings them in.`,
        ]
      : []),
    ...(github && branch !== "" ? [`Pull request: ${prSentence(state.pr, state)}`] : []),
  ];
}

function conflictLines(conflict: TeamState["conflict"], sides: Sides | null): string[] {
  if (!conflict) return [];
  const { files, from, into, person } = conflict;
  // Both names are equal when a branch takes in its own online versions, and "main into main"
  // would only puzzle.
  const what =
    from === into
      ? `Merge in progress: bringing in the latest on ${into} from ${person}.`
      : `Merge in progress: bringing ${from} into ${into} (latest version by ${person}).`;
  // With an empty `from` the first sentence would have a gap, so only the files are told. `sides`
  // as null leaves out both lists, while an empty side still shows its heading and "(none)".
  return [
    ...(from === "" ? [] : [what]),
    conflictSentence(files),
    ...(sides
      ? [
          ...sideLines("Their versions (being brought in):", sides.incoming),
          ...sideLines("Your versions:", sides.yours),
        ]
      : []),
  ];
}

function sideLines(heading: string, versions: readonly VersionTitle[]): string[] {
  // An empty `author` gives an empty string here, so the dash goes too: "Fix login" by nobody
  // becomes "  Fix login".
  const lines = versions.map(({ title, author }) => `  ${title}${author && ` — ${author}`}`);
  return [heading, ...(lines.length > 0 ? lines : ["  (none)"])];
}

export function branchList({ mine, team, shared, current }: TeamBranches): string {
  const line = ({ name, author, when, notOnGitHub, pr, url }: BranchRow) => {
    const notSent = notOnGitHub > 0 ? `, ${notOnGitHub} not on GitHub yet` : "";
    const page = url === null ? "" : ` ${url}`;
    // One character either way, which keeps the names below each other.
    const mark = name === current ? "*" : " ";
    // With 2 versions unsent and a pull request in review, the end of the line reads ", 2 not on
    // GitHub yet · In review", followed by the page's address if there is one.
    return `${mark} ${name} — ${author}, ${when}${notSent} · ${PILL_WORDS[pr]}${page}`;
  };
  // A heading stays even without branches, so an empty group can't be taken for one that was
  // forgotten.
  const group = (heading: string, rows: readonly BranchRow[]) => [
    heading,
    ...(rows.length > 0 ? rows.map(line) : ["  (none)"]),
  ];
  return [
    ...group("Yours:", mine),
    ...group("Your team:", team),
    ...group("Shared:", shared),
    "(* is the branch you are on)",
  ].join("\n");
}

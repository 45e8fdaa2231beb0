/*
 * Answers the assistant's team commands by calling TeamOps and putting the outcome into sentences
 * that also say what to do next. Each entry of commands pairs a schema for its arguments with a
 * handler. runTeamCommand looks up the entry, replies with the usage when the arguments don't fit,
 * and turns whatever a handler throws into a refusal. Refusals caused by an open merge go through
 * withTheConflict, which adds the files concerned.
 */
import { z } from "zod";
import type { TeamCommand } from "../../../shared/contract/assistant";
import { t } from "../../../shared/texts/lookup";
import { answer, nothing, taking, titleSchema } from "../assistant/command-arguments";
import { type CommandResult, type RunCommand, refusal } from "../assistant/command-result";
import { hintOf } from "../hint-error";
import { logFailure } from "../log-failure";
import { messageOf } from "../message-of";
import type { MovedToBranch } from "./change-branch";
import { GITHUB_NAME } from "./put-on-github";
import type { TeamOps } from "./team-ops";
import { branchList, conflictSentence, notOnGithub, prSentence, teamStatus } from "./team-report";
import { TEAM_USAGE } from "./team-usage";

const DESCRIPTION_MOST = 2000;
const SAVED_FIRST = "Unsaved work was saved first on the branch you were on.";
const FINISH_THE_MERGE_FIRST_EN = "A merge is in progress. Finish it or cancel it first.";

type Needs = {
  team: TeamOps;
  /** Fills the dialog in which the owner is about to create a pull request. */
  draft: (projectId: string, title: string, body: string) => void;
};

/**
 * Takes 1 to 100 characters. A name can't start with a dash, dot or slash, hold "..", "//" or
 * "/.", or end in a dot, a slash or ".lock". So menu/new passes, while menu/, a..b and a.lock
 * don't.
 */
const newBranch = z.tuple([
  z.string().regex(/^(?![-./])(?!.*(?:\.\.|\/\/|\/\.))[\w./-]{1,100}(?<![./]|\.lock)$/),
]);
/**
 * Looser than for a new branch, because a teammate may have named it: fix#12 passes. A leading
 * dash is refused, since git would read it as an option.
 */
const branch = z.tuple([z.string().regex(/^(?!-)[^\s\p{Cc}]{1,255}$/u)]);
/**
 * The description may be left out and is then empty. It is trimmed before it is measured, so
 * blanks at its ends don't count.
 */
const titleAndDescription = z.tuple([
  titleSchema,
  z.string().trim().max(DESCRIPTION_MOST).default(""),
]);
const place = z.tuple([
  z.string().regex(GITHUB_NAME),
  z
    .string()
    .regex(/^[A-Za-z0-9][A-Za-z0-9-]{0,38}$/)
    .optional(),
]);

/** The assistant works with the team through the same door as the owner. */
export function createTeamCommands({ team, draft }: Needs): RunCommand<TeamCommand> {
  async function withTheConflict(lead: string, projectId: string): Promise<CommandResult> {
    // This only adds help to a refusal that is already certain, so a failure here falls back to
    // pointing at team-status.
    const state = await team.teamState(projectId, false).catch(() => null);
    const files = state?.conflict?.files ?? [];
    const next =
      files.length > 0
        ? conflictSentence(files)
        : "Run korvel team-status to see the files and both sides.";
    return refusal(`${lead}\n${next}`);
  }

  // The merge is recognised by its sentence and not by a code. The sentence has to come from the
  // same text in the same language as this lookup, or the files are not added.
  const isOfMerge = (sentence: string | null) => sentence === t("main.team.finishTheMergeFirst");
  const refused = (sentence: string, projectId: string) =>
    isOfMerge(sentence) ? withTheConflict(sentence, projectId) : refusal(sentence);

  async function sync(projectId: string, withShared: boolean): Promise<CommandResult> {
    const result = await team.syncProject(projectId, withShared);
    switch (result.kind) {
      case "done":
        return answer(`Synced: brought in ${result.broughtIn}, sent ${result.sent}.`);
      case "conflict":
        return refusal(conflictSentence(result.files));
      case "protected": {
        // Read only to name the branch; if that fails, "main" is used and the advice is still
        // given.
        const state = await team.teamState(projectId, false).catch(() => null);
        const shared = state?.defaultBranch ?? "main";
        return refusal(
          `GitHub only takes changes to ${shared} through a pull request. Nothing was sent. Move them to a new branch with korvel move-to-branch <name>, then korvel sync and korvel pr.`,
        );
      }
      case "failed":
        return refused(result.why, projectId);
    }
  }

  const commands = {
    "team-status": taking(nothing, async (_, projectId: string) => {
      const state = await team.teamState(projectId, true);
      // The two sides are asked for only during a conflict, and the status is still given when
      // they can't be read.
      const sides = state.conflict && (await team.mergeSides(projectId).catch(() => null));
      return answer(teamStatus(state, sides));
    }),

    branches: taking(nothing, async (_, projectId: string) =>
      answer(branchList(await team.teamBranches(projectId))),
    ),

    sync: taking(
      z.union([nothing, z.tuple([z.literal("--with-main")])]),
      ([withShared], projectId: string) => sync(projectId, withShared !== undefined),
    ),

    branch: taking(newBranch, async ([name], projectId: string) => {
      const moved = await team.newBranchIn(projectId, name);
      // A result here means that work done on no branch was taken along; without one, the branch
      // began from the latest shared state.
      if (moved) return movedTo(name, moved);
      return answer(
        `Now on the new branch ${name}, started from the latest of the branch the team shares. ${SAVED_FIRST}`,
      );
    }),

    "move-to-branch": taking(newBranch, async ([name], projectId: string) =>
      movedTo(name, await team.moveToNewBranch(projectId, name)),
    ),

    switch: taking(branch, async ([name], projectId: string) => {
      await team.switchBranch(projectId, name);
      return answer(`Now on ${name}. ${SAVED_FIRST}`);
    }),

    pr: taking(titleAndDescription, async ([title, body], projectId: string) => {
      try {
        const { number, url } = await team.createPullRequest(projectId, title, body);
        return answer(
          `Pull request #${number} created: ${url}\nThe owner sees it on Versions. korvel pr-status says where it stands.`,
        );
      } catch (cause) {
        // Only the open merge is answered here, to say first that nothing was created. Other
        // errors go on to runTeamCommand.
        if (!isOfMerge(hintOf(cause))) throw cause;
        return withTheConflict(
          `No pull request was created: ${FINISH_THE_MERGE_FIRST_EN}`,
          projectId,
        );
      }
    }),

    "pr-status": taking(nothing, async (_, projectId: string) => {
      const state = await team.teamState(projectId, true);
      const why = notOnGithub(state);
      return why === null ? answer(prSentence(state.pr, state)) : refusal(why);
    }),

    "merge-pr": taking(nothing, async (_, projectId: string) => {
      const { merged, message } = await team.mergePullRequest(projectId);
      if (merged) return answer(message);
      return refusal(
        `${message} GitHub's rules are the team's: do not try another way. korvel pr-status says what it is waiting for.`,
      );
    }),

    "merge-done": taking(nothing, async (_, projectId: string) => {
      // ok speaks of the merge and why of what went wrong: not ok means the merge is still open,
      // ok without why means all is done, and ok with why means that the merge is saved but the
      // sync after it stopped.
      const { ok, why } = await team.finishMerge(projectId, "assistant");
      if (!ok) return refusal(why ?? TEAM_USAGE["merge-done"]);
      if (why === null) {
        return answer("The merge is finished and saved as your version, and Sync carried on.");
      }
      if (!isOfMerge(why)) {
        return answer(
          `The merge is finished and saved as your version, but Sync did not finish: ${why}`,
        );
      }
      // Reached when the merge is saved and the next sync is stopped by another one. The lead has
      // to say so, or the assistant might think its first solution was lost.
      const lead =
        "The merge is finished and saved as your version, but the Sync after it hit another merge conflict.";
      return withTheConflict(lead, projectId);
    }),

    "merge-abort": taking(nothing, async (_, projectId: string) => {
      if (!(await team.abortMerge(projectId))) return refusal("There is no merge to cancel.");
      return answer(
        "The merge is cancelled: every file is back exactly as it was before Sync. Tell the owner in plain words what clashed and why you stopped.",
      );
    }),

    "pr-draft": taking(titleAndDescription, ([title, body], projectId: string) => {
      draft(projectId, title, body);
      return answer(
        "Sent to the Create pull request dialog: if the owner has it open, it now shows this title and description. Nothing was created; the owner presses Create.",
      );
    }),

    "put-on-github": taking(place, async ([name, org = null], projectId: string) => {
      await team.putOnGitHub(projectId, name, org);
      // The app is on GitHub by now, so failing to read its address must not turn the answer into
      // a refusal.
      const state = await team.teamState(projectId, false).catch(() => null);
      const where = state?.github
        ? `This app is on GitHub now, as a private app: ${state.github.url}.`
        : "This app is on GitHub now, as a private app.";
      return answer(
        `${where} Its versions were sent. From now on korvel sync keeps it in step with the team.`,
      );
    }),
  };

  return async function runTeamCommand(command, args, _keep, projectId) {
    try {
      // A handler's result is missing when the arguments don't fit its schema, as with sync
      // --force, and the usage is given instead.
      return (await commands[command](args, projectId)) ?? refusal(TEAM_USAGE[command]);
    } catch (cause) {
      logFailure(`korvel ${command}`, cause);
      // A hint is preferred to the bare message. If the message is blank, the general sentence
      // below steps in, so a refusal is never empty.
      const sentence = hintOf(cause) ?? messageOf(cause).trim();
      return refused(sentence || "Korvel could not do that.", projectId);
    }
  };
}

/**
 * Shared by branch and move-to-branch. The sentence about the shared branch appears only if that
 * branch was really moved back.
 */
function movedTo(name: string, { shared, sharedMovedBack }: MovedToBranch): CommandResult {
  const back = sharedMovedBack ? ` ${shared} is back at GitHub's copy.` : "";
  return answer(`Moved your versions to ${name}.${back} Next: korvel sync, then korvel pr.`);
}

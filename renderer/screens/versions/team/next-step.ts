/*
 * Decides which single step the owner sees next, with its words and buttons. `nextStepFor` goes
 * through the conditions in order and returns at the first that fits, so later checks rely on
 * earlier ones having failed. What blocks everything comes first, then the remote and the
 * connection, then the shared branch, and last the pull request. Nothing is carried out here: a
 * button holds only the name of its press.
 */
import type { PrState, TeamState } from "../../../../shared/contract/team";
import { t } from "../../../../shared/texts/lookup";
import type { IconName } from "../../../widgets/icon-paths";
import { fixLabel } from "../../assistant/fix-label";

export type TeamPress =
  | "create-pr"
  | "open-github"
  | "ask-assistant-change"
  | "merge"
  | "bring-main-in"
  | "new-branch"
  | "abort-merge"
  | "ask-assistant-conflict"
  | "move-to-branch"
  | "connect-github"
  | "unlock-accounts"
  | "ask-github"
  | "put-on-github"
  | "sync";

/**
 * At most one action of a step is primary; the box that draws them uses that for its keys.
 */
type StepAction = { action: TeamPress; label: string; primary: boolean };
export type NextStep = {
  tone: "accent" | "attn" | "good";
  icon: IconName;
  say: string;
  /** Empty where one line says it all. */
  small: string;
  /**
   * In the order in which they are shown. Can be empty, as for a remote other than GitHub when the
   * shared branch is not ahead.
   */
  actions: StepAction[];
};
type Known = {
  /** The assistant was asked to settle the conflict. */
  isFixing: boolean;
  /** GitHub did not take the versions on the shared branch. */
  refusedMain: boolean;
  /**
   * Changes only the label of the buttons that ask the assistant, not which step is chosen.
   */
  isAssistantRunning: boolean;
  /** Git stands on an old version, where nothing can be saved. */
  isOnNoBranch: boolean;
  /** The keychain did not open, so nobody can tell whether GitHub is connected. */
  isVaultLocked: boolean;
};

const main = (action: TeamPress, label: string): StepAction => ({ action, label, primary: true });
const other = (action: TeamPress, label: string): StepAction => ({ action, label, primary: false });

/** What the owner does next with their team. The first that fits is it. Null until that is known. */
export function nextStepFor(state: TeamState, known: Known): NextStep | null {
  const { connected, remote, branch, defaultBranch: shared, behind, conflict } = state;
  const connect = main("connect-github", t("screens-more.team.connectGitHub"));
  const newBranch = main("new-branch", t("screens-more.team.newBranch"));

  // Before all else, so an open merge hides a refused push, a missing connection and the pull
  // request until it is settled or cancelled.
  if (conflict) return conflictStep(conflict, known);
  if (known.refusedMain) {
    return {
      tone: "attn",
      icon: "lock",
      say: t("screens-more.team.refused.say", { branch: shared }),
      small: t("screens-more.team.refused.small"),
      actions: [main("move-to-branch", t("screens-more.team.moveVersions"))],
    };
  }
  // Has to come before the checks on remote and connection: even without GitHub, a branch is
  // needed first.
  if (known.isOnNoBranch) {
    return {
      tone: "attn",
      icon: "branch",
      say: t("screens-more.branch.labelNone"),
      small: t("screens-more.team.main.small"),
      actions: [newBranch],
    };
  }
  // Must stand before the steps that offer to connect, because with a locked vault `connected`
  // being false does not prove that GitHub is not connected. A remote other than GitHub does not
  // need the vault here.
  if (known.isVaultLocked && !connected && remote !== "other") {
    return {
      tone: "attn",
      icon: "lock",
      say: t("components.recovery.vaultTitle"),
      small: t("main.vault.locked"),
      actions: [main("unlock-accounts", t("components.common.tryAgain"))],
    };
  }
  if (remote === "none" && !connected) {
    const say = t("screens-more.team.connectShare");
    return { tone: "accent", icon: "plug", say, small: "", actions: [connect] };
  }
  // Connected by now, as the check above has taken the other case.
  if (remote === "none") {
    return {
      tone: "accent",
      icon: "cloud-off",
      say: t("screens-more.team.notOnGitHub.say"),
      small: t("screens-more.team.notOnGitHub.small"),
      actions: [main("put-on-github", t("screens-more.team.putOnGitHub"))],
    };
  }
  // Before the check on the connection, so nobody is asked to connect GitHub for an app that is
  // shared elsewhere.
  if (remote === "other") {
    return {
      tone: "accent",
      icon: "globe",
      say: t("screens-more.team.other.say"),
      small: t("screens-more.team.other.small"),
      actions: mainHasMovedOn(state) ? [bringSharedIn(shared, false)] : [],
    };
  }
  // Signed out counts as not connected, even while `connected` is still true.
  if (!connected || state.signedOut) {
    return {
      tone: "accent",
      icon: "plug",
      say: t("screens-more.team.connectSync"),
      small: t("screens-more.team.needsGitHub"),
      actions: [connect],
    };
  }
  // Returns before the pull request is looked at, so from here on the branch is one of the owner's
  // own.
  if (branch === shared) {
    return {
      tone: "accent",
      icon: "branch",
      say: t("screens-more.team.main.say", { branch }),
      small:
        behind > 0
          ? t("screens-more.team.main.smallBehind", { count: behind })
          : t("screens-more.team.main.small"),
      actions: [newBranch],
    };
  }

  // Not knowing is different from having no pull request: offering to create one could be wrong.
  // Without a problem there is no step yet; with one, its text becomes the sentence, with a button
  // to ask again.
  if (state.pr.kind === "none" && state.pr.isUnknown) {
    if (state.problem === null) return null;
    const tryAgain = main("ask-github", t("components.common.tryAgain"));
    return { tone: "attn", icon: "cloud-off", say: state.problem, small: "", actions: [tryAgain] };
  }
  const step = prBoxAlone(state, state.pr, newBranch, known);
  // A blocked pull request may already offer this itself, as its primary button; adding it again
  // would show it twice.
  const offersIt = step.actions.some(({ action }) => action === "bring-main-in");
  // After a merge the branch has done its work, so a new branch is offered rather than the shared
  // one's latest, even when `mainAhead` is 1.
  if (state.pr.kind === "merged" || !mainHasMovedOn(state) || offersIt) return step;
  // With no pull request and `mainAhead` at 1, this gives "Create pull request" as primary and
  // then "Bring main's latest in" as secondary.
  return { ...step, actions: [...step.actions, bringSharedIn(shared, false)] };
}

function conflictStep(
  { files, person }: NonNullable<TeamState["conflict"]>,
  { isFixing, isAssistantRunning }: Known,
): NextStep {
  const cancel = other("abort-merge", t("screens-more.team.cancelMerge"));
  // While the assistant works there is no primary button, so it cannot be asked a second time; the
  // merge can still be cancelled.
  if (isFixing) {
    return {
      tone: "attn",
      icon: "sync",
      say: t("screens-more.team.fixing.say"),
      small: t("screens-more.team.fixing.small"),
      actions: [cancel],
    };
  }
  return {
    tone: "attn",
    icon: "warn",
    say: t("screens-more.team.conflict.say", { count: files.length }),
    small: t("screens-more.team.conflict.small", { person }),
    actions: [main("ask-assistant-conflict", fixLabel(isAssistantRunning)), cancel],
  };
}

/**
 * The step for the pull request alone. The caller adds the button for the shared branch's latest
 * where it fits, except for a blocked one, which is handled here.
 */
function prBoxAlone(
  { branch, defaultBranch: shared, mainAhead }: TeamState,
  pr: PrState,
  newBranch: StepAction,
  { isAssistantRunning }: Known,
): NextStep {
  const open = other("open-github", t("screens-more.team.openGitHub"));
  switch (pr.kind) {
    case "none":
      return {
        tone: "accent",
        icon: "pr",
        say: t("screens-more.team.prNone.say"),
        small: t("screens-more.team.prNone.small", { branch: shared }),
        actions: [main("create-pr", t("screens-more.team.createPr"))],
      };
    case "waiting":
      return {
        tone: "accent",
        icon: "eye",
        say: t("screens-more.team.prWaiting.say"),
        small: t("screens-more.team.prWaiting.small"),
        actions: [open],
      };
    case "changes": {
      // The press is the same either way; only the label tells that the assistant would have to be
      // started first.
      const ask = isAssistantRunning
        ? t("screens-more.team.askAssistant")
        : t("screens-more.team.startAsk");
      return {
        tone: "attn",
        icon: "chat",
        say: t("screens-more.team.prChanges.say", { by: pr.by }),
        small: t("screens-more.team.prChanges.small", { said: pr.said }),
        actions: [open, main("ask-assistant-change", ask)],
      };
    }
    case "approved":
      // Without a name in `by` the words say only that it is ready, so that no reviewer is made
      // up.
      return {
        tone: "good",
        icon: "check",
        say:
          pr.by === null
            ? t("screens-more.team.prApproved.ready")
            : t("screens-more.team.prApproved.by", { by: pr.by }),
        small:
          pr.by === null
            ? t("screens-more.team.prApproved.allows", { branch: shared })
            : t("screens-more.team.prApproved.puts", { branch, main: shared }),
        actions: [main("merge", t("screens-more.team.merge"))],
      };
    // Bringing the shared branch in is primary here whenever that branch is ahead, whatever the
    // reason for the block. With `mainAhead` at 0 only the link to GitHub is left.
    case "blocked":
      return {
        tone: "accent",
        icon: "eye",
        say: pr.why,
        small: "",
        actions: mainAhead > 0 ? [open, bringSharedIn(shared, true)] : [open],
      };
    case "merged":
      return {
        tone: "good",
        icon: "check",
        say: t("screens-more.team.prMerged.say", { branch: shared }),
        small: t("screens-more.team.prMerged.small"),
        actions: [newBranch],
      };
  }
}

function bringSharedIn(branch: string, primary: boolean): StepAction {
  const label = t("screens-more.team.bringMainIn", { branch });
  return { action: "bring-main-in", label, primary };
}

/**
 * On the default branch itself this is false whatever the count. That matters for a remote other
 * than GitHub, whose step is chosen before the default branch is ruled out.
 */
function mainHasMovedOn({ branch, defaultBranch, mainAhead }: TeamState): boolean {
  return branch !== defaultBranch && mainAhead > 0;
}

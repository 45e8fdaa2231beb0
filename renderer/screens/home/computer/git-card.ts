/*
 * Chooses the card about git, both when looking at what the app still lacks and after the system
 * was asked for git. The first path weighs git together with the app's packages; the second
 * combines the outcome of the request with the latest readiness. On Windows, cards for a git that
 * can't be asked for also send the user to fetch it.
 */
import type { GitAskOutcome, GitReadiness } from "../../../../shared/contract/git-setup";
import type { ProjectScriptsResult } from "../../../../shared/contract/run";
import { getPlatform, t, tp } from "../../../../shared/texts/lookup";
import type { Known } from "../../../known-fact";
import { areDependenciesMissing } from "../run-summary";
import { lookAgain, note, type SetupCard, SILENT, sendForGit } from "./setup-card";

/** What is missing once the app's own runtime is there: git, and the app's own parts. */
export function whatElseIsMissing(
  git: Known<GitReadiness>,
  scripts: Known<ProjectScriptsResult>,
): SetupCard {
  // Stays silent until both answers are in, so that a card about one lack is not soon replaced by
  // a card about two.
  if (git === undefined || scripts === undefined || scripts === "unknown") return SILENT;
  if (git === "unknown") return lookAgain(t("home.setup.git.unknown"));

  const lacksParts = areDependenciesMissing(scripts);
  switch (git.state) {
    case "unknown":
      return lookAgain(t("home.setup.git.unknown"), git.detail);
    case "no-git-bash":
      return sendForGit(note(t("home.setup.git.noGitBash")));
    case "ready":
      return lacksParts ? note(t("home.setup.partsMissing")) : SILENT;
    case "can-ask":
    case "cannot-ask":
      // Missing parts change the card to a plain note without a button, even where git could be
      // asked for.
      if (lacksParts) return note(t("home.setup.git.andParts"));
      return git.state === "can-ask" ? askForGit() : withoutGit();
  }
}

function askForGit(): SetupCard {
  return {
    ...note(tp("home.setup.git.offer")),
    button: { label: tp("home.setup.button.getGit"), action: "ask-for-git" },
  };
}

function withoutGit(): SetupCard {
  const card = note(tp("home.setup.git.notOursToFetch"));
  return getPlatform() === "win32" ? sendForGit(card) : card;
}

/** How it went when the system was asked for git. */
export function cardForGitAsk(outcome: GitAskOutcome, git: Known<GitReadiness>): SetupCard {
  const isWindows = getPlatform() === "win32";
  // Git may have become ready after the outcome was stored, so this overrules "not-finished" and
  // "cannot-ask" below.
  const hasArrived = git !== undefined && git !== "unknown" && git.state === "ready";
  if (outcome.state === "nothing-to-ask") return note(t("home.setup.git.wasAlreadyHere"));
  if (outcome.state === "ready" || hasArrived) return note(tp("home.setup.git.arrived"));
  if (outcome.state === "not-finished") {
    return { ...lookAgain(tp("home.setup.git.notFinished")), waitingForGit: isWindows };
  }
  const card = { ...note(tp("home.setup.git.couldNotAsk")), technical: outcome.detail };
  return isWindows ? sendForGit(card) : card;
}

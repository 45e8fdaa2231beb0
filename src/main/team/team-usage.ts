import type { TeamCommand } from "../../../shared/contract/assistant";

/** What the assistant reads when it gives a command the wrong arguments. */
export const TEAM_USAGE: Record<TeamCommand, string> = {
  "team-status":
    "korvel team-status — what the owner's Versions tab shows: the branch, the branch the team shares, how many versions are not on GitHub yet and how many are new on GitHub, the pull request in words, any merge conflict, the last problem, and the last failure with git's or GitHub's own words. Changes nothing",
  branches:
    "korvel branches — the branch menu: Yours, Your team and Shared, each branch with who last saved on it, how many of its versions are not on GitHub yet, and its pull request (No pull request, In review, Changes requested, Approved, Merged). Changes nothing",
  sync: "korvel sync [--with-main] — saves unsaved work, brings in what the team sent to this branch, and sends this branch's versions to GitHub (on other hosts Sync only brings changes in). --with-main also brings in the latest of the branch the team shares. Never forces. A merge conflict stops it before anything is sent",
  branch:
    "korvel branch <name> — saves unsaved work, then starts a new branch from the latest of the branch the team shares and moves onto it. Letters, numbers, dots, dashes and slashes, at most 100 characters",
  "move-to-branch":
    "korvel move-to-branch <name> — after GitHub refused a sync to the branch the team shares: saves unsaved work, starts a new branch WHERE THE WORK STANDS (the refused versions come with it) and moves onto it; when run from the shared branch, also puts the shared branch back at GitHub's copy. Nothing is lost. Then korvel sync and korvel pr",
  switch:
    "korvel switch <branch> — saves unsaved work, then moves onto that branch (yours or a teammate's, from korvel branches)",
  pr: 'korvel pr "<title>" "<description>" — sends this branch, then creates its pull request into the branch the team shares. The title is one line, at most 72 characters; the description (a second quoted argument, at most 2,000 characters) says what changed for the owner',
  "pr-status":
    "korvel pr-status — this branch's pull request in one line: none, waiting for review, changes requested (and what was said), approved, blocked (and GitHub's reason) or merged",
  "merge-pr":
    "korvel merge-pr — asks GitHub to merge this branch's pull request. GitHub decides by the team's own rules; when it refuses, its reason comes back and nothing else is tried",
  "merge-done":
    "korvel merge-done — after a merge conflict: finishes the merge once every conflict marker is gone and every file is resolved, saves it as your version, and carries on with Sync",
  "merge-abort":
    "korvel merge-abort — cancels a merge that conflicted: every file goes back exactly as it was before Sync",
  "pr-draft":
    'korvel pr-draft "<title>" "<description>" — fills the owner\'s open Create pull request dialog with a title (one line, at most 72 characters) and a description (at most 2,000 characters). Creates nothing; the owner presses Create',
  "put-on-github":
    "korvel put-on-github <name> [organisation] — puts this app on GitHub as a new PRIVATE app under that name (letters, numbers, dots, dashes and underscores), on the owner's own account or on one of their organisations, and sends its versions there",
};

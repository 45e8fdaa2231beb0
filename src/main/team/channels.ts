/*
 * Ties each channel of the team's contract to the operation that answers it. A handler unpacks the
 * one message object into the arguments that TeamOps takes, and either passes the result on or,
 * where only success matters, waits for the operation and answers with done. A failure rejects
 * before done is reached, so it is never told as success.
 */
import { done } from "../../../shared/contract/answers";
import {
  teamAbortMergeChannel,
  teamBranchesChannel,
  teamCreatePrChannel,
  teamFinishMergeChannel,
  teamMergePrChannel,
  teamMergeSidesChannel,
  teamMoveToBranchChannel,
  teamNewBranchChannel,
  teamOpenFromGitHubChannel,
  teamOrgsChannel,
  teamPutOnGitHubChannel,
  teamStateChannel,
  teamSwitchChannel,
  teamSyncChannel,
} from "../../../shared/contract/team";
import type { Registry } from "../ipc/registry";
import type { OpenFromGithub } from "./open-from-github";
import type { TeamOps } from "./team-ops";

export function registerTeam(
  { register }: Registry,
  team: TeamOps,
  openFromGithub: OpenFromGithub,
): void {
  register(teamOpenFromGitHubChannel, openFromGithub.open);
  register(teamStateChannel, ({ projectId, fetch }) => team.teamState(projectId, fetch));
  register(teamBranchesChannel, ({ projectId }) => team.teamBranches(projectId));
  register(teamMergeSidesChannel, ({ projectId }) => team.mergeSides(projectId));
  // Handed over without its object, so orgs cannot count on "this" being team.
  register(teamOrgsChannel, team.orgs);

  register(teamSyncChannel, ({ projectId, withMain }) => team.syncProject(projectId, withMain));
  register(teamPutOnGitHubChannel, async ({ projectId, name, org }) => {
    await team.putOnGitHub(projectId, name, org);
    return done;
  });
  register(teamNewBranchChannel, async ({ projectId, name }) => {
    await team.newBranchIn(projectId, name);
    return done;
  });
  // The result is spread last, so its fields win over those of done with the same name.
  register(teamMoveToBranchChannel, async ({ projectId, name }) => ({
    ...done,
    ...(await team.moveToNewBranch(projectId, name)),
  }));
  register(teamSwitchChannel, async ({ projectId, name }) => {
    await team.switchBranch(projectId, name);
    return done;
  });
  register(teamCreatePrChannel, ({ projectId, title, body }) =>
    team.createPullRequest(projectId, title, body),
  );
  register(teamMergePrChannel, ({ projectId }) => team.mergePullRequest(projectId));
  // What the operation resolves to is dropped; the answer is an empty object.
  register(teamAbortMergeChannel, async ({ projectId }) => {
    await team.abortMerge(projectId);
    return {};
  });
  // "owner" is fixed here, so a message cannot choose it.
  register(teamFinishMergeChannel, ({ projectId }) => team.finishMerge(projectId, "owner"));
}

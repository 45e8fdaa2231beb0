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
import type { TeamOperations } from "./team-operations";

export function registerTeam(
  { register }: Registry,
  team: TeamOperations,
  openFromGithub: OpenFromGithub,
): void {
  register(teamOpenFromGitHubChannel, openFromGithub.open);
  register(teamStateChannel, ({ projectId, fetch }) => team.state(projectId, fetch));
  register(teamBranchesChannel, ({ projectId }) => team.branches(projectId));
  register(teamMergeSidesChannel, ({ projectId }) => team.mergeSides(projectId));
  register(teamOrgsChannel, team.orgs);

  register(teamSyncChannel, ({ projectId, withMain }) => team.sync(projectId, withMain));
  register(teamPutOnGitHubChannel, async ({ projectId, name, org }) => {
    await team.putOnGithub(projectId, name, org);
    return done;
  });
  register(teamNewBranchChannel, async ({ projectId, name }) => {
    await team.newBranch(projectId, name);
    return done;
  });
  register(teamMoveToBranchChannel, async ({ projectId, name }) => ({
    ...done,
    ...(await team.moveToNewBranch(projectId, name)),
  }));
  register(teamSwitchChannel, async ({ projectId, name }) => {
    await team.switchTo(projectId, name);
    return done;
  });
  register(teamCreatePrChannel, ({ projectId, title, body }) =>
    team.createPullRequest(projectId, title, body),
  );
  register(teamMergePrChannel, ({ projectId }) => team.mergePullRequest(projectId));
  register(teamAbortMergeChannel, async ({ projectId }) => {
    await team.abortMerge(projectId);
    return {};
  });
  register(teamFinishMergeChannel, ({ projectId }) => team.finishMerge(projectId, "owner"));
}

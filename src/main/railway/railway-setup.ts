import type { z } from "zod";
import type { PatternReport } from "../../../shared/contract/pattern";
import { placeNameSchema } from "../../../shared/contract/places";
import type {
  RailwayConfigPlanResult,
  RailwayRecordedProjectStatus,
  RailwaySetupApplyResult,
  RailwaySetupStatus,
  railwaySetupProgressEvent,
} from "../../../shared/contract/railway-setup";
import type { RailwayKeys } from "../credentials/railway-keys";
import { joining } from "../joining";
import type { OwnersEnvironment } from "../node/owners-environment";
import type { ProjectStore } from "../projects/project-store";
import { forgetWhatPlacesRun } from "../promote/deployments-record";
import { ProviderError } from "../providers/provider-error";
import type { Turns } from "../turns";
import { createUnfinishedWork } from "../unfinished-work";
import { withBadKeyForgotten } from "./key-reach";
import { setupTaken } from "./known-setup";
import { makePlaces } from "./make-places";
import { prepareSetup, railwayProjectOf } from "./prepare-setup";
import type { RailwayClient } from "./railway-client";
import { linkTo } from "./railway-names";
import type { RailwayTool } from "./railway-tool";
import { checkRecordedProject } from "./recorded-project";
import { createRunStep } from "./setup-step";

type Needs = {
  projectStore: Pick<ProjectStore, "get" | "require" | "list" | "update">;
  keys: RailwayKeys;
  clientFor: (projectId: string) => RailwayClient;
  toolFor: (projectId: string) => RailwayTool;
  ownersEnvironment: OwnersEnvironment;
  checkPattern: (projectId: string) => Promise<PatternReport>;
  /** What a project's folder is linked to, and what is done with it there, is one turn of the project. */
  inTurn: Turns;
  report: (progress: z.infer<typeof railwaySetupProgressEvent.payload>) => void;
};
type Project = { projectId: string };
type Prepared = Project & { railwayProjectId: string; workspaceId: string };

export type RailwaySetup = ReturnType<typeof createRailwaySetup>;

/** Makes Dev and Live for a project, in two halves with the owner's word in between. */
export function createRailwaySetup(needs: Needs) {
  const { projectStore, keys, clientFor, toolFor, ownersEnvironment, checkPattern, inTurn } = needs;
  const { toItsEnd, whenDone } = createUnfinishedWork();

  /** Whether a setup can begin. */
  async function status({ projectId }: Project): Promise<RailwaySetupStatus> {
    if (!(await keys.has(projectId))) return { state: "not-connected" };
    const answer = await toolFor(projectId).whoami(process.cwd());
    if (answer.state === "ok") return { state: "ready" };
    if (answer.state !== "failed") return answer;
    // Without a network no key works, and another one would not help.
    await clientFor(projectId).projects().catch(passOnTrouble);
    return { state: "not-connected" };
  }

  async function recordedProjectStatus({
    projectId,
  }: Project): Promise<RailwayRecordedProjectStatus> {
    const recorded = (await projectStore.get(projectId))?.railwayProject;
    if (!recorded) return { state: "nothing-recorded" };
    await keys.has(projectId);
    return checkRecordedProject(clientFor(projectId), recorded.projectId);
  }

  const begin = joining(({ projectId }: Project) =>
    inTurn(projectId, async () =>
      prepareSetup({
        ...(await partsFor(projectId)),
        ownersEnvironment,
        hasKey: () => keys.has(projectId, true),
        projectStore,
        toItsEnd,
      }),
    ),
  );

  /** What Railway would make for Live. */
  function plan({ projectId }: Project): Promise<RailwayConfigPlanResult> {
    return inTurn(projectId, async () => {
      const { project, tool } = await partsFor(projectId);
      const railwayProjectId = railwayProjectOf(project);
      if (railwayProjectId !== null) {
        // Since the first half, a send may have linked the folder to Dev.
        const link = await tool.link(project.localPath, linkTo("live", railwayProjectId));
        if (link.state !== "ok") return link;
      }
      return tool.configPlan(project.localPath);
    });
  }

  const apply = joining((prepared: Prepared) => {
    const { projectId } = prepared;
    const forgetKey = () => keys.forget(projectId);
    return inTurn(projectId, () => withBadKeyForgotten(forgetKey, () => makeBoth(prepared)));
  });

  async function makeBoth(prepared: Prepared): Promise<RailwaySetupApplyResult> {
    const { projectId, railwayProjectId, workspaceId } = prepared;
    const parts = await partsFor(projectId);
    const { project } = parts;
    const taken = await setupTaken(project.localPath);
    const made = await makePlaces({ ...parts, railwayProjectId });
    if (made.state === "failed") return made;

    const { live, dev } = made;
    const newPlaces = placeNameSchema.options.filter((place) => {
      const [before, now] = [project[place], made[place]];
      return before?.environmentId !== now.environmentId || before.serviceId !== now.serviceId;
    });
    await forgetWhatPlacesRun(project.localPath, newPlaces);
    await projectStore.update(projectId, {
      railwaySetupStarted: null,
      railwayFileTaken: taken,
      railwayProject: { projectId: railwayProjectId, workspaceId },
      live,
      dev,
    });
    return { state: "done", live, dev };
  }

  async function partsFor(projectId: string) {
    const project = await projectStore.require(projectId);
    return {
      project,
      client: clientFor(projectId),
      tool: toolFor(projectId),
      checkPattern: () => checkPattern(projectId),
      runStep: createRunStep((step, status) => needs.report({ projectId, step, status })),
    };
  }

  return {
    status,
    recordedProjectStatus,
    begin,
    plan,
    apply,
    quit: whenDone,
  };
}

function passOnTrouble(cause: unknown): void {
  if (cause instanceof ProviderError && !cause.isRefusedToken) throw cause;
}

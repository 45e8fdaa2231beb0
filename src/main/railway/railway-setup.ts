/*
 * Connects a project's stores, keys and Railway tools to the steps that check, begin, preview and
 * make its Dev and Live. The status questions run outside a turn, while beginning, previewing and
 * applying each run inside `inTurn` under the project's id. The Railway project and workspace ids
 * reach the second half as its input, and what that half made is recorded only after it succeeded.
 * Each call gathers its project, client and tool afresh through `depsFor`.
 */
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
import { applyRailwaySetup } from "./apply-railway-setup";
import { beginRailwaySetup, projectToReuse } from "./begin-railway-setup";
import { withBadKeyForgotten } from "./key-reach";
import { setupTaken } from "./known-setup";
import type { RailwayCli } from "./railway-cli";
import type { RailwayClient } from "./railway-client";
import { linkTo } from "./railway-names";
import { checkRecordedProject } from "./recorded-project";
import { createRunStep } from "./setup-step";

type Needs = {
  projectStore: Pick<ProjectStore, "get" | "require" | "list" | "update">;
  keys: RailwayKeys;
  clientFor: (projectId: string) => RailwayClient;
  railwayCliFor: (projectId: string) => RailwayCli;
  ownersEnvironment: OwnersEnvironment;
  checkPattern: (projectId: string) => Promise<PatternReport>;
  /** What a project's folder is linked to, and what is done with it there, is one turn of the project. */
  inTurn: Turns;
  emitProgress: (progress: z.infer<typeof railwaySetupProgressEvent.payload>) => void;
};
type Project = { projectId: string };
/**
 * The second half takes both Railway ids from here, not from the `railwayProject` in the store.
 */
type Prepared = Project & { railwayProjectId: string; workspaceId: string };

export type RailwaySetup = ReturnType<typeof createRailwaySetup>;

/** Makes Dev and Live for a project, in two halves with the owner's word in between. */
export function createRailwaySetup(needs: Needs) {
  const { projectStore, keys, clientFor, railwayCliFor, ownersEnvironment, checkPattern, inTurn } =
    needs;
  const { toItsEnd, whenDone } = createUnfinishedWork();

  /** Whether a setup can begin. */
  async function railwaySetupStatus({ projectId }: Project): Promise<RailwaySetupStatus> {
    // Without a key the answer is known, so the command line tool is not run.
    if (!(await keys.has(projectId))) return { state: "not-connected" };
    const answer = await railwayCliFor(projectId).whoami(process.cwd());
    if (answer.state === "ok") return { state: "ready" };
    // States other than "ok" and "failed" already tell the owner what is wrong. A plain failure
    // does not, so Railway is asked a second question.
    if (answer.state !== "failed") return answer;
    // Without a network no key works, and another one would not help.
    await clientFor(projectId).projects().catch(passOnTrouble);
    // Reached when the projects could be listed after all, and when `passOnTrouble` let a refused
    // token go by.
    return { state: "not-connected" };
  }

  async function railwayRecordedProjectStatusFor({
    projectId,
  }: Project): Promise<RailwayRecordedProjectStatus> {
    // `get` rather than `require`: an unknown project counts as one with nothing recorded.
    const recorded = (await projectStore.get(projectId))?.railwayProject;
    if (!recorded) return { state: "nothing-recorded" };
    await keys.has(projectId);
    return checkRecordedProject(clientFor(projectId), recorded.projectId);
  }

  const beginRailwaySetupFor = joining(({ projectId }: Project) =>
    inTurn(projectId, async () =>
      beginRailwaySetup({
        ...(await depsFor(projectId)),
        ownersEnvironment,
        hasToken: () => keys.has(projectId, true),
        projectStore,
        toItsEnd,
      }),
    ),
  );

  /** What Railway would make for Live. */
  function railwayConfigPlanFor({ projectId }: Project): Promise<RailwayConfigPlanResult> {
    // The link and the plan share one turn, since the plan depends on what the folder is linked
    // to.
    return inTurn(projectId, async () => {
      const { project, tool } = await depsFor(projectId);
      const railwayProjectId = projectToReuse(project);
      if (railwayProjectId !== null) {
        // Since the first half, a send may have linked the folder to Dev.
        const link = await tool.link(project.localPath, linkTo("live", railwayProjectId));
        // A link that did not come about is the answer itself; a plan made now could be about
        // another place.
        if (link.state !== "ok") return link;
      }
      return tool.configPlan(project.localPath);
    });
  }

  const applyRailwaySetupFor = joining((prepared: Prepared) => {
    const { projectId } = prepared;
    const forgetKey = () => keys.forgetRailwayKeyFor(projectId);
    return inTurn(projectId, () => withBadKeyForgotten(forgetKey, () => makeBoth(prepared)));
  });

  // Makes both places on Railway, then brings the local records in line. A failed outcome returns
  // before either record is touched, so the project keeps its former places.
  async function makeBoth(prepared: Prepared): Promise<RailwaySetupApplyResult> {
    const { projectId, railwayProjectId, workspaceId } = prepared;
    const parts = await depsFor(projectId);
    const { project } = parts;
    // Asked before the work starts, so `railwayFileTaken` tells of the folder as it was then, not
    // of edits made meanwhile.
    const taken = await setupTaken(project.localPath);
    const made = await applyRailwaySetup({ ...parts, railwayProjectId });
    if (made.state === "failed") return made;

    const { live, dev } = made;
    // A place is new when either id differs: environment e1 with service s1 before and e1 with s2
    // now counts. A place never made has no `before`, so the first comparison is already true and
    // the second is not reached.
    const newPlaces = placeNameSchema.options.filter((place) => {
      const [before, now] = [project[place], made[place]];
      return before?.environmentId !== now.environmentId || before.serviceId !== now.serviceId;
    });
    // Comes before the update on purpose: should it fail, the store still holds the old ids and
    // the next try finds the same places new. The other way round, they would look unchanged and
    // keep their stale records.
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

  async function depsFor(projectId: string) {
    const project = await projectStore.require(projectId);
    return {
      project,
      client: clientFor(projectId),
      tool: railwayCliFor(projectId),
      // Binds the project's id, since the steps call this without arguments.
      checkPattern: () => checkPattern(projectId),
      runStep: createRunStep((step, status) => needs.emitProgress({ projectId, step, status })),
    };
  }

  return {
    railwaySetupStatus,
    railwayRecordedProjectStatusFor,
    beginRailwaySetupFor,
    railwayConfigPlanFor,
    applyRailwaySetupFor,
    quit: whenDone,
  };
}

/**
 * Rethrows provider trouble other than a refused token. Returning normally turns the rejection
 * into a plain result for the caller.
 */
function passOnTrouble(cause: unknown): void {
  if (cause instanceof ProviderError && !cause.isRefusedToken) throw cause;
}

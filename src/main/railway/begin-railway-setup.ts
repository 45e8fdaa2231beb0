/*
 * Prepares a project for Railway up to a linked Live, in named steps: find the workspace, write
 * the declaration, install its package, settle on a Railway project, link. Ends that the owner can
 * act on travel as `NotReady` inside the `StepFailed` of their step, and `beginRailwaySetup`
 * unpacks them into results. Most of the care goes into not making a second Railway project: a
 * remembered one, one that was sent to before and one whose creation went unanswered are each
 * looked for first.
 */
import { readdir } from "node:fs/promises";
import { join } from "node:path";
import { z } from "zod";
import type { PatternPartId, PatternReport } from "../../../shared/contract/pattern";
import type { KorvelProject } from "../../../shared/contract/projects";
import type { RailwaySetupBeginResult } from "../../../shared/contract/railway-setup";
import { t } from "../../../shared/texts/lookup";
import { hintError } from "../hint-error";
import { messageOf } from "../message-of";
import type { OwnersEnvironment } from "../node/owners-environment";
import type { ProjectStore } from "../projects/project-store";
import { readDeployments } from "../promote/deployments-record";
import { addPackageArgs, packageManagerFor } from "../run/package-manager";
import { type Declaration, RAILWAY_PACKAGE_NAME, writeIacFileAt } from "./declaration";
import { installRailwayPackageAt } from "./install-railway-package";
import { parseToolAnswer } from "./parse-tool-answer";
import { printedBy, type RailwayCli } from "./railway-cli";
import type { RailwayClient } from "./railway-client";
import { linkTo, RAILWAY_NAMES } from "./railway-names";
import { askWhetherProjectIsThere } from "./recorded-project";
import { setupGate } from "./setup-gate";
import { type RunStep, StepFailed } from "./setup-step";

const accountSchema = z.object({ workspaces: z.object({ id: z.string() }).array() });

/** An end that is no failure: the owner can do something about it. */
class NotReady extends Error {
  /**
   * The result travels whole, so that the catch in `beginRailwaySetup` can return it as it is; the
   * message is only its state.
   */
  constructor(readonly result: RailwaySetupBeginResult) {
    super(result.state);
  }
}

type Needs = {
  project: KorvelProject;
  client: RailwayClient;
  tool: RailwayCli;
  ownersEnvironment: OwnersEnvironment;
  hasToken: () => Promise<boolean>;
  checkPattern: () => Promise<PatternReport>;
  projectStore: Pick<ProjectStore, "list" | "update">;
  toItsEnd: <Result>(work: Promise<Result>) => Promise<Result>;
  runStep: RunStep;
};

/** The Railway project that is this app's, also while its setup has not come to its end. */
export function projectToReuse(project: KorvelProject): string | null {
  // A started setup goes before a finished one: started "a" and finished "b" gives "a". With
  // neither it is null.
  return (project.railwaySetupStarted ?? project.railwayProject)?.projectId ?? null;
}

/** The first half of a setup. It makes nothing that Railway bills for. */
export async function beginRailwaySetup(needs: Needs): Promise<RailwaySetupBeginResult> {
  const { project, tool, ownersEnvironment, runStep } = needs;
  const folder = project.localPath;
  try {
    // Comes first, so that without a usable account no file is written and no package installed.
    const workspaceId = await runStep("connection", () => findWorkspace(needs));
    const declaration = await runStep("scripts", () => declare(needs));
    await runStep("writeIacFile", () => writeIacFileAt(folder, declaration));
    await runStep("installPackage", async () => {
      // A Node app gets the package among its own, by its own package manager. A Python app
      // installs with npm inside `.railway`, from the package.json that the step before has
      // written, so these two steps can't change places.
      const isNode = declaration.stack === "node";
      const manager = isNode ? packageManagerFor(await readdir(folder)) : "npm";
      await installRailwayPackageAt(ownersEnvironment, {
        cwd: isNode ? folder : join(folder, ".railway"),
        manager,
        args: isNode ? addPackageArgs(manager, RAILWAY_PACKAGE_NAME) : ["install"],
      });
    });
    const railwayProjectId = await runStep("projectCreate", () =>
      reuseOrCreateProject(needs, workspaceId),
    );
    await runStep("link(live)", async () => {
      printedBy(await tool.link(folder, linkTo("live", railwayProjectId)));
    });
    return { state: "ready", workspaceId, railwayProjectId };
  } catch (error) {
    if (!(error instanceof StepFailed)) throw error;
    // A `NotReady` thrown within a step arrives as the cause of its `StepFailed`. Any other cause
    // is reported as that step's failure.
    return error.cause instanceof NotReady ? error.cause.result : error.outcome;
  }
}

async function findWorkspace({ project, tool, hasToken }: Needs): Promise<string> {
  if (!(await hasToken())) throw new NotReady({ state: "not-connected" });
  const answer = await tool.whoami(project.localPath);
  const failed = (detail: string) => new NotReady({ state: "failed", step: "whoami", detail });
  if (answer.state === "failed") throw failed(answer.detail);
  // The remaining states are results already and are passed on unchanged.
  if (answer.state !== "ok") throw new NotReady(answer);

  const account = parseToolAnswer(answer.stdout, accountSchema);
  if (!account) throw failed(t("main.setup.accountUnreadable"));
  // Only a single workspace leaves no choice to the owner. None at all ends here too, with a count
  // of 0, just as two end with a count of 2.
  const [workspace, ...others] = account.workspaces;
  if (workspace && others.length === 0) return workspace.id;
  throw new NotReady({ state: "ambiguous-workspace", count: account.workspaces.length });
}

/** How the app starts at Railway, and how it brings its database up to date there. */
async function declare({ project, checkPattern }: Needs): Promise<Declaration> {
  const notFollowed = (...parts: PatternPartId[]) =>
    new NotReady({ state: "pattern-not-followed", parts });
  const gate = await setupGate(checkPattern);
  if (gate.state === "not-following") throw notFollowed(...gate.parts);

  const { stack, data, startCommand, migrateCommand } = gate.report;
  const isPython = stack === "python";
  // For Python a missing start command is a part of the pattern not followed; for Node it has an
  // end of its own.
  if (!startCommand) {
    throw isPython ? notFollowed("starts") : new NotReady({ state: "no-start-script" });
  }
  // Stopping here keeps a null `preDeploy` for apps without data: the declaration would otherwise
  // leave out the database.
  if (data === "keeps-data" && !migrateCommand) throw notFollowed("migrate-command");
  return {
    stack: isPython ? "python" : "node",
    appName: project.name,
    start: startCommand,
    preDeploy: data === "keeps-data" ? migrateCommand : null,
  };
}

async function reuseOrCreateProject(needs: Needs, workspaceId: string): Promise<string> {
  const { project, client, toItsEnd } = needs;
  const rememberedProjectId = projectToReuse(project);
  if (rememberedProjectId !== null) {
    // Not being able to ask is no proof that the project is gone. Taking it for a no would make a
    // second one, so the setup ends instead.
    const isThere = await askWhetherProjectIsThere(client, rememberedProjectId).catch((cause) => {
      throw hintError(t("main.setup.projectUnchecked"), cause);
    });
    if (isThere) return rememberedProjectId;
  }
  return toItsEnd(createProject(needs, workspaceId));
}

/** Writes it down before anything else can fail: the next try would make a second one. */
async function createProject(needs: Needs, workspaceId: string): Promise<string> {
  const { project, client, projectStore } = needs;
  // Listed before anything is made, so that whatever turns up later beyond these ids can be told
  // apart.
  const there = await client.projects();
  const sentTo = await placesSentTo(needs, there);
  if (sentTo) {
    await projectStore.update(project.id, sentTo);
    return sentTo.railwaySetupStarted.projectId;
  }
  const unheard = await projectMadeUnheard(needs, there);
  if (!unheard) {
    // Written down before asking: with "a" and "b" there and the answer lost, the next try finds
    // "c" in neither this list nor the store, and can take it up. When such a project was found,
    // the earlier note is left alone until the update below clears it.
    const others = there.map(({ id }) => id);
    await projectStore.update(project.id, { railwayProjectAsked: { others } });
  }
  const { id } = unheard ?? (await client.projectCreate({ name: project.name, workspaceId }));
  // The id and the end of the asking go into one update, so the note is not cleared without the
  // project being remembered.
  const found = { railwaySetupStarted: { projectId: id }, railwayProjectAsked: null };
  await projectStore.update(project.id, found).catch((cause) => {
    throw hintError(t("main.setup.projectNotWrittenDown", { detail: messageOf(cause) }), cause);
  });
  return id;
}

/**
 * The Railway project of an app that was removed from the list and added again: what its folder says was
 * sent is there.
 */
async function placesSentTo({ project, client, projectStore }: Needs, there: { id: string }[]) {
  // One that can't be read proves nothing.
  const record = await readDeployments(project.localPath).catch(() => null);
  // Sends without an id fall out here, as an empty list adds nothing.
  const sent = [record?.dev, record?.live].flatMap((send) => send?.deploymentId ?? []);
  if (sent.length === 0) return null;
  // A project that an app in the list already uses is not up for adoption. Nulls from apps without
  // one match no id.
  const known = (await projectStore.list()).map(projectToReuse);
  for (const { id: projectId } of there.filter(({ id }) => !known.includes(id))) {
    const places = await placesOf(client, projectId);
    const newest = await Promise.all(places.map((place) => client.newestDeployment(place)));
    // One match in either place is enough. A project without both places has an empty list here
    // and is passed over.
    if (!newest.some((one) => one && sent.includes(one.id))) continue;
    // Relies on `placesOf` giving Live before Dev.
    const [live = null, dev = null] = places;
    return { railwaySetupStarted: { projectId }, live, dev };
  }
  return null;
}

/** Live and Dev, where a project has both as Korvel makes them. */
async function placesOf(client: RailwayClient, projectId: string) {
  const [environments, services] = await Promise.all([
    client.environments(projectId),
    client.services(projectId),
  ]);
  const serviceId = services.find(({ name }) => name === RAILWAY_NAMES.app)?.id;
  const names = [RAILWAY_NAMES.live.environment, RAILWAY_NAMES.dev.environment];
  // Keeps the order of `names`; a missing environment shortens the list, which the next check
  // notices.
  const ids = names.flatMap((name) => environments.find((one) => one.name === name)?.id ?? []);
  if (!serviceId || ids.length < names.length) return [];
  return ids.map((environmentId) => ({ environmentId, serviceId }));
}

/** Railway's answer to an earlier try may never have come, and the project be there all the same. */
async function projectMadeUnheard(
  { project, client, projectStore }: Needs,
  there: { id: string; name: string }[],
) {
  const { railwayProjectAsked: asked, name } = project;
  if (!asked) return null;
  // Leaves out what was there before the asking and what other apps have taken since.
  const known = [...asked.others, ...(await projectStore.list()).map(projectToReuse)];
  const made = there.find((one) => one.name === name && !known.includes(one.id));
  // The same name alone is not enough: a project that already has services is in use and is left
  // alone. If "a" was noted and both "a" and "b" are called "Bakery", "b" is taken only while it
  // is empty.
  return made && (await client.services(made.id)).length === 0 ? made : null;
}

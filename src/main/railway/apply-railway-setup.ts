/*
 * Brings Live and then Dev to what the folder declares, and gives back their ids and addresses.
 * `makeBoth` runs named steps strictly one after another, because the folder is linked to one
 * place at a time and an apply goes to whichever is linked. A step that fails ends the run: its
 * `StepFailed` becomes the returned outcome, and other errors are thrown on.
 */
import { z } from "zod";
import type { PatternReport } from "../../../shared/contract/pattern";
import type { KorvelProject, RailwayPlace } from "../../../shared/contract/projects";
import { t } from "../../../shared/texts/lookup";
import { hintError } from "../hint-error";
import { applyDeclaredShape } from "./apply-declared-shape";
import { parseToolAnswer } from "./parse-tool-answer";
import { printedBy, type RailwayCli } from "./railway-cli";
import type { RailwayClient } from "./railway-client";
import { linkTo, RAILWAY_NAMES } from "./railway-names";
import { setupGate } from "./setup-gate";
import { type RunStep, StepFailed } from "./setup-step";

/**
 * Takes the first non-empty text of `domain` and the first entry of `domains`: an empty `domain`
 * with `domains: ["shop"]` gives "shop". With neither it gives null, which `placeIn` turns into an
 * error.
 */
const domainSchema = z
  .object({ domain: z.unknown().optional(), domains: z.unknown().array().optional() })
  .transform(({ domain, domains }) => [domain, domains?.[0]].find(isText) ?? null);

type Needs = {
  project: KorvelProject;
  railwayProjectId: string;
  client: RailwayClient;
  tool: RailwayCli;
  checkPattern: () => Promise<PatternReport>;
  runStep: RunStep;
};
type MadePlace = RailwayPlace & { address: string | null };
type Made = { state: "done"; live: MadePlace; dev: MadePlace };

/** The second half of a setup: Live and Dev with what the declaration names, and their addresses. */
export async function applyRailwaySetup(needs: Needs): Promise<Made | StepFailed["outcome"]> {
  try {
    return await makeBoth(needs);
  } catch (error) {
    if (error instanceof StepFailed) return error.outcome;
    throw error;
  }
}

async function makeBoth(needs: Needs): Promise<Made> {
  const { project, railwayProjectId: projectId, client, tool, checkPattern, runStep } = needs;
  const folder = project.localPath;
  const { live, dev, app } = RAILWAY_NAMES;

  // The gate is asked before the first apply, so a project that doesn't follow the pattern is
  // turned away with nothing changed at Railway by this run.
  await runStep("configApply(live)", async () => {
    const gate = await setupGate(checkPattern);
    if (gate.state !== "open") throw hintError(t("main.setup.patternNotFollowed"));
    // Since the first half, a send may have linked the folder to Dev.
    printedBy(await tool.link(folder, linkTo("live", projectId)));
    await applyOrFail(tool, folder);
  });
  await runStep("environmentNew", async () => {
    // A list that can't be read counts as empty, so making Dev is still tried. One that is there
    // already is kept, which lets a setup be repeated.
    const environmentsBefore = await client.environments(projectId).catch(() => []);
    if (environmentsBefore.some(({ name }) => name === dev.environment)) return;
    printedBy(await tool.environmentNew(folder, dev.environment));
  });
  await runStep("link(dev)", async () =>
    printedBy(await tool.link(folder, linkTo("dev", projectId))),
  );
  // Relies on the link made just before; without it the declaration would be applied to Live once
  // more.
  await runStep("configApply(dev)", () => applyOrFail(tool, folder));

  const environmentIds = await runStep("environments", async () => {
    const found = await client.environments(projectId);
    const idOf = (place: { environment: string }) =>
      found.find(({ name }) => name === place.environment)?.id;
    const ids = { live: idOf(live), dev: idOf(dev) };
    if (!ids.live || !ids.dev) throw hintError(t("main.setup.environmentsMissing"));
    return { live: ids.live, dev: ids.dev };
  });
  const services = await runStep("services", () => client.services(projectId));
  const idOf = (service: string) => services.find(({ name }) => name === service)?.id ?? null;

  const serviceId = idOf(app);
  async function placeIn(environmentId: string, unreadable: string): Promise<MadePlace> {
    // Without the app's service there is nothing to ask an address for. The place is still
    // returned, with null for both, and the setup goes on.
    if (serviceId === null) return { environmentId, serviceId, address: null };
    const said = printedBy(await tool.domain(folder, { projectId, environmentId, serviceId }));
    const address = parseToolAnswer(said, domainSchema);
    if (address === null) throw hintError(unreadable);
    return { environmentId, serviceId, address };
  }
  // The entries are awaited in the order written, so Dev's address is asked for only once Live's
  // is known.
  const places = {
    live: await runStep("domain(live)", () =>
      placeIn(environmentIds.live, t("main.setup.liveAddressUnreadable")),
    ),
    dev: await runStep("domain(dev)", () =>
      placeIn(environmentIds.dev, t("main.setup.devAddressUnreadable")),
    ),
  };

  await runStep("dataAddress(dev)", async () => {
    const database = idOf(dev.database);
    if (database === null) return;
    const service = { environmentId: environmentIds.dev, serviceId: database };
    // The answer is not kept; a failure still ends the setup, as in the other steps.
    await client.databasePublicAddress(service);
  });
  return { state: "done", ...places };
}

async function applyOrFail(tool: RailwayCli, folder: string): Promise<void> {
  const applied = await applyDeclaredShape(tool, folder);
  if (applied.state === "refused") throw new Error(applied.said);
  if (applied.state === "failed") throw new Error(applied.detail);
  // When the plan holds no changes, `applyDeclaredShape` returns before its own apply, so the one
  // here is the first. After "applied" it would be a second.
  if (applied.state === "unchanged") printedBy(await tool.configApply(folder));
}

function isText(value: unknown): value is string {
  return typeof value === "string" && value !== "";
}

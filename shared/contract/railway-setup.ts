/*
 * Defines the exchange that sets an app up at Railway and reports on it. Beginning either names an
 * obstacle or answers `ready` with a workspace and a Railway project, and applying needs both of
 * those ids, so it comes second. Progress travels separately as events that name the project, the
 * step and its status. Other calls check whether setup can start, whether the recorded project can
 * be reached, and what a configuration plan prints.
 */
import { z } from "zod";
import { defineChannel, defineEvent } from "./define";
import { patternPartIdSchema } from "./pattern";
import { projectRefSchema } from "./projects";
import { stepStatusSchema } from "./step-status";

/**
 * The three obstacles here can also be answered by `railwaySetupBeginChannel`. A caller must
 * therefore handle them there too, even after reading `ready` here.
 */
const railwaySetupStatusSchema = z.discriminatedUnion("state", [
  z.object({ state: z.literal("cli-missing") }),
  z.object({ state: z.literal("cli-unknown") }),
  z.object({ state: z.literal("not-connected") }),
  z.object({ state: z.literal("ready") }),
]);
export type RailwaySetupStatus = z.infer<typeof railwaySetupStatusSchema>;

const railwayRecordedProjectStatusSchema = z.discriminatedUnion("state", [
  z.object({ state: z.literal("nothing-recorded") }),
  z.object({ state: z.literal("reachable") }),
  /** `account` is whose key is saved, where that could be read. */
  z.object({ state: z.literal("unreachable"), account: z.string().nullable() }),
]);
export type RailwayRecordedProjectStatus = z.infer<typeof railwayRecordedProjectStatusSchema>;

/**
 * `ready` is the only member that lets setup go on, and its two ids are what the apply call takes.
 * `count` may be 0 as well as 2 or more, so its text must not assume that there are several
 * workspaces to choose from.
 */
export const railwaySetupBeginResultSchema = z.discriminatedUnion("state", [
  z.object({ state: z.literal("cli-missing") }),
  z.object({ state: z.literal("cli-unknown") }),
  z.object({ state: z.literal("not-connected") }),
  z.object({ state: z.literal("pattern-not-followed"), parts: patternPartIdSchema.array() }),
  z.object({ state: z.literal("no-start-script") }),
  /** Korvel does not choose a workspace for the owner. */
  z.object({ state: z.literal("ambiguous-workspace"), count: z.int().nonnegative() }),
  /** `step` can be finer than the steps that the screen lists. */
  z.object({ state: z.literal("failed"), step: z.string(), detail: z.string() }),
  /** Nothing that Railway bills for exists yet. */
  z.object({
    state: z.literal("ready"),
    workspaceId: z.string(),
    railwayProjectId: z.string(),
  }),
]);
export type RailwaySetupBeginResult = z.infer<typeof railwaySetupBeginResultSchema>;

/**
 * Null means that the place has no address to give; the result can still be `done`.
 */
const railwaySetupApplyPlaceSchema = z.object({ address: z.string().nullable() });

/**
 * There is no partly done state: `done` must describe both places, and `failed` describes neither.
 * `step` is free text here, so it need not match a value of `RailwaySetupStep`.
 */
export const railwaySetupApplyResultSchema = z.discriminatedUnion("state", [
  z.object({ state: z.literal("failed"), step: z.string(), detail: z.string() }),
  z.object({
    state: z.literal("done"),
    live: railwaySetupApplyPlaceSchema,
    dev: railwaySetupApplyPlaceSchema,
  }),
]);
export type RailwaySetupApplyResult = z.infer<typeof railwaySetupApplyResultSchema>;

/** In the order in which setup runs them and the screen lists them. */
const railwaySetupStepSchema = z.enum([
  "connection",
  "scripts",
  "writeIacFile",
  "installPackage",
  "projectCreate",
  "link(live)",
  "configApply(live)",
  "environmentNew",
  "link(dev)",
  "configApply(dev)",
  "environments",
  "services",
  "domain(live)",
  "domain(dev)",
  "dataAddress(dev)",
]);
export type RailwaySetupStep = z.infer<typeof railwaySetupStepSchema>;

/**
 * `stdout` is passed on as plain text, so whoever receives it has to interpret it.
 */
const railwayConfigPlanResultSchema = z.discriminatedUnion("state", [
  z.object({ state: z.literal("cli-missing") }),
  z.object({ state: z.literal("cli-unknown") }),
  z.object({ state: z.literal("failed"), detail: z.string() }),
  z.object({ state: z.literal("ok"), stdout: z.string() }),
]);
export type RailwayConfigPlanResult = z.infer<typeof railwayConfigPlanResultSchema>;

export const railwaySetupStatusChannel = defineChannel(
  "railway:setupStatus",
  projectRefSchema,
  railwaySetupStatusSchema,
);
export const railwayRecordedProjectStatusChannel = defineChannel(
  "railway:recordedProjectStatus",
  projectRefSchema,
  railwayRecordedProjectStatusSchema,
);
export const railwaySetupBeginChannel = defineChannel(
  "railway:setupBegin",
  projectRefSchema,
  railwaySetupBeginResultSchema,
);
/**
 * `projectId` is Korvel's id and `railwayProjectId` is Railway's. Both are plain strings, so
 * swapping them would pass validation.
 */
export const railwaySetupApplyChannel = defineChannel(
  "railway:setupApply",
  z.object({ projectId: z.string(), railwayProjectId: z.string(), workspaceId: z.string() }),
  railwaySetupApplyResultSchema,
);
export const railwayConfigPlanChannel = defineChannel(
  "railway:configPlan",
  projectRefSchema,
  railwayConfigPlanResultSchema,
);

/**
 * Only listed steps pass: `link(dev)` does, while a finer name that a failure may carry does not.
 * A new step has to join the enum before it can be reported. `projectId` lets a listener ignore
 * the setup of another project.
 */
export const railwaySetupProgressEvent = defineEvent(
  "railway:setupProgress",
  projectRefSchema.extend({ step: railwaySetupStepSchema, status: stepStatusSchema }),
);

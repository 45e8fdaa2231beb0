/*
 * Defines the calls that find an app's scripts, start one of them, install its dependencies and
 * move its port. A screen can first ask for the scripts, then send a chosen name back to start it.
 * Starting and installing both take a terminal size and can answer with a session.
 */
import { z } from "zod";
import { defineChannel } from "./define";
import { projectRefSchema } from "./projects";
import { sessionMetaSchema, terminalSizeSchema } from "./terminals";
import { textUpTo } from "./text";

/**
 * `not-needed` is a separate answer from `installed`, so a project without a package file is not
 * reported as missing anything.
 */
const dependenciesStateSchema = z.enum(["not-needed", "missing", "installed"]);
export type DependenciesState = z.infer<typeof dependenciesStateSchema>;

/** Names only: what each script runs stays with the core. */
export const projectScriptsResultSchema = z.discriminatedUnion("state", [
  z.object({ state: z.literal("no-project") }),
  z.object({ state: z.literal("folder-unavailable") }),
  z.object({ state: z.literal("no-package-file"), dependencies: z.literal("not-needed") }),
  z.object({ state: z.literal("package-file-unreadable"), dependencies: z.literal("not-needed") }),
  z.object({ state: z.literal("no-scripts"), dependencies: dependenciesStateSchema }),
  /** There are scripts, and none that Korvel will start. */
  z.object({
    state: z.literal("no-runnable-script"),
    names: z.string().array(),
    dependencies: dependenciesStateSchema,
  }),
  z.object({
    state: z.literal("scripts"),
    scripts: z.string().array(),
    recommended: z.string(),
    dependencies: dependenciesStateSchema,
  }),
]);
export type ProjectScriptsResult = z.infer<typeof projectScriptsResultSchema>;

/**
 * `started` decides which fields exist: a session only when true, a port only when false. Finding
 * the port already answered is thus a normal result and not an error.
 */
export const runStartResultSchema = z.discriminatedUnion("started", [
  z.object({
    started: z.literal(true),
    session: sessionMetaSchema,
    script: z.string(),
    /** The Node.js put first on the app's path; null when the owner's shell provides what runs it. */
    node: z.string().nullable().optional(),
  }),
  z.object({
    started: z.literal(false),
    reason: z.literal("already-answering"),
    port: z.int().positive(),
  }),
]);
export type RunStartResult = z.infer<typeof runStartResultSchema>;

/**
 * `no-project` and `folder-unavailable` carry no `dependencies`, so check `state` before reading
 * it. Nothing in the schema ties `recommended` to an entry of `scripts`.
 */
export const projectScriptsChannel = defineChannel(
  "run:scripts",
  projectRefSchema,
  projectScriptsResultSchema,
);
/**
 * The request carries a script's name, not a command, and an empty name is refused.
 */
export const runStartChannel = defineChannel(
  "run:start",
  terminalSizeSchema.extend({ projectId: z.string(), script: textUpTo(64).min(1) }),
  runStartResultSchema,
);
/**
 * The answer holds only the session and has no member for a failed install.
 */
export const runInstallDepsChannel = defineChannel(
  "run:installDeps",
  terminalSizeSchema.extend({ projectId: z.string() }),
  z.object({ session: sessionMetaSchema }),
);

/** Null when no free port was found. */
export const projectMovePortChannel = defineChannel(
  "project:movePort",
  projectRefSchema,
  z.object({ port: z.int().positive().nullable() }),
);

/*
 * Describes what a check of a folder finds: the folder itself, Node.js, git and the database. Each
 * part is a union told apart by `state`, and a field exists only in the states that can fill it.
 * One call to `env:check` brings the four parts together.
 */
import { z } from "zod";
import { defineChannel } from "./define";

/** The settings file in which a database address was found. */
export const envFileSourceSchema = z.enum([".env", ".env.local"]);
export type EnvFileSource = z.infer<typeof envFileSourceSchema>;

export const databaseKindSchema = z.enum(["postgres", "mysql", "sqlite", "other"]);
export type DatabaseKind = z.infer<typeof databaseKindSchema>;

/**
 * "unknown" means that the check itself gave no result, with the reason in `detail`. It must not
 * be taken for "missing".
 */
const folderReportSchema = z.discriminatedUnion("state", [
  z.object({ state: z.literal("present") }),
  z.object({ state: z.literal("missing") }),
  z.object({ state: z.literal("not-a-folder") }),
  z.object({ state: z.literal("unknown"), detail: z.string() }),
]);
export type FolderReport = z.infer<typeof folderReportSchema>;

/** The owner's own Node.js, found on the path, or the one that Korvel keeps. */
const nodeSourceSchema = z.enum(["path", "managed"]);
export type NodeSource = z.infer<typeof nodeSourceSchema>;

/**
 * `minimum` travels with the version found, so a screen can name both when `meetsMinimum` is
 * false. "unreadable-version" still names the source: a Node.js was there, but its version
 * couldn't be made out.
 */
const nodeReportSchema = z.discriminatedUnion("state", [
  z.object({
    state: z.literal("found"),
    version: z.string(),
    source: nodeSourceSchema,
    meetsMinimum: z.boolean(),
    minimum: z.string(),
  }),
  z.object({ state: z.literal("not-found") }),
  z.object({ state: z.literal("unreadable-version"), source: nodeSourceSchema }),
  z.object({ state: z.literal("unknown"), detail: z.string() }),
]);
export type NodeReport = z.infer<typeof nodeReportSchema>;

/**
 * "not-a-repo" speaks of the folder, "not-installed" of the computer, and "not-checked" of
 * neither.
 */
const gitReportSchema = z.discriminatedUnion("state", [
  z.object({ state: z.literal("repo") }),
  z.object({ state: z.literal("not-a-repo") }),
  z.object({ state: z.literal("not-installed") }),
  z.object({ state: z.literal("not-checked") }),
  z.object({ state: z.literal("unknown"), detail: z.string() }),
]);
export type GitReport = z.infer<typeof gitReportSchema>;

/** `files` are the database files in the folder, also beside a setting. */
const databaseReportSchema = z.discriminatedUnion("state", [
  z.object({
    state: z.literal("connection-string"),
    kind: databaseKindSchema,
    host: z.string().nullable(),
    port: z.int().nullable(),
    database: z.string().nullable(),
    source: envFileSourceSchema,
    files: z.string().array(),
  }),
  z.object({
    state: z.literal("connection-string-unreadable"),
    source: envFileSourceSchema,
    files: z.string().array(),
  }),
  z.object({ state: z.literal("file"), files: z.string().array() }),
  z.object({ state: z.literal("none") }),
  z.object({ state: z.literal("not-checked") }),
  z.object({ state: z.literal("unknown"), detail: z.string() }),
]);
/**
 * For example, a Postgres address in `.env` with port 5432, beside a file `app.db`, gives the
 * state "connection-string" with kind "postgres", port 5432 and `files` holding `app.db`. The same
 * file without an address gives the state "file". Host, port and database may each be null, for an
 * address that doesn't name them.
 */
export type DatabaseReport = z.infer<typeof databaseReportSchema>;

/**
 * The parts keep separate states, so a failed look at one can be reported while the others still
 * hold their findings.
 */
const environmentReportSchema = z.object({
  folder: folderReportSchema,
  node: nodeReportSchema,
  git: gitReportSchema,
  database: databaseReportSchema,
});
export type EnvironmentReport = z.infer<typeof environmentReportSchema>;

/**
 * Takes a path, not a project's id.
 */
export const envCheckChannel = defineChannel(
  "env:check",
  z.object({ path: z.string() }),
  environmentReportSchema,
);

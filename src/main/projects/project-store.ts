/*
 * Keeps the list of projects in one JSON file, without a copy in memory: each call reads the file,
 * checks it against the schema and answers from that. Changes go from `read` through a check to
 * `write`, which replaces the whole list. As reading comes first and throws on a list it can't
 * make out, a change can't overwrite such a file; `reset` moves it out of the way.
 */
import { randomUUID } from "node:crypto";
import { readFileSync } from "node:fs";
import {
  type KorvelProject,
  korvelProjectSchema,
  type ProjectPatch,
} from "../../../shared/contract/projects";
import { t } from "../../../shared/texts/lookup";
import { isNotThere } from "../fs/is-not-there";
import { putAsideSync } from "../fs/put-aside";
import { writeFileAtomicSync } from "../fs/write-file-atomic";
import { hintError } from "../hint-error";
import { messageOf } from "../message-of";

/**
 * Links that are left out of the file when they are null. A new link that can be null has to be
 * added here, or its null is stored.
 */
const NEVER_STORED_AS_NULL = [
  "githubRepo",
  "port",
  "dev",
  "railwayProject",
  "live",
  "railwaySetupStarted",
  "railwayProjectAsked",
  "railwayFileTaken",
  "liveOpen",
] as const;

type Needs = { filePath: string };
export type ProjectStore = ReturnType<typeof createProjectStore>;

/** Every change reads, changes and writes the file with no await between, so that none is lost. */
export function createProjectStore({ filePath }: Needs) {
  // Being async turns an error thrown by `read` into a rejected promise.
  async function list(): Promise<KorvelProject[]> {
    return read();
  }

  async function get(id: string): Promise<KorvelProject | null> {
    return read().find((project) => project.id === id) ?? null;
  }

  /** A project can go while others ask. */
  async function require(id: string): Promise<KorvelProject> {
    const project = await get(id);
    if (!project) throw hintError(t("main.noSuchProject"));
    return project;
  }

  async function create(input: Pick<KorvelProject, "name" | "localPath">): Promise<KorvelProject> {
    const projects = read();
    refuseFolderInUse(projects, input.localPath);

    // The id comes last, so one in the input can't win. What the schema refuses throws here,
    // before anything is written.
    const project = korvelProjectSchema.parse({ ...input, id: randomUUID() });
    write([...projects, project]);
    return project;
  }

  /** A link given as null is removed. */
  async function update(id: string, patch: ProjectPatch): Promise<KorvelProject> {
    // The entry found is compared by identity further down, so it has to come from this same
    // reading of the list.
    const projects = read();
    const existing = projects.find((project) => project.id === id);
    if (!existing) throw new Error(`Project not found: ${id}`);
    if (patch.localPath !== undefined) {
      refuseFolderInUse(
        projects.filter((project) => project !== existing),
        patch.localPath,
      );
    }

    // Later keys win: {port: 3000} with the patch {port: null} becomes null and is then dropped,
    // while the id stays whatever the patch says. The project is checked as a whole before the
    // write.
    const changed = stripNulls(korvelProjectSchema.parse({ ...existing, ...patch, id }));
    write(projects.map((project) => (project === existing ? changed : project)));
    return changed;
  }

  async function remove(id: string): Promise<void> {
    // An id that isn't there changes nothing, but the list is still written again.
    write(read().filter((project) => project.id !== id));
  }

  /** The way out of a list that cannot be read. */
  async function reset(): Promise<void> {
    putAsideSync(filePath);
  }

  function read(): KorvelProject[] {
    const text = readText();
    if (text.trim() === "") return [];

    // One entry that doesn't fit makes the whole list unreadable. Leaving it out instead would
    // lose it for good with the next write.
    const stored = korvelProjectSchema.array().safeParse(parse(text));
    if (!stored.success) throw unreadable("schema validation failed", stored.error);
    return stored.data;
  }

  function readText(): string {
    try {
      return readFileSync(filePath, "utf8");
    } catch (cause) {
      // A file that isn't there is a list not yet started; any other failure has to be told.
      if (isNotThere(cause)) return "";
      throw unreadable(messageOf(cause), cause);
    }
  }

  function parse(text: string): unknown {
    try {
      return JSON.parse(text);
    } catch (cause) {
      throw unreadable("invalid JSON", cause);
    }
  }

  function unreadable(reason: string, cause: unknown): Error {
    const error = new Error(`Project store at ${filePath} could not be read: ${reason}`, { cause });
    return Object.assign(error, { hint: t("main.store.unreadable") });
  }

  function write(projects: KorvelProject[]): void {
    // The file can be read and written by its owner alone. Nulls are taken out of all projects,
    // also those that this change didn't touch.
    writeFileAtomicSync(filePath, JSON.stringify(projects.map(stripNulls), null, 2), 0o600);
  }

  return { list, get, require, create, update, remove, reset };
}

function refuseFolderInUse(projects: KorvelProject[], folder: string): void {
  // Paths are compared as plain text, letter by letter.
  const user = projects.find((project) => project.localPath === folder);
  if (user) throw hintError(t("main.store.folderInUse", { folder, name: user.name }));
}

/**
 * Works on a shallow copy, so the caller's project keeps its nulls. Nulls deeper inside a link are
 * not looked at.
 */
function stripNulls(project: KorvelProject): KorvelProject {
  const stored = { ...project };
  for (const link of NEVER_STORED_AS_NULL) {
    if (stored[link] === null) delete stored[link];
  }
  return stored;
}

import { constants } from "node:fs";
import { lstat } from "node:fs/promises";
import { join } from "node:path";
import type { ScaffoldReport } from "../../../shared/contract/kit";
import { isNotThere } from "../fs/is-not-there";
import { openNoFollow } from "../fs/open-no-follow";
import { readRegularTextFile } from "../fs/read-regular-text-file";
import { writeNoFollow } from "../fs/write-no-follow";
import { ensureKorvelFolder, KORVEL_DIR } from "./korvel-folder";

const COMMAND_FILE = `${KORVEL_DIR}/bin/korvel`;
const COMMAND_MODE = 0o755;
const PROJECT_FILE = `${KORVEL_DIR}/project.json`;

type Needs = {
  /** The text of the assistant's command. */
  command: string;
};
export type Scaffolder = ReturnType<typeof createScaffolder>;

/** Equips a project's folder for its assistant, and never writes through a link. */
export function createScaffolder({ command }: Needs) {
  async function ensure(
    projectDir: string,
    { port }: { port: number | null },
  ): Promise<ScaffoldReport> {
    const refused = new Set<string>();

    async function mayWrite(path: string): Promise<boolean> {
      const link = await symlinkOnTheWayTo(projectDir, path);
      if (link !== null) refused.add(link);
      return link === null;
    }

    if (await mayWrite(COMMAND_FILE)) {
      ensureKorvelFolder(projectDir, "bin");
      await writeCommand(join(projectDir, COMMAND_FILE), command);
    }
    if (port !== null && (await mayWrite(PROJECT_FILE))) {
      const text = `${JSON.stringify({ version: 1, port }, null, 2)}\n`;
      await writeIfDifferent(join(projectDir, PROJECT_FILE), text);
    }
    return { added: [], updated: [], kept: [], skipped: [], refused: [...refused], pointers: [] };
  }

  return { ensure };
}

/** The first name on the way that is a link, or no folder where one is needed; null when it is free. */
async function symlinkOnTheWayTo(projectDir: string, path: string): Promise<string | null> {
  const names = path.split("/");
  for (let count = 1; count <= names.length; count++) {
    const way = names.slice(0, count).join("/");
    const found = await lstat(join(projectDir, way)).catch(nullWhenNotThere);
    if (!found) return null;
    if (found.isSymbolicLink() || (count < names.length && !found.isDirectory())) return way;
  }
  return null;
}

function nullWhenNotThere(cause: unknown): null {
  if (isNotThere(cause)) return null;
  throw cause;
}

/**
 * Whoever watches the folder would take each writing for a change, and an assistant that starts the
 * command meanwhile would run half of it.
 */
async function writeIfDifferent(path: string, text: string): Promise<void> {
  if ((await readRegularTextFile(path)) !== text) await writeNoFollow(path, text);
}

async function writeCommand(path: string, text: string): Promise<void> {
  await writeIfDifferent(path, text);
  // By its path alone the mode could be changed through a link.
  const file = await openNoFollow(path, constants.O_RDONLY);
  try {
    const { mode } = await file.stat();
    if ((mode & 0o777) !== COMMAND_MODE) await file.chmod(COMMAND_MODE);
  } finally {
    await file.close();
  }
}

import { lstat, readdir, unlink } from "node:fs/promises";
import { join } from "node:path";
import { hasErrorCode } from "../error-code";
import { isFolder } from "../fs/is-folder";
import { readRegularTextFile } from "../fs/read-regular-text-file";
import { KORVEL_DIR } from "../scaffold/korvel-folder";
import {
  type AssistantRequest,
  idFromRequestFileName,
  MAX_REQUEST_BYTES,
  readRequest,
} from "./request-file";

/** `request` is null when the file held no request that Korvel can read. */
export type TakenRequest = { id: string; request: AssistantRequest | null };

export async function waitingRequests(projectDir: string): Promise<string[]> {
  const korvel = join(projectDir, KORVEL_DIR);
  const folder = join(korvel, "ask");
  // It can be deleted and made again at any time, also as a link that leads out of the project.
  if (!isFolder(korvel) || !isFolder(folder)) return [];
  return (await readdir(folder)).map(idFromRequestFileName).filter((id) => id !== null);
}

/** Null when the asker was quicker to withdraw it, or when it cannot be taken now. */
export async function takeRequest(projectDir: string, id: string): Promise<TakenRequest | null> {
  const path = pathOf(projectDir, id);
  try {
    const text = await readRegularTextFile(path, MAX_REQUEST_BYTES - 1).catch(unreadableIfTooBig);
    if (text === null) return null;
    // To the asker its absence means that it was taken.
    await unlink(path);
    return { id, request: readRequest(text) };
  } catch {
    return null;
  }
}

export async function removeRequest(projectDir: string, id: string): Promise<boolean> {
  const path = pathOf(projectDir, id);
  try {
    if (!(await lstat(path)).isFile()) return false;
    await unlink(path);
    return true;
  } catch {
    return false;
  }
}

function pathOf(projectDir: string, id: string): string {
  return join(projectDir, KORVEL_DIR, "ask", `${id}.json`);
}

function unreadableIfTooBig(cause: unknown): string {
  if (hasErrorCode(cause, ["ETOOBIG"])) return "";
  throw cause;
}

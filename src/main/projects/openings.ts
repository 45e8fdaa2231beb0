import { readFileSync } from "node:fs";
import { z } from "zod";
import { describeError } from "../describe-error";
import { isNotThere } from "../fs/is-not-there";
import { writeFileAtomicSync } from "../fs/write-file-atomic";

/** By then everything has been read that Korvel looks for in a folder. */
const IS_OPEN_AFTER_MS = 5000;

type Needs = { filePath: string };
export type Openings = ReturnType<typeof createOpenings>;

/**
 * Notes which project is being opened. What ends or freezes Korvel then would do so again at every
 * start, so the next one leaves that project closed until the owner opens it.
 */
export function createOpenings({ filePath }: Needs) {
  let opening: { projectId: string; timer: NodeJS.Timeout } | null = null;
  let closed: string[] | null = null;

  /** The projects that Korvel was opening when it ended. */
  function leftClosed(): string[] {
    closed ??= read();
    return closed;
  }

  /** Has to be told before anything in the project's folder is read. */
  function begin(projectId: string): void {
    forget(projectId);
    write([...leftClosed(), projectId]);
    opening = { projectId, timer: setTimeout(finish, IS_OPEN_AFTER_MS) };
  }

  /** It is open, or the owner has left it, or quits. */
  function finish(): void {
    if (!opening) return;
    clearTimeout(opening.timer);
    opening = null;
    write(leftClosed());
  }

  function forget(projectId: string): void {
    finish();
    if (!leftClosed().includes(projectId)) return;
    closed = leftClosed().filter((id) => id !== projectId);
    write(closed);
  }

  function read(): string[] {
    try {
      return z
        .string()
        .array()
        .parse(JSON.parse(readFileSync(filePath, "utf8")));
    } catch (cause) {
      if (!isNotThere(cause)) console.error("[korvel] no openings noted", describeError(cause));
      return [];
    }
  }

  /** Without the note a project opens all the same. */
  function write(projectIds: readonly string[]): void {
    try {
      writeFileAtomicSync(filePath, JSON.stringify(projectIds), 0o600);
    } catch (cause) {
      console.error("[korvel] could not note an opening", describeError(cause));
    }
  }

  return { leftClosed, begin, finish, forget };
}

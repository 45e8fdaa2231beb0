/*
 * Adds the deployment record to the exclude list of the repository that holds the project. The
 * list is read first, and a heading and the line are appended only when that exact line is absent.
 */
import { describeError } from "../describe-error";
import { guardedFolder } from "../fs/guarded-folder";
import type { Repository } from "../history/repository";
import { DEPLOYMENTS_FILE } from "./deployments-record";

const LIST = "info/exclude";
const HEADING = "# Korvel's record of what went where";

/** Keeps the record out of git's view, where it would count as the owner's work. Never fails. */
export async function excludeRecord({ commonDir, prefix }: Repository): Promise<void> {
  try {
    // For `apps/[a] b/` the bracket becomes `\[`: unescaped, git would read `[a]` as a pattern for
    // the single letter a.
    const line = `/${prefix.replace(/[\\*?[]/g, "\\$&")}${DEPLOYMENTS_FILE}`;
    const git = guardedFolder(commonDir);
    const text = (await git.read(LIST)) ?? "";
    if (text.split("\n").includes(line)) return;
    const gap = text === "" || text.endsWith("\n") ? "" : "\n";
    await git.append(LIST, `${gap}${HEADING}\n${line}\n`);
  } catch (cause) {
    console.error(
      "[korvel] could not list the deployment record in .git/info/exclude",
      describeError(cause),
    );
  }
}

import { mkdir } from "node:fs/promises";
import { join } from "node:path";
import { describeError } from "../describe-error";
import { appendNoFollow } from "../fs/append-no-follow";
import { readRegularTextFile } from "../fs/read-regular-text-file";
import type { Repository } from "../history/repository";
import { DEPLOYMENTS_FILE } from "./deployments-record";

const HEADING = "# Korvel's record of what went where";

/** Keeps the record out of git's view, where it would count as the owner's work. Never fails. */
export async function excludeRecord({ commonDir, prefix }: Repository): Promise<void> {
  try {
    const folder = join(commonDir, "info");
    const file = join(folder, "exclude");
    const line = `/${prefix.replace(/[\\*?[]/g, "\\$&")}${DEPLOYMENTS_FILE}`;
    const text = (await readRegularTextFile(file)) ?? "";
    if (text.split("\n").includes(line)) return;

    await mkdir(folder, { recursive: true });
    const gap = text === "" || text.endsWith("\n") ? "" : "\n";
    await appendNoFollow(file, `${gap}${HEADING}\n${line}\n`);
  } catch (cause) {
    console.error(
      "[korvel] could not list the deployment record in .git/info/exclude",
      describeError(cause),
    );
  }
}

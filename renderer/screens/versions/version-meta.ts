import type { Version } from "../../../shared/contract/history";
import type { Versions } from "../../../shared/contract/place-versions";
import { t } from "../../../shared/texts/lookup";
import { when } from "../../when";
import { whoSaved } from "./who-saved";

/** The line under a version's title. */
export function versionMeta(version: Version, now: number): string {
  const { files } = version;
  const parts = [whoSaved(version).label, when(version.when, now)];
  if (files > 0) parts.push(t("screens-more.rows.files", { count: files }));
  return parts.join(" · ");
}

/** Where a version runs. The names of the places are the same in every language. */
export function placeTags(sha: string, versions: Versions | undefined): ("Dev" | "Live")[] {
  return [
    ...(versions?.dev?.commit === sha ? (["Dev"] as const) : []),
    ...(versions?.live?.commit === sha ? (["Live"] as const) : []),
  ];
}

/*
 * Works out which saved version goes to a place and copies it into a folder, stopping at the first
 * check that fails. The pattern check comes first, and its report is used further down for the
 * stack and for whether the app keeps data. A send to live takes its version by way of the
 * deployments record, any other target from the checkpoints once unsaved work is kept. Refusals
 * come back as values, and errors from saving, copying and reading the setup are turned into
 * could-not-prepare.
 */
import { join } from "node:path";
import type { PatternReport } from "../../../shared/contract/pattern";
import type { PlaceName, StoreState } from "../../../shared/contract/places";
import type { KorvelProject } from "../../../shared/contract/projects";
import type { PromotionResult } from "../../../shared/contract/send";
import { withoutSecrets } from "../../../shared/redaction";
import { readRegularTextFile } from "../fs/read-regular-text-file";
import { hintOf } from "../hint-error";
import type { Checkpoints } from "../history/checkpoints";
import { saidBy } from "../history/git-failures";
import { isLocalDatabaseFile } from "../history/left-out";
import { onlineGate } from "../pattern/online-gate";
import { RAILWAY_FILE } from "../railway/declaration";
import { isKnownSetup } from "../railway/known-setup";
import { type CleanCopy, cleanCopy } from "./clean-copy";
import { declaresDatabase } from "./declares-database";
import { readDeployments, refuseRecordBehindLink } from "./deployments-record";
import { liveSource } from "./live-source";
import { declaredMigrations } from "./migrations-behind";
import type { Sent } from "./parse-migrator-output";
import { type SavedVersion, versionWithUnsavedWork } from "./saved-versions";

type Needs = {
  checkpoints: Checkpoints;
  checkPattern: () => Promise<PatternReport>;
  storeOfLive: () => Promise<StoreState>;
  /** Hears which version it is. */
  chosen: (version: SavedVersion) => void;
};
type Wanted = {
  project: KorvelProject;
  target: PlaceName;
  /** Where the copy of the version is to be. */
  path: string;
};
type Prepared = { state: "ready"; version: SavedVersion; folder: string; sent: Sent };
type Reason = NonNullable<Extract<PromotionResult, { state: "could-not-prepare" }>["reason"]>;

/** Chooses the version that a place is to run, and lays it out to be sent. */
export async function prepareSend(
  { checkpoints, checkPattern, storeOfLive, chosen }: Needs,
  { project, target, path }: Wanted,
): Promise<Prepared | PromotionResult> {
  const gate = await onlineGate(checkPattern);
  if (gate.state === "not-following") return { state: "pattern-not-followed", parts: gate.parts };
  if (gate.state === "unchecked") {
    const detail = `Korvel could not check whether this app follows the Korvel pattern, so it did not go ahead. ${gate.detail}`;
    return { state: "could-not-prepare", reason: "pattern-unchecked", detail };
  }
  const { report } = gate;
  const projectDir = project.localPath;

  // A null is answered with nothing-saved before chosen is called, so chosen hears only of a
  // version that exists.
  let version: SavedVersion | null;
  if (target === "live") {
    const source = await liveSource(await readDeployments(projectDir), storeOfLive);
    if (!source.ok) return { state: "not-from-dev", reason: source.reason };
    version = source.version;
  } else {
    try {
      version = await versionWithUnsavedWork(checkpoints, projectDir);
    } catch (cause) {
      const why = "Your unsaved changes could not be saved as a version first: ";
      return couldNotPrepare("unsaved-not-kept", cause, why);
    }
  }
  if (!version) return { state: "nothing-saved" };
  chosen(version);

  let copy: CleanCopy;
  try {
    // Stands in the try, so that a throw here ends as copy-failed before anything is copied.
    await refuseRecordBehindLink(projectDir);
    const repo = await checkpoints.repository(projectDir);
    const { commit } = version;
    copy = await cleanCopy({ repo, projectDir, commit, stack: report.stack, path });
  } catch (cause) {
    return couldNotPrepare("copy-failed", cause);
  }
  const { folder, elsewhere } = copy;
  if (elsewhere.length > 0) return { state: "files-elsewhere", files: elsewhere };
  // filter makes a new array, so the sort leaves copy.files in its own order for
  // declaredMigrations below.
  const files = copy.files.filter(isLocalDatabaseFile).sort();
  if (files.length > 0) return { state: "local-data-in-send", files };

  try {
    // Asked before the database check, so a changed setup file is reported as setup-changed even
    // if it also declares no database.
    if (!(await isKnownSetup(copy, project.railwayFileTaken))) {
      return { state: "needs-setup-again", because: "setup-changed" };
    }
    const declaration = await readRegularTextFile(join(folder, RAILWAY_FILE));
    // A declaration without text is passed on as an empty string. Where data is kept but no
    // database declared, a known railwayProject gives the answer without a because, and
    // describePromotion then words it as a setup from before the app kept information.
    if (report.data === "keeps-data" && !declaresDatabase(declaration ?? "")) {
      return project.railwayProject
        ? { state: "needs-setup-again" }
        : { state: "needs-setup-again", because: "never-set-up" };
    }
  } catch (cause) {
    const why = "Korvel could not read this version's Railway setup: ";
    return couldNotPrepare("iac-unreadable", cause, why);
  }
  const sent = { stack: report.stack, migrations: declaredMigrations(copy.files) };
  return { state: "ready", version, folder, sent };
}

function couldNotPrepare(reason: Reason, cause: unknown, why = ""): PromotionResult {
  // The hint is preferred, and saidBy fills in where there is none. The lead-in is joined first,
  // so the whole sentence goes through withoutSecrets.
  const detail = withoutSecrets(why + (hintOf(cause) ?? saidBy(cause)), []);
  return { state: "could-not-prepare", reason, detail };
}

/*
 * Builds the report on one app. The manifests give the stack, the source scan and the folder tell
 * whether data is kept, and the rules for that stack judge the parts. Files are read through a
 * wrapper that turns a failed read into null and remembers it, so whether data is kept is decided
 * only after the reading is done. An unknown stack ends early with a fixed report.
 */
import {
  type PatternPart,
  type PatternPartId,
  type PatternReport,
  patternPartIdSchema,
} from "../../../shared/contract/pattern";
import { t } from "../../../shared/texts/lookup";
import { folderKeepsData, holdsDatabaseFile } from "./keeps-data";
import { detectStack, readManifests } from "./manifests";
import { nodeParts } from "./node-parts";
import { otherDataTool } from "./other-data-tool";
import { pythonParts } from "./python-parts";
import { NODE_SOURCE_FILE, PYTHON_SOURCE_FILE, scanSource } from "./scan-source";
import {
  NO_DATABASE_FILE_SAVED,
  type Sentences,
  sentencesForOtherTool,
  UNRECOGNISED,
} from "./sentences";
import type { Snapshot } from "./snapshot";

/**
 * Left out of the report when an app keeps no data, so a failing one cannot hold back `follows`.
 */
const DATA_PARTS: PatternPartId[] = [
  "reads-database-url",
  "local-sqlite",
  "migrations",
  "migrate-command",
  "postgres-driver",
];

const SUPPORTED_TOOLS = { node: "Kysely", python: "SQLAlchemy and Alembic" };

type Computer = {
  /** Gives the version that the computer's Python 3 tells; null without one. */
  findPython3: () => Promise<string | null>;
  platform: string;
};

/** Judges an app part by part. A file that cannot be read fails nothing, but may hold data. */
export async function checkPattern(
  snapshot: Snapshot,
  { findPython3, platform }: Computer,
): Promise<PatternReport> {
  // Pass on `seen`, not `snapshot`: a read that throws on the latter would escape `hasFailed`.
  const { seen, hasFailed } = guarded(snapshot);
  const manifests = readManifests(seen);
  const stack = detectStack(manifests);
  // Only tracked files count here. A database file that is merely present doesn't fail this part,
  // though folderKeepsData takes it as a sign of data.
  const hasNoDatabaseFile = !holdsDatabaseFile(seen.tracked);
  if (stack === "unknown") return unknownReport(hasNoDatabaseFile);

  const isPython = stack === "python";
  const [{ readsDatabaseUrl, sourceSaysData }, python3] = await Promise.all([
    scanSource(seen, isPython ? PYTHON_SOURCE_FILE : NODE_SOURCE_FILE),
    isPython ? findPython3() : null,
  ]);
  const findings = isPython
    ? pythonParts(seen, manifests, { python3, platform })
    : nodeParts(seen, manifests);
  // Doubt counts as keeping data. `hasFailed()` has to be asked after the scan and the part rules,
  // because their reads may fail too.
  const keepsData =
    sourceSaysData || hasFailed() || !seen.complete || folderKeepsData(seen, manifests);

  const otherTool = otherDataTool(
    findings.packages,
    findings.holds["local-sqlite"] || findings.holds["postgres-driver"],
  );
  const sentences = {
    ...findings.sentences,
    ...(otherTool && sentencesForOtherTool(otherTool, SUPPORTED_TOOLS[stack])),
  };
  const holds: Record<PatternPartId, boolean> = {
    ...findings.holds,
    "reads-database-url": readsDatabaseUrl,
    "no-database-file-saved": hasNoDatabaseFile,
  };
  // The order of the schema's options is the order of the parts in the report.
  const parts = patternPartIdSchema.options
    .filter((id) => keepsData || !DATA_PARTS.includes(id))
    .map((id) => partOf(id, holds[id], sentences[id]));
  return {
    stack,
    data: keepsData ? "keeps-data" : "no-data",
    parts,
    follows: parts.every(({ ok }) => ok),
    canRun: findings.canRunLocally,
    startCommand: findings.startCommand,
    migrateCommand: keepsData ? findings.migrateCommand : null,
  };
}

function guarded(snapshot: Snapshot) {
  let failed = false;
  const read = (name: string) => {
    try {
      return snapshot.read(name);
    } catch {
      failed = true;
      return null;
    }
  };
  return { seen: { ...snapshot, read }, hasFailed: () => failed };
}

/**
 * `follows` stays false here even when no database file is tracked, because "recognised" fails.
 */
function unknownReport(hasNoDatabaseFile: boolean): PatternReport {
  return {
    stack: "unknown",
    data: "keeps-data",
    parts: [
      partOf("recognised", false, UNRECOGNISED),
      partOf("no-database-file-saved", hasNoDatabaseFile, NO_DATABASE_FILE_SAVED),
    ],
    follows: false,
    canRun: false,
    startCommand: null,
    migrateCommand: null,
  };
}

function partOf(id: PatternPartId, ok: boolean, { ok: holds, fail, fix }: Sentences): PatternPart {
  return { id, ok, says: t(ok ? holds : fail), fix };
}

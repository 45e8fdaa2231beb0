/*
 * Brings a project's folder up to the kit and reports what became of each file. Templates come
 * first, each compared with the file found and with the hash in the manifest; the hashes that
 * result go into the next manifest, written with Korvel's other own files and the command.
 * Pointers follow, added only where missing. Every write first asks `mayWrite`, which collects the
 * refused names in a list that the report shares.
 */
import { createHash } from "node:crypto";
import { join } from "node:path";
import { z } from "zod";
import type { ScaffoldReport } from "../../../shared/contract/kit";
import { t } from "../../../shared/texts/lookup";
import { type GuardedFolder, guardedFolder } from "../fs/guarded-folder";
import { isFolder } from "../fs/is-folder";
import { leadsToFolder } from "../fs/leads-to-folder";
import { hintError } from "../hint-error";
import type { Kit } from "./kit";
import { KORVEL_DIR } from "./korvel-folder";

/**
 * Only written, into VERSION and the manifest. Whether a text is updated depends on the hashes
 * alone.
 */
const SCAFFOLD_VERSION = "1";
const VERSION_FILE = `${KORVEL_DIR}/VERSION`;
const MANIFEST = `${KORVEL_DIR}/manifest.json`;
const PROJECT_FILE = `${KORVEL_DIR}/project.json`;
export const COMMAND_FILE = `${KORVEL_DIR}/bin/korvel`;
const COMMAND_MODE = 0o755;

/** `files` holds the hash of what Korvel last wrote into each file, which tells its text from an edit. */
const manifestSchema = z.object({ version: z.string(), files: z.record(z.string(), z.unknown()) });

type Needs = {
  kit: Kit;
  /** Whether the folder or its history holds files whose lines end as on Windows. */
  storesCrlf: (projectDir: string) => Promise<boolean>;
};

/** Equips a project's folder for its assistant. What the owner has changed there stays. */
export function createScaffolder({ kit, storesCrlf }: Needs) {
  async function ensure(
    projectDir: string,
    { port }: { port: number | null },
  ): Promise<ScaffoldReport> {
    // Must come first: `mayWrite` answers true for paths that are not there, so a missing project
    // folder would pass it.
    if (!(await leadsToFolder(projectDir))) {
      throw hintError(t("main.scaffold.folderGone", { folder: projectDir }));
    }
    const guarded = guardedFolder(projectDir);
    // The copy still holds the same `refused` array, so names from both checks end up in one list.
    const folder = { ...guarded, mayWrite: mayWriteFile };
    // The guard alone accepts a folder at the end of a path, where a file is to be written.
    async function mayWriteFile(path: string): Promise<boolean> {
      if (!(await guarded.mayWrite(path))) return false;
      if (!isFolder(join(projectDir, path))) return true;
      guarded.refused.push(path);
      return false;
    }
    const report: ScaffoldReport = {
      added: [],
      updated: [],
      kept: [],
      skipped: [],
      refused: folder.refused,
      pointers: [],
    };

    // Asks the guard itself, since `mayWriteFile` would refuse Korvel's folder as soon as it
    // exists.
    if (await guarded.mayWrite(KORVEL_DIR)) {
      // If a run breaks off before the manifest is written, the next one finds the new texts equal
      // to the kit, keeps them and records their hashes.
      const files = await writeTemplates(folder, report);
      await writeOwnFiles(folder, {
        [VERSION_FILE]: `${SCAFFOLD_VERSION}\n`,
        [MANIFEST]: asJson({ version: SCAFFOLD_VERSION, files }),
        ...(port !== null && { [PROJECT_FILE]: asJson({ version: 1, port }) }),
      });
    }
    for (const [name, text] of Object.entries(kit.pointers)) {
      if (!(await folder.mayWrite(name))) continue;
      if ((await folder.read(name)) !== null) {
        report.pointers.push({ file: name, status: "existing" });
      } else if (name === ".gitattributes" && (await storesCrlf(projectDir))) {
        report.skipped.push(name);
      } else {
        await folder.write(name, text);
        report.pointers.push({ file: name, status: "added" });
      }
    }
    return report;
  }

  /** Gives the hashes for the next manifest. */
  async function writeTemplates(
    folder: GuardedFolder,
    report: ScaffoldReport,
  ): Promise<Record<string, unknown>> {
    const written = hashesIn(await folder.read(MANIFEST));
    // Starts empty, so names that have left the kit, or were refused this time, drop out of the
    // manifest.
    const hashes: Record<string, unknown> = {};
    for (const [name, text] of Object.entries(kit.templates)) {
      const path = `${KORVEL_DIR}/${name}`;
      if (!(await folder.mayWrite(path))) continue;

      const outcome = compare(await folder.read(path), text, written[name]);
      if (outcome === "added" || outcome === "updated") await folder.write(path, text);
      report[outcome].push(name);
      // A skipped text keeps its old hash. With "1" written and "mine" found, the hash of "1"
      // stays, so an owner who returns to "1" gets updates again. Where no hash was known the
      // value is undefined, which JSON leaves out.
      hashes[name] = outcome === "skipped" ? written[name] : hashOf(text);
    }
    return hashes;
  }

  // These files belong to Korvel, so an edit in them is overwritten without a word in the report.
  async function writeOwnFiles(folder: GuardedFolder, files: Record<string, string>) {
    for (const [path, text] of Object.entries(files)) {
      if (await folder.mayWrite(path)) await folder.write(path, text);
    }
    if (!(await folder.mayWrite(COMMAND_FILE))) return;
    await folder.write(COMMAND_FILE, kit.command, COMMAND_MODE);
    // `write` leaves an equal file alone together with its mode, so the mode is set separately.
    await folder.setMode(COMMAND_FILE, COMMAND_MODE);
  }

  return { ensure };
}

/** Without a manifest that can be read, whatever differs from the kit counts as an edit. */
function hashesIn(manifest: string | null): Record<string, unknown> {
  try {
    return manifestSchema.parse(JSON.parse(manifest ?? "")).files;
  } catch {
    return {};
  }
}

/**
 * Equality is tested before the hash, so an owner who already has the new text gets "kept" even
 * without a known hash. With "1" written and "2" in the kit, a found "1" is "updated" and a found
 * "x" is "skipped".
 */
function compare(
  found: string | null,
  text: string,
  written: unknown,
): "added" | "kept" | "updated" | "skipped" {
  if (found === null) return "added";
  if (found === text) return "kept";
  return hashOf(found) === written ? "updated" : "skipped";
}

/**
 * Manifests in existing projects hold these values. Another algorithm would make every older text
 * that differs from the kit look like an edit.
 */
function hashOf(text: string): string {
  return createHash("sha256").update(text).digest("hex");
}

function asJson(value: unknown): string {
  return `${JSON.stringify(value, null, 2)}\n`;
}

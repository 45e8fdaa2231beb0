/*
 * Writes what became of an assistant's request into the answers folder of the project. Each answer
 * is a JSON record and then a text file whose ending, `.ok` or `.err`, is the verdict; both are
 * made from the same shortened result. Pictures lie beside them under a checked name.
 */
import { join } from "node:path";
import { withoutUnseen } from "../../../shared/without-unseen";
import { guardedFolder } from "../fs/guarded-folder";
import { KORVEL_DIR } from "../scaffold/korvel-folder";
import type { CommandResult } from "./command-result";
import { isRequestId } from "./request-file";

const MAX_OUTPUT_BYTES = 262_144;
/**
 * A longer path is left out, not cut, because a cut one would name another file.
 */
const MAX_PATH_BYTES = 4096;
const SHORTENED =
  "\n[Korvel shortened this answer: there was more of it than an answer file will carry.]";

export async function writeAnswer(
  projectDir: string,
  id: string,
  result: CommandResult,
): Promise<void> {
  const record = { version: 1, id, ...withinLimits(result) };
  // Whoever sees the second file, which is the verdict, finds the record already there.
  await writeWholeFile(projectDir, `${id}.json`, `${JSON.stringify(record)}\n`);
  await writeWholeFile(projectDir, record.ok ? `${id}.ok` : `${id}.err`, printedFor(record));
}

/** Gives the picture's full path. */
export async function keepPicture(
  projectDir: string,
  name: string,
  png: Uint8Array,
): Promise<string> {
  // Checked before the name becomes part of a path: `../../index` would lead out of the folder.
  if (!isRequestId(name)) throw new Error("that is not a name Korvel will write a file under");
  return writeWholeFile(projectDir, `${name}.png`, png);
}

function withinLimits(result: CommandResult): CommandResult {
  if (!result.ok) return { ok: false, error: withinCap(result.error) };
  const { output, path } = result;
  return {
    ok: true,
    output: output === undefined ? undefined : withinCap(output),
    path: path !== undefined && Buffer.byteLength(path) <= MAX_PATH_BYTES ? path : undefined,
  };
}

function withinCap(text: string): string {
  // Cleaned first, so that the limit counts the bytes that are really written.
  const seen = withoutUnseen(text);
  const bytes = Buffer.from(seen);
  if (bytes.length <= MAX_OUTPUT_BYTES) return seen;
  // The cut can fall inside a character, whose rest then decodes to U+FFFD: 262,143 letters and an
  // `é` make 262,145 bytes, and half of the `é` is lost. The notice comes on top of the limit.
  return bytes.subarray(0, MAX_OUTPUT_BYTES).toString() + SHORTENED;
}

/**
 * Ends the text with a line break unless it has one; an empty text stays empty.
 */
function printedFor(result: CommandResult): string {
  const text = result.ok ? (result.output ?? "") : result.error;
  return text === "" || text.endsWith("\n") ? text : `${text}\n`;
}

/** Gives the file's full path. A reader never sees half of it. */
async function writeWholeFile(
  projectDir: string,
  name: string,
  data: string | Uint8Array,
): Promise<string> {
  const path = `${KORVEL_DIR}/answers/${name}`;
  await guardedFolder(projectDir).write(path, data);
  return join(projectDir, path);
}

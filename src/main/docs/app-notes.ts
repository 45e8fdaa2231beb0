/*
 * Reads a project's notes file and tells whether its noted local address is answered by something
 * other than another program. The text passes a size limit, then JSON parsing, then a schema that
 * drops single bad fields but insists on version 1. Only a local address that survives this leads
 * to a question about its port. A missing file gives empty notes, while one that is refused or
 * doesn't parse is reported as unreadable.
 */
import { join } from "node:path";
import { z } from "zod";
import type { AppNotes, AppNotesData } from "../../../shared/contract/app-notes";
import { isLoopbackHost } from "../../../shared/loopback";
import { isWebAddress } from "../browser/web-address";
import { NotReadableError, readRegularTextFile } from "../fs/read-regular-text-file";
import type { WhoseListener } from "../ports/whose-listener";

const MAX_NOTES_BYTES = 65_536;
const MAX_SENTENCE = 200;
const MAX_TABLES = 50;
const MAX_TABLE_NAME = 120;
const UNSPECIFIED_HOSTS = ["0.0.0.0", "[::]"];

const UNREADABLE: AppNotes = { notes: null, unreadable: true, localAddressAnswers: false };

/**
 * Trimming comes first, so a text of blanks fails `min(1)`. A long text is cut and not refused:
 * 250 letters become 200 in a sentence.
 */
const textCutTo = (most: number) =>
  z
    .string()
    .trim()
    .min(1)
    .transform((text) => text.slice(0, most));
const sentence = textCutTo(MAX_SENTENCE).optional().catch(undefined);

const webAddress = (wantLoopback: boolean) =>
  z
    .string()
    .refine((address) => {
      // Has to come before `new URL`, which throws on a text it can't parse.
      if (!isWebAddress(address)) return false;
      const { hostname } = new URL(address);
      return !UNSPECIFIED_HOSTS.includes(hostname) && isLoopbackHost(hostname) === wantLoopback;
    })
    .optional()
    .catch(undefined);

const tableRowSchema = z.object({ name: textCutTo(MAX_TABLE_NAME), holds: sentence });

/** An assistant writes the file by hand, so one bad value costs only that value. */
const writtenNotesSchema = z.object({
  version: z.literal(1),
  purpose: sentence,
  published: webAddress(false),
  localAddress: webAddress(true),
  tables: z
    .unknown()
    .array()
    .transform((rows) =>
      rows.flatMap((row) => tableRowSchema.safeParse(row).data ?? []).slice(0, MAX_TABLES),
    )
    .optional()
    .catch(undefined),
  updatedAt: z.string().optional().catch(undefined),
});

/** What the assistant noted down about the app, and whether the app may be what answers where it says. */
export async function readProjectAppNotes(
  projectDir: string,
  whoseAt: WhoseListener,
): Promise<AppNotes> {
  const file = join(projectDir, ".korvel", "app-notes.json");
  try {
    // The constant is the first size refused: 65,535 bytes pass and 65,536 don't.
    const text = await readRegularTextFile(file, MAX_NOTES_BYTES - 1);
    if (text === null) return { notes: null, unreadable: false, localAddressAnswers: false };
    const notes = readAppNotes(text);
    if (!notes) return UNREADABLE;
    const { localAddress } = notes;
    const whose = localAddress === undefined ? null : await whoseAt(portOf(localAddress));
    const localAddressAnswers = whose !== null && whose !== "another's";
    return { notes, unreadable: false, localAddressAnswers };
  } catch (cause) {
    if (cause instanceof NotReadableError) return UNREADABLE;
    throw cause;
  }
}

function readAppNotes(text: string): AppNotesData | null {
  try {
    return writtenNotesSchema.parse(JSON.parse(text));
  } catch {
    return null;
  }
}

/** No more than that is asked of the address: a request to it could set something off. */
function portOf(address: string): number {
  const { port, protocol } = new URL(address);
  return Number(port) || (protocol === "https:" ? 443 : 80);
}

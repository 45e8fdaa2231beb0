import { readFileSync } from "node:fs";
import { z } from "zod";
import { languageChoiceSchema } from "../../../shared/contract/language";
import { createListeners } from "../../../shared/listeners";
import { isNotThere } from "../fs/is-not-there";
import { putAsideSync } from "../fs/put-aside";
import { writeFileAtomicSync } from "../fs/write-file-atomic";

const settingsSchema = z.object({
  // An answer that cannot be read is no consent.
  crashReports: z.boolean().default(true).catch(false),
  language: languageChoiceSchema.catch("system"),
  smallHeader: z.boolean().catch(false),
});
type Settings = z.infer<typeof settingsSchema>;

/** Everything in the file, also what another version of Korvel put there. */
const storedSchema = z.record(z.string(), z.unknown());
type Stored = z.infer<typeof storedSchema>;

const UNREADABLE: Stored = { crashReports: false };

type Needs = { filePath: string };
export type AppSettings = ReturnType<typeof createAppSettings>;

export function createAppSettings({ filePath }: Needs) {
  const listeners = createListeners<[settings: Settings]>();
  /** What was last read or written. It holds for as long as the file cannot be read. */
  let known: Stored | null = null;

  function get(): Settings {
    try {
      known = readRaw() ?? known;
    } catch {
      // The file may be readable again the next time.
    }
    return settingsSchema.parse(known ?? UNREADABLE);
  }

  /** Writes and tells also when the patch changes nothing. */
  function set(patch: Partial<Settings>): Settings {
    const before = readRaw();
    if (!before) putAsideSync(filePath);
    const stored = { ...(before ?? known ?? UNREADABLE), ...patch };
    writeFileAtomicSync(filePath, `${JSON.stringify(stored, null, 2)}\n`, 0o644);
    known = stored;

    const settings = settingsSchema.parse(stored);
    listeners.tell(settings);
    return settings;
  }

  /** Null where the file holds no settings. */
  function readRaw(): Stored | null {
    try {
      return objectIn(readFileSync(filePath, "utf8"));
    } catch (cause) {
      if (isNotThere(cause)) return known ?? {};
      // Starting from nothing here would let the next change wipe all other settings.
      throw cause;
    }
  }

  return { get, set, onChange: listeners.add };
}

function objectIn(text: string): Stored | null {
  try {
    return storedSchema.parse(JSON.parse(text));
  } catch {
    return null;
  }
}

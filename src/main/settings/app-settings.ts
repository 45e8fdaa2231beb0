import { readFileSync } from "node:fs";
import { z } from "zod";
import { languageChoiceSchema } from "../../../shared/contract/language";
import { createListeners } from "../../../shared/listeners";
import { isNotThere } from "../fs/is-not-there";
import { putAsideSync } from "../fs/put-aside";
import { writeFileAtomicSync } from "../fs/write-file-atomic";

const settingsSchema = z.object({
  crashReports: z.boolean().catch(true),
  language: languageChoiceSchema.catch("system"),
  smallHeader: z.boolean().catch(false),
});
type Settings = z.infer<typeof settingsSchema>;

/** Everything in the file, also what another version of Korvel put there. */
const storedSchema = z.record(z.string(), z.unknown());

type Needs = { filePath: string };
export type AppSettings = ReturnType<typeof createAppSettings>;

export function createAppSettings({ filePath }: Needs) {
  const listeners = createListeners<[settings: Settings]>();

  function get(): Settings {
    try {
      return settingsSchema.parse(read() ?? {});
    } catch {
      return settingsSchema.parse({});
    }
  }

  /** Writes and tells also when the patch changes nothing. */
  function set(patch: Partial<Settings>): Settings {
    const before = read();
    if (!before) putAsideSync(filePath);
    const stored = { ...before, ...patch };
    writeFileAtomicSync(filePath, `${JSON.stringify(stored, null, 2)}\n`, 0o644);

    const settings = settingsSchema.parse(stored);
    listeners.tell(settings);
    return settings;
  }

  /** Null where the file holds no settings. */
  function read(): Record<string, unknown> | null {
    try {
      return objectIn(readFileSync(filePath, "utf8"));
    } catch (cause) {
      if (isNotThere(cause)) return {};
      // Starting from nothing here would let the next change wipe all other settings.
      throw cause;
    }
  }

  return { get, set, onChange: listeners.add };
}

function objectIn(text: string): Record<string, unknown> | null {
  try {
    return storedSchema.parse(JSON.parse(text));
  } catch {
    return null;
  }
}

import { existsSync } from "node:fs";
import { join } from "node:path";
import { z } from "zod";

const settingsSchema = z.object({ enabledPlugins: z.record(z.string(), z.unknown()) });

/** The folder of Korvel's copy of the plug-in, unless the owner's own is used or the copy is not whole. */
export function memsearchDir(bundled: string, ownSettings: string | null): string | null {
  const isWhole = existsSync(join(bundled, ".claude-plugin", "plugin.json"));
  return isWhole && !ownerHasMemsearch(ownSettings) ? bundled : null;
}

function ownerHasMemsearch(ownSettings: string | null): boolean {
  try {
    const { enabledPlugins } = settingsSchema.parse(JSON.parse(ownSettings ?? ""));
    return Object.entries(enabledPlugins).some(
      ([name, isEnabled]) => name.startsWith("memsearch@") && isEnabled === true,
    );
  } catch {
    return false;
  }
}

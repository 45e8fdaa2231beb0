/*
 * Builds the settings part of the app around one `appSettings`, shared by the language keeper, the
 * channels and the caller, because its listeners and last known values belong to the instance. The
 * language starts only with `start`, not when the area is made.
 */
import { join } from "node:path";
import type { Shell } from "../../shell/shell";
import type { Area } from "../area";
import { createLanguageKeeper } from "../language/language-keeper";
import { type AppSettings, createAppSettings } from "./app-settings";
import { registerSettings } from "./channels";

export function createSettingsArea(
  shell: Shell,
  platform: string,
): Area & { appSettings: AppSettings } {
  const appSettings = createAppSettings({
    filePath: join(shell.app.folders.userData, "settings.json"),
  });
  const language = createLanguageKeeper({ shell, appSettings, platform });

  return {
    appSettings,
    start: async () => language.startLanguage(),
    channels: (registry) => registerSettings(registry, { appSettings, language }),
  };
}

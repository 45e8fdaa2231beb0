import { join } from "node:path";
import type { Shell } from "../../shell/shell";
import type { Area } from "../area";
import { createLanguageKeeper } from "../language/language-keeper";
import { type AppSettings, createAppSettings } from "./app-settings";
import { registerSettings } from "./channels";

export function createSettingsArea(
  shell: Shell,
  platform: string,
): Area & { settings: AppSettings } {
  const settings = createAppSettings({
    filePath: join(shell.app.folders.userData, "settings.json"),
  });
  const language = createLanguageKeeper({ shell, settings, platform });

  return {
    settings,
    start: async () => language.startLanguage(),
    channels: (registry) => registerSettings(registry, { settings, language }),
  };
}

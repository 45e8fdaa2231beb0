import {
  type LanguageChoice,
  type LanguageState,
  languageChangedEvent,
} from "../../../shared/contract/language";
import { type Lang, matchSystemLanguage } from "../../../shared/texts/languages";
import { getLanguage, setLanguage, setPlatform } from "../../../shared/texts/lookup";
import type { Shell } from "../../shell/shell";
import { pushToAll } from "../ipc/push";
import type { AppSettings } from "../settings/app-settings";
import { appMenuTemplate } from "./app-menu";

type Needs = { shell: Shell; appSettings: AppSettings; platform: string };
export type LanguageKeeper = ReturnType<typeof createLanguageKeeper>;

function resolveLanguage(choice: LanguageChoice, preferred: readonly string[]): Lang {
  return choice === "system" ? matchSystemLanguage(preferred) : choice;
}

/** The core decides which language Korvel speaks; every window follows. */
export function createLanguageKeeper({ shell, appSettings, platform }: Needs) {
  const { app, menu, system, windows } = shell;

  function speak(choice: LanguageChoice): void {
    setLanguage(resolveLanguage(choice, app.systemLanguages()));
    menu.install(
      appMenuTemplate(platform, (address) => {
        // The owner sees whether the browser opened.
        system.openAddress(address).catch(() => {});
      }),
    );
  }

  function startLanguage(): void {
    setPlatform(platform);
    speak(appSettings.get().language);
  }

  function languageState(): LanguageState {
    return {
      choice: appSettings.get().language,
      language: getLanguage(),
      system: matchSystemLanguage(app.systemLanguages()),
      platform,
    };
  }

  function setLanguageChoice(choice: LanguageChoice): LanguageState {
    appSettings.set({ language: choice });
    speak(choice);
    pushToAll(windows, languageChangedEvent, { language: getLanguage() });
    return languageState();
  }

  return { startLanguage, languageState, setLanguageChoice };
}

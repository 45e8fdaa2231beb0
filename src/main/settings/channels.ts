/*
 * Connects the channels for language and header size to the services behind them, translating
 * between each message's shape and theirs.
 */
import { headerSizeGetChannel, headerSizeSetChannel } from "../../../shared/contract/header-size";
import { languageGetChannel, languageSetChannel } from "../../../shared/contract/language";
import type { Registry } from "../ipc/registry";
import type { LanguageKeeper } from "../language/language-keeper";
import type { AppSettings } from "./app-settings";

export function registerSettings(
  registry: Registry,
  { appSettings, language }: { appSettings: AppSettings; language: LanguageKeeper },
): void {
  registry.register(languageGetChannel, async () => language.languageState());
  registry.register(languageSetChannel, async ({ choice }) => language.setLanguageChoice(choice));

  registry.register(headerSizeGetChannel, async () => ({ small: appSettings.get().smallHeader }));
  // Answers with what `set` returns, not with the value asked for. If the settings can't be
  // written, the error fails the call and no size is confirmed.
  registry.register(headerSizeSetChannel, async ({ small }) => ({
    small: appSettings.set({ smallHeader: small }).smallHeader,
  }));
}

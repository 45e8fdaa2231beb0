import { useSyncExternalStore } from "react";
import { languageChangedEvent, languageGetChannel } from "../../shared/contract/language";
import type { Lang } from "../../shared/texts/languages";
import { getLanguage, onLanguageChange, setLanguage, setPlatform } from "../../shared/texts/lookup";
import { call, subscribe } from "../core";

/** Speaks the owner's language before anything is drawn, and follows it from then on. */
export async function startWindowLanguage(): Promise<void> {
  try {
    const { platform, language } = await call(languageGetChannel, {});
    setPlatform(platform);
    speak(language);
  } catch (error) {
    console.error("[korvel] could not ask which language to speak", error);
  }
  subscribe(languageChangedEvent, ({ language }) => speak(language));
}

export function useLanguage(): Lang {
  return useSyncExternalStore(onLanguageChange, getLanguage);
}

function speak(language: Lang) {
  // Screen readers choose their voice by it, and Japanese its own forms of shared characters.
  document.documentElement.lang = language;
  setLanguage(language);
}

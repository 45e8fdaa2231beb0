import { useQueryClient } from "@tanstack/react-query";
import { useEffect, useSyncExternalStore } from "react";
import { languageChangedEvent, languageGetChannel } from "../../shared/contract/language";
import type { Lang } from "../../shared/texts/languages";
import { getLanguage, onLanguageChange, setLanguage, setPlatform } from "../../shared/texts/lookup";
import { call, subscribe } from "../core";
import { App } from "./app";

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

/** Draws everything again in another language, with the core's sentences asked for again. */
export function LanguageRoot() {
  useSyncExternalStore(onLanguageChange, getLanguage);
  const queryClient = useQueryClient();
  useEffect(() => onLanguageChange(() => void queryClient.invalidateQueries()), [queryClient]);
  return <App />;
}

function speak(language: Lang) {
  // Screen readers choose their voice by it, and Japanese its own forms of shared characters.
  document.documentElement.lang = language;
  setLanguage(language);
}

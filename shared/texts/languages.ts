import { SITE_ADDRESS } from "./site";

/** In the order of the language picker. */
export const LANGS = ["en", "es", "pt-BR", "fr", "de", "ja"] as const;
export type Lang = (typeof LANGS)[number];

/** For plural rules and number formats. */
export const INTL_LOCALE: Record<Lang, string> = {
  en: "en-GB",
  es: "es",
  "pt-BR": "pt-BR",
  fr: "fr",
  de: "de",
  ja: "ja",
};

const SITE_TAG: Record<Lang, string> = {
  en: "en",
  es: "es",
  "pt-BR": "pt-br",
  fr: "fr",
  de: "de",
  ja: "ja",
};

export const LANG_NAMES: Record<Lang, string> = {
  en: "English",
  es: "Español",
  "pt-BR": "Português (Brasil)",
  fr: "Français",
  de: "Deutsch",
  ja: "日本語",
};

export function isLang(value: unknown): value is Lang {
  return LANGS.some((lang) => lang === value);
}

function siteTag(lang: Lang): string {
  return SITE_TAG[lang];
}

/** The first of the system's preferred languages that Korvel speaks; English when there is none. */
export function matchSystemLanguage(preferred: readonly string[]): Lang {
  for (const tag of preferred) {
    const [base] = tag.toLowerCase().split(/[-_]/);
    if (base === "pt") return "pt-BR";
    if (isLang(base)) return base;
  }
  return "en";
}

export function siteUrl(path: string, lang: Lang): string {
  const language = lang === "en" ? "" : `/${siteTag(lang)}`;
  return `${SITE_ADDRESS}${language}${path.startsWith("/") ? "" : "/"}${path}`;
}

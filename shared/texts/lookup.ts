import { createListeners } from "../listeners";
import { type TextKey, textsIn } from "./catalogue";
import type { Entry } from "./entry";
import { INTL_LOCALE, type Lang } from "./languages";

export type Values = Record<string, string | number>;

const SYSTEM_SUFFIX: Record<string, string | undefined> = { win32: ".win", linux: ".linux" };

let current: Lang = "en";
let platform = "darwin";
const listeners = createListeners();

export function getLanguage(): Lang {
  return current;
}

export function setLanguage(lang: Lang): void {
  if (lang === current) return;
  current = lang;
  listeners.tell();
}

export const onLanguageChange = listeners.add;

export function getPlatform(): string {
  return platform;
}

/** The operating system's name as Node.js gives it. */
export function setPlatform(next: string): void {
  platform = next;
}

export function t(key: TextKey, values?: Values): string {
  return lookup(key, values);
}

/** As `t`, in the words for the owner's system where it has its own. The others speak of a Mac. */
export function tp(key: TextKey, values?: Values): string {
  const systemKey = `${key}${SYSTEM_SUFFIX[platform] ?? ""}`;
  return lookup(systemKey in textsIn("en") ? systemKey : key, values);
}

/** For what a record or an assistant keeps, whatever language the owner speaks. */
export function inEnglish(key: TextKey, values?: Values): string {
  return lookup(key, values, "en");
}

export function formatNumber(n: number, options?: Intl.NumberFormatOptions): string {
  return n.toLocaleString(INTL_LOCALE[current], options);
}

/** Names in a row, as the language lists them: "a, b und c", "a、b、c". */
export function joinNames(names: readonly string[]): string {
  return new Intl.ListFormat(INTL_LOCALE[current], { style: "narrow" }).format(names);
}

/** Names after a colon, or the first of many: "a, b, c", "a、b、c". */
export function listNames(names: readonly string[]): string {
  return names.join(current === "ja" ? "、" : ", ");
}

/** Sentences, or a name and its brackets, one after another. */
export function joinTexts(texts: readonly (string | false | null)[]): string {
  return texts.filter(Boolean).join(textGap());
}

/** Between two sentences. Japanese marks bring their own space. */
export function textGap(): string {
  return current === "ja" ? "" : " ";
}

function lookup(key: string, values?: Values, lang = current): string {
  const entry = textsIn(lang)[key] ?? textsIn("en")[key];
  return entry === undefined ? key : fill(pick(entry, lang, values), values);
}

function pick(entry: Entry, lang: Lang, values: Values = {}): string {
  if (typeof entry === "string") return entry;
  const count = Number(values.count ?? 0);
  return entry[new Intl.PluralRules(INTL_LOCALE[lang]).select(count)] ?? entry.other;
}

function fill(template: string, values: Values = {}): string {
  return template.replace(/\{(\w+)\}/g, (placeholder, name) =>
    Object.hasOwn(values, name) ? String(values[name]) : placeholder,
  );
}

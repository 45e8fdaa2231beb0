import { components } from "./areas/components";
import { home } from "./areas/home";
import { main } from "./areas/main";
import { menu } from "./areas/menu";
import { panes } from "./areas/panes";
import { screensData } from "./areas/screens-data";
import { screensMain } from "./areas/screens-main";
import { screensMore } from "./areas/screens-more";
import type { Entry } from "./entry";
import { LANGS, type Lang } from "./languages";

export const AREAS = [
  components,
  home,
  main,
  menu,
  panes,
  screensData,
  screensMain,
  screensMore,
] as const;

type KeysOf<Area> = Area extends { en: infer English } ? keyof English : never;
export type TextKey = KeysOf<(typeof AREAS)[number]>;

type Texts = Record<string, Entry | undefined>;

export const CATALOG = Object.fromEntries(LANGS.map((lang) => [lang, mergedTexts(lang)])) as Record<
  Lang,
  Texts
>;

function mergedTexts(lang: Lang): Texts {
  // Without a prototype, so that a key such as "constructor" finds nothing.
  return Object.assign(Object.create(null), ...AREAS.map((area) => area[lang]));
}

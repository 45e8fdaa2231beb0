/*
 * Merges the text tables of the areas into one lookup table per language and keeps each merged
 * table for later calls. English tables are plain objects under `en`, while the other languages
 * are functions, so their texts are built only when that language is first asked for. The key type
 * comes from the English tables alone, which makes English the reference for which texts exist.
 */
import { components } from "./areas/components";
import { home } from "./areas/home";
import { main } from "./areas/main";
import { menu } from "./areas/menu";
import { panes } from "./areas/panes";
import { screensData } from "./areas/screens-data";
import { screensMain } from "./areas/screens-main";
import { screensMore } from "./areas/screens-more";
import type { Entry } from "./entry";
import type { Lang } from "./languages";

/**
 * Order matters when two areas share a key: the later area's text replaces the earlier one in the
 * merge. `as const` keeps each area's own type, which the key type below depends on.
 */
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

/**
 * The conditional type runs over each member of the union separately, so the result holds the keys
 * of all areas. A plain `keyof` on the union would keep only the keys they have in common.
 */
type KeysOf<Area> = Area extends { en: infer English } ? keyof English : never;
export type TextKey = KeysOf<(typeof AREAS)[number]>;

/**
 * `undefined` is part of the value type because any string can be used for a lookup, so callers
 * have to handle a key without a text.
 */
type Texts = Record<string, Entry | undefined>;

const known = new Map<Lang, Texts>();

/** All texts of a language. */
export function textsIn(lang: Lang): Texts {
  // The merge runs once per language. Later calls get the same object back, so a change made to it
  // by one caller would show up for all others.
  const texts = known.get(lang) ?? mergedTexts(lang);
  known.set(lang, texts);
  return texts;
}

function mergedTexts(lang: Lang): Texts {
  // English is read directly and every other language is called, so an area needs a function under
  // each of those language codes.
  const tables = AREAS.map((area) => (lang === "en" ? area.en : area[lang]()));
  // Without a prototype, so that a key such as "constructor" finds nothing.
  return Object.assign(Object.create(null), ...tables);
}

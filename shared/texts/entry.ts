import type { Lang } from "./languages";

/** One text for each plural category that the language tells apart; `other` stands in for the rest. */
type PluralEntry = { readonly [category in Intl.LDMLPluralRule]?: string } & {
  readonly other: string;
};

export type Entry = string | PluralEntry;

/** A language's table holds every English key, each with the same kind of entry. */
export type TranslationOf<English> = {
  readonly [Key in keyof English]: English[Key] extends string ? string : PluralEntry;
};

/**
 * Gives every area the same shape: a table for each language, with the keys of the English one. A
 * translation is made when its language is first spoken, so that the others take no time at the start.
 */
export function defineArea<English>(
  table: { en: English } & Record<Exclude<Lang, "en">, () => TranslationOf<English>>,
): typeof table {
  return table;
}

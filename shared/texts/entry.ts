import type { Lang } from "./languages";

/** One text for each plural category that the language tells apart; `other` stands in for the rest. */
export type PluralEntry = { readonly [category in Intl.LDMLPluralRule]?: string } & {
  readonly other: string;
};

export type Entry = string | PluralEntry;

/** A language's table holds every English key, each with the same kind of entry. */
export type TranslationOf<English> = {
  readonly [Key in keyof English]: English[Key] extends string ? string : PluralEntry;
};

/** A table for each language; each declares itself `TranslationOf` the English one. */
export function defineArea<English>(
  table: Partial<Record<Lang, TranslationOf<English>>> & { en: English },
) {
  return table;
}

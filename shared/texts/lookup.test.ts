/*
 * Checks the text functions against the real catalogue: which language a computer gets, how a key
 * becomes words, and how numbers and lists are written. Most expectations go through the chosen
 * language and platform, which lookup.ts keeps as module state shared by the tests here. A test
 * therefore sets what it needs and leaves the reset to the hook below. Because the expected
 * strings are real catalogue texts, rewording one of those entries means changing it here too.
 */
import { afterEach, expect, test } from "vitest";
import type { TextKey } from "./catalogue";
import { isLang, type Lang, matchSystemLanguage, siteUrl } from "./languages";
import {
  formatNumber,
  getLanguage,
  inEnglish,
  joinNames,
  joinTexts,
  onLanguageChange,
  setLanguage,
  setPlatform,
  t,
  tp,
} from "./lookup";
import { SITE_ADDRESS } from "./site";

// The language and platform outlive a test, so both go back to the values lookup.ts starts with.
// Without this the listener test would leave Japanese behind, and the number test, which expects
// English at its start, would depend on the order of the tests.
afterEach(() => {
  setLanguage("en");
  setPlatform("darwin");
});

// The order of preference decides: zh is passed over, then de wins before fr is looked at. Only
// the part before the first hyphen or underscore counts, in lower case, so "EN_gb" becomes en and
// "es-419" becomes es. Portuguese from any region gets pt-BR, the one Portuguese there is. With no
// match, or an empty list, the answer is English.
test.each<[string[], Lang]>([
  [["pt-PT"], "pt-BR"],
  [["zh-Hans-CN", "de-AT", "fr-FR"], "de"],
  [["EN_gb"], "en"],
  [["es-419"], "es"],
  [["sv-SE", "nb-NO"], "en"],
  [[], "en"],
])("a computer that prefers %j gets %s", (preferred, lang) => {
  expect(matchSystemLanguage(preferred)).toBe(lang);
});

// isLang compares strictly, without folding case. So "pt-br", which is the spelling used in web
// addresses, is refused as a language code, as is "EN".
test("only the six codes, written as they are, are languages", () => {
  expect(["pt-BR", "pt-br", "system", "EN", undefined].filter(isLang)).toEqual(["pt-BR"]);
});

test("links to the web site carry the language, but for English", () => {
  // English adds no path segment, while pt-BR goes in as its lower-case site tag. "download" has
  // no leading slash, so siteUrl puts one in; "/" already has its own and must not get a second.
  expect([siteUrl("/", "en"), siteUrl("/", "pt-BR"), siteUrl("download", "de")]).toEqual([
    `${SITE_ADDRESS}/`,
    `${SITE_ADDRESS}/pt-br/`,
    `${SITE_ADDRESS}/de/download`,
  ]);
});

// The count picks the plural form as a number but is printed as it was given, so 1234 gets no
// thousands separator and "1" still counts as one. Without a count the form is chosen as for 0 and
// the placeholder stays visible. French treats 0 as singular and has a separate form for a round
// million, hence "de notes"; Japanese has a single form, even for 1.
test.each<[Lang, number | string | undefined, string]>([
  ["en", 1, "1 note"],
  ["en", 0, "0 notes"],
  ["en", 1234, "1234 notes"],
  ["en", "1", "1 note"],
  ["en", undefined, "{count} notes"],
  ["fr", 0, "0 note"],
  ["fr", 1000000, "1000000 de notes"],
  ["de", 0, "0 Notizen"],
  ["ja", 1, "1件のメモ"],
])("%s counts %s", (lang, count, words) => {
  setLanguage(lang);
  const values = count === undefined ? undefined : { count };
  expect(t("screens-data.notes.folderCount", values)).toBe(words);
  // Moving to Japanese first shows that inEnglish uses English words and English plural rules
  // whatever language is current.
  setLanguage("ja");
  if (lang === "en") expect(inEnglish("screens-data.notes.folderCount", values)).toBe(words);
});

// fill hands replace a function, so "$&" is not expanded as a replacement pattern. It also goes
// over the template just once, so a "{name}" that arrives inside a value is left alone.
test("a value is put in as it is, also when it looks like a placeholder or a pattern", () => {
  expect(t("components.language.system", { name: "$& {name}" })).toBe(
    "Same as this Mac ($& {name})",
  );
  // A value under another name fills nothing, and the placeholder stays as written instead of
  // turning into "undefined".
  expect(t("components.language.system", { other: "x" })).toBe("Same as this Mac ({name})");
});

// The first two names exist on the prototype of an ordinary object. If the catalogue let them
// through, lookup would find something that is neither undefined nor a text, and would not return
// the key. The cast is needed because TextKey does not admit these strings.
test("a key that nobody wrote shows as the key", () => {
  expect(["constructor", "__proto__", "home.nothing"].map((key) => t(key as TextKey))).toEqual([
    "constructor",
    "__proto__",
    "home.nothing",
  ]);
});

// tp adds a suffix for win32 and linux and none for darwin, so the first expectation, on the
// default platform, reads the plain key.
test("a computer is called what it is", () => {
  const name = "English";
  expect(tp("components.language.system", { name })).toBe("Same as this Mac (English)");
  setPlatform("linux");
  expect(tp("components.language.system", { name })).toBe("Same as this computer (English)");
  setPlatform("win32");
  expect(tp("components.language.system", { name })).toBe("Same as this PC (English)");
  // The platform is still win32 here. tp uses the suffixed key only if English has it, and
  // otherwise takes the plain one.
  expect(tp("components.common.cancel")).toBe("Cancel");
});

test("listeners hear of a real change once, and not after they were removed", () => {
  const heard: Lang[] = [];
  const remove = onLanguageChange(() => heard.push(getLanguage()));
  // English is already current, so setLanguage returns before telling anyone, and "en" must not
  // appear in what was heard.
  setLanguage("en");
  // The language is stored before the listeners are told, so a listener that calls getLanguage
  // gets "de", not the language being left.
  setLanguage("de");
  remove();
  setLanguage("ja");
  expect(heard).toEqual(["de"]);
});

// English is formatted with the en-GB locale, with a comma for thousands and a point for decimals;
// German swaps the two.
test("numbers are written as the language writes them", () => {
  expect(formatNumber(1234.5)).toBe("1,234.5");
  setLanguage("de");
  expect(formatNumber(1234.5)).toBe("1.234,5");
});

// The narrow list style leaves out "and" in English but keeps "und" in German. Between the name
// and its brackets joinTexts puts a space, except in Japanese, where the full-width brackets bring
// their own room.
test.each<[Lang, string, string]>([
  ["en", "a.db, b.db, c.db", "Claude (finished)"],
  ["de", "a.db, b.db und c.db", "Claude (beendet)"],
  ["ja", "a.db、b.db、c.db", "Claude（終了）"],
])("%s joins names and brackets in its own way", (lang, names, tab) => {
  setLanguage(lang);
  expect(joinNames(["a.db", "b.db", "c.db"])).toBe(names);
  // The suffix is itself a translated text, so t has to run after setLanguage; the brackets come
  // from the catalogue and only the gap from joinTexts.
  expect(joinTexts(["Claude", t("components.session.suffixFinished")])).toBe(tab);
});

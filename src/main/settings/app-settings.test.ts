/*
 * Tests the settings against real files, since the rules that matter concern what is on disk:
 * unknown entries survive a change, text that can't be read is put aside and not lost, and doubt
 * about crash reports counts as a no. `settingsHolding` prepares the file, and several tests then
 * damage it under a living instance or open a second one to tell what is remembered from what is
 * stored.
 */
import {
  mkdirSync,
  readdirSync,
  readFileSync,
  readlinkSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from "node:fs";
import { dirname, join } from "node:path";
import { expect, test, vi } from "vitest";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createAppSettings } from "./app-settings";

const defaults = { crashReports: true, language: "system", smallHeader: false };

/**
 * With null not even the folder around the file exists, so the first `set` has to make it.
 */
function settingsHolding(text: string | null) {
  const filePath = join(temporaryFolder(), "korvel", "settings.json");
  if (text !== null) {
    mkdirSync(join(filePath, ".."));
    writeFileSync(filePath, text);
  }
  return { filePath, settings: createAppSettings({ filePath }) };
}

// `after` is what the file holds, not what `get` returns: defaults are not written into it. In the
// last row "it" reads as "system", yet stays in the file beside the unknown `later`.
test.each([
  { text: null, change: { smallHeader: true }, after: { smallHeader: true } },
  { text: "{}", change: {}, after: {} },
  {
    text: '{"later":{"a":[1]},"language":"it"}',
    change: { smallHeader: true },
    after: { later: { a: [1] }, language: "it", smallHeader: true },
  },
] as const)("$text reads as the defaults; then $change", ({ text, change, after }) => {
  const { filePath, settings } = settingsHolding(text);
  expect(settings.get()).toEqual(defaults);
  expect(settings.set(change)).toEqual({ ...defaults, ...change });
  expect(settings.get()).toEqual({ ...defaults, ...change });
  expect(readFileSync(filePath, "utf8")).toBe(`${JSON.stringify(after, null, 2)}\n`);
});

test("settings that can't be read stay beside the new ones, each time", () => {
  const { filePath, settings } = settingsHolding('{"language":"ja"');
  settings.get();
  // Reading alone moves nothing; only a change puts the damaged file aside.
  expect(readdirSync(dirname(filePath))).toEqual(["settings.json"]);
  settings.set({ language: "de" });
  settings.set({ smallHeader: true });
  // "[]" is valid JSON but no record, so it is put aside too. `smallHeader` still survives,
  // because the change builds on the settings last known.
  writeFileSync(filePath, "[]");
  settings.set({ language: "fr" });
  const names = readdirSync(dirname(filePath)).sort();
  expect(names.map((name) => readFileSync(join(dirname(filePath), name), "utf8"))).toEqual([
    JSON.stringify({ crashReports: false, language: "fr", smallHeader: true }, null, 2).concat(
      "\n",
    ),
    '{"language":"ja"',
    "[]",
  ]);
});

test.each(["", '{"crashReports": tru', "[]", "null", "42", '{"crashReports":"yes"}'])(
  "%j allows no crash reports, until the owner does",
  (text) => {
    const { filePath, settings } = settingsHolding(text);
    expect(settings.get()).toEqual({ ...defaults, crashReports: false });
    settings.set({ language: "de" });
    // A new instance remembers nothing, so its answer has to come from the file.
    const afterwards = createAppSettings({ filePath });
    expect(afterwards.get()).toEqual({ ...defaults, crashReports: false, language: "de" });
    expect(afterwards.set({ crashReports: true }).crashReports).toBe(true);
  },
);

test("listeners hear every change until they are removed", () => {
  const { settings } = settingsHolding('{"crashReports":false}');
  const hear = vi.fn();
  const remove = settings.onChange(hear);
  // An empty patch is told as well, which gives the first of the two calls below.
  settings.set({});
  settings.set({ language: "pt-BR" });
  remove();
  settings.set({ smallHeader: true });
  expect(hear.mock.calls).toEqual([
    [{ ...defaults, crashReports: false }],
    [{ ...defaults, crashReports: false, language: "pt-BR" }],
  ]);
});

test("while the file cannot be read the last settings hold, and no change replaces it", () => {
  const { filePath, settings } = settingsHolding("{}");
  const chosen = settings.set({ crashReports: false, language: "de" });
  const hear = vi.fn();
  settings.onChange(hear);

  for (const text of ["", "{"]) {
    // Both texts stand for a file caught half written.
    writeFileSync(filePath, text);
    expect(settings.get()).toEqual(chosen);
  }
  rmSync(filePath);
  expect(settings.get()).toEqual(chosen);
  // A link to itself exists but can't be opened, unlike the missing file before it.
  symlinkSync(filePath, filePath);
  expect(settings.get()).toEqual(chosen);
  // With nothing remembered, a file that can't be opened allows no crash reports, though a missing
  // one would.
  expect(createAppSettings({ filePath }).get()).toEqual({ ...defaults, crashReports: false });
  // `set` reads before it writes, so the error comes before the link is replaced or a listener is
  // told.
  expect(() => settings.set({ smallHeader: true })).toThrow("ELOOP");
  expect(readlinkSync(filePath)).toBe(filePath);
  expect(hear).not.toHaveBeenCalled();
});

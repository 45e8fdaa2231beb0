import { expect, onTestFinished, test } from "vitest";
import { setLanguage } from "../shared/texts/lookup";
import { when } from "./when";

const local = (text: string) => new Date(text);

test.each([
  { now: "2026-06-11T00:00", at: "2026-06-11T00:00", words: "today, 00:00" },
  { now: "2026-06-11T00:00", at: "2026-06-10T23:59", words: "yesterday, 23:59" },
  { now: "2026-06-11T23:59", at: "2026-06-10T00:00", words: "yesterday, 00:00" },
  { now: "2026-06-11T00:00", at: "2026-06-09T23:59", words: "9 Jun, 23:59" },
  { now: "2026-06-11T12:00", at: "2026-06-12T09:05", words: "12 Jun, 09:05" },
  { now: "2026-06-11T12:00", at: "soon", words: "at a time Korvel could not read" },
])("at $now, $at is $words", ({ now, at, words }) => {
  const time = local(at);
  const text = Number.isNaN(time.getTime()) ? at : time.toISOString();
  expect(when(text, local(now).getTime())).toBe(words);
});

test("a day of 23 or 25 hours counts as one, wherever the version was made", () => {
  const { TZ } = process.env;
  process.env.TZ = "Europe/Berlin";
  setLanguage("de");
  onTestFinished(() => {
    if (TZ === undefined) delete process.env.TZ;
    else process.env.TZ = TZ;
    setLanguage("en");
  });
  const at = (now: string, then: string) => when(then, local(now).getTime());
  expect(at("2026-03-30T00:10", "2026-03-29T00:20:00+01:00")).toBe("gestern, 00:20");
  expect(at("2026-10-26T00:10", "2026-10-25T00:20:00+02:00")).toBe("gestern, 00:20");
  expect(at("2026-10-27T00:10", "2026-10-25T22:20:00+00:00")).toBe("25. Okt., 23:20");
});

/*
 * Loads the contract's modules and tells channels from events by their keys. The arrays that
 * `channels.ts` exports have neither key, so nothing is counted twice.
 */
import { expect, test } from "vitest";

const families = import.meta.glob<object>(["./*.ts", "!./*.test.ts"], { eager: true });

test("every channel and every event has a name of its own", () => {
  const definitions = Object.values(families).flatMap((family) => Object.values(family));
  const channels = definitions.filter((value) => "input" in value);
  const events = definitions.filter((value) => "payload" in value);
  const names = [...channels, ...events].map(({ name }) => name);
  // Keeps only repeats, so a failure prints the names that clash.
  expect(names.filter((name, index) => names.indexOf(name) !== index)).toEqual([]);
  // Adding or removing a channel or event means changing these counts.
  expect([channels.length, events.length]).toEqual([125, 19]);
});

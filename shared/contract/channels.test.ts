import { expect, test } from "vitest";
import { allChannels, allEvents } from "./channels";

test("every channel and every event has a name of its own", () => {
  const names = [...allChannels, ...allEvents].map(({ name }) => name);
  expect(names.filter((name, index) => names.indexOf(name) !== index)).toEqual([]);
  expect([allChannels.length, allEvents.length]).toEqual([122, 19]);
});

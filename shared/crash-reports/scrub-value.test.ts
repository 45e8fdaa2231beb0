/*
 * Runs scrubValue on nested values with made-up places, checking what is hidden by name, what is
 * scrubbed as text, and where the descent stops.
 */
import { expect, test } from "vitest";
import { scrubValue } from "./scrub-value";

const places = { home: "/home/ana", userData: "/home/ana/.config/Korvel", hostname: "laptop" };

test("what a name calls secret is hidden, and every text is scrubbed", () => {
  const bytes = new Uint8Array([1]);
  // An object under a secret name is still entered: `password` keeps `length: 4`, while the
  // `token` inside it is hidden.
  const value = {
    password: { token: "a", length: 4, place: "/home/ana/shop/a.js" },
    "x-api-key": "c",
    bytes,
    list: ["/home/ana/shop/a.js", 1, null, true],
    "/home/ana/shop": { cookieJar: 1, other: "on laptop" },
  };
  expect(scrubValue(value, places)).toEqual({
    password: { token: "[hidden]", length: 4, place: "~/…/a.js" },
    "x-api-key": "[hidden]",
    bytes,
    list: ["~/…/a.js", 1, null, true],
    "~/…": { cookieJar: "[hidden]", other: "on [this computer]" },
  });
});

test("what goes round in circles or too deep is cut", () => {
  const circle: { self?: unknown } = {};
  circle.self = circle;
  expect(scrubValue(circle, places)).toEqual({ self: "…" });

  // Of twenty nested arrays, depths 0 to 16 are copied and the one at 17 becomes the ellipsis,
  // hence 17 brackets.
  const deep = Array.from({ length: 20 }).reduce<unknown>((inner) => [inner], "end");
  expect(JSON.stringify(scrubValue(deep, places))).toBe(`${"[".repeat(17)}"…"${"]".repeat(17)}`);
});

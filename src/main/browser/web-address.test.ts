/*
 * Holds tables of input and expected result for how typed text becomes a web address, which
 * addresses lie on this computer, and which port they name.
 */
import { expect, test } from "vitest";
import { localPortOf, mayAct, typedWebAddress } from "./web-address";

// `localhost:3000` has the shape of a scheme with a colon, yet must be read as host and port. Port
// 80 disappears because `URL` drops a scheme's default port.
test.each([
  [" localhost:3000 ", "http://localhost:3000/"],
  ["localhost:3000/a?b#c", "http://localhost:3000/a?b#c"],
  ["[::1]:80/a", "http://[::1]/a"],
  ["bakery.example", "http://bakery.example/"],
  ["HTTPS://Bakery.example/Ä", "https://bakery.example/%C3%84"],
  ["  ", null],
  ["my new booking page", null],
  ["file:///etc/passwd", null],
  ["javascript:alert(1)", null],
  ["mailto:ana@bakery.example", null],
  ["about:blank", null],
])("typed %j leads to %j", (typed, address) => {
  expect(typedWebAddress(typed)).toBe(address);
});

test.each([
  ["http://localhost:3000/", true],
  ["https://127.0.0.9/a", true],
  ["http://[::1]:80/", true],
  ["http://localhost.bakery.example/", false],
  ["http://127.0.0.1@bakery.example/", false],
  ["http://0.0.0.0:3000/", false],
  ["file://localhost/etc/passwd", false],
  ["", false],
])("the assistant may act on %j: %j", (address, may) => {
  expect(mayAct(address)).toBe(may);
});

test.each([
  ["http://localhost:3000/shop", 3000],
  ["https://localhost/", 443],
  ["http://127.0.0.1/", 80],
  ["http://bakery.example:3000/", null],
  ["", null],
])("%j is on this computer's port %j", (address, port) => {
  expect(localPortOf(address)).toBe(port);
});

import { expect, test } from "vitest";
import { appAddress } from "./app-address";
import { mayAct, typedWebAddress } from "./web-address";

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
  ["localhost:3000", 3100, { address: "http://localhost:3000/", port: 3000 }],
  ["https://localhost", null, { address: "https://localhost/", port: 443 }],
  ["http://127.0.0.1/shop", null, { address: "http://127.0.0.1/shop", port: 80 }],
  [null, 3100, { address: "http://localhost:3100/", port: 3100 }],
  ["0.0.0.0:3000", 3100, null],
  [null, null, null],
])("an app that printed %j with port %j is at %j", (printed, port, app) => {
  expect(appAddress(printed, port)).toEqual(app);
});

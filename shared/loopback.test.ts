/*
 * Checks which spellings of a host name count as this computer, and that near misses do not:
 * `0127.0.0.1` fails because the first part must be exactly "127", `::ffff:8f00:1` because it
 * lacks the leading `7f`.
 */
import { expect, test } from "vitest";
import { isLoopbackHost } from "./loopback";

test.each([
  "localhost",
  "LOCALHOST",
  "localhost.",
  "::1",
  "[::1]",
  "127.0.0.1",
  "127.255.255.255",
  "127.000.000.001",
  "::ffff:127.0.0.1",
  "[::FFFF:7F00:1]",
])("%s is this computer", (host) => {
  expect(isLoopbackHost(host)).toBe(true);
});

test.each([
  "",
  "foo.localhost",
  "localhost.shop.test",
  "localhost..",
  "0:0:0:0:0:0:0:1",
  "127.1",
  "127.0.0.256",
  "127.0.0.1.shop.test",
  "0127.0.0.1",
  "128.0.0.1",
  "::ffff:10.0.0.1",
  "::ffff:8f00:1",
  "::ffff:localhost",
])("%s is another computer", (host) => {
  expect(isLoopbackHost(host)).toBe(false);
});

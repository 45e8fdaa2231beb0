/*
 * Feeds single lines to `readShareAddress`. The name must be one whole label right before the
 * domain, with nothing after it that would make another host, and `api` is passed over for a later
 * link.
 */
import { expect, test } from "vitest";
import { readShareAddress } from "./read-share-address";

test.each([
  { line: "| https://Warm-Crust.TryCloudflare.com |", address: "warm-crust" },
  { line: "https://api.trycloudflare.com gave https://oven.trycloudflare.com", address: "oven" },
  { line: "POST https://api.trycloudflare.com/tunnel", address: null },
  { line: "https://oven.trycloudflare.com/path", address: "oven" },
  { line: "https://oven.trycloudflare.com.example.org", address: null },
  { line: "https://oven.trycloudflare.community", address: null },
  { line: "https://a.oven.trycloudflare.com", address: null },
  { line: "https://-oven.trycloudflare.com", address: null },
  { line: "http://oven.trycloudflare.com", address: null },
])("$line: $address", ({ line, address }) => {
  // For rows without a link, `null && …` stays null, so null itself is expected.
  expect(readShareAddress(line)).toBe(address && `https://${address}.trycloudflare.com`);
});

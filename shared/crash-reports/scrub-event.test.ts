/*
 * Checks what `scrubBreadcrumb` and `scrubEvent` let through. The first table expects each
 * breadcrumb to come back stripped or as null, and to stay as it is when scrubbed again. The
 * second lists events that must be dropped whole. The last test sends one event with owner's data
 * in many fields and compares all that remains.
 */
import type { Breadcrumb, Event } from "@sentry/core";
import { expect, test } from "vitest";
import { scrubBreadcrumb, scrubEvent } from "./scrub-event";

const places = { home: "/home/ana", userData: "/home/ana/.config/Korvel", hostname: "laptop" };
/**
 * 1500 characters, so it passes both the 200 allowed in a breadcrumb and the 1000 allowed in an
 * event's texts.
 */
const long = "word ".repeat(300);

// Of a console call only the first argument survives, so "Ana" goes although `message` repeats it.
// A first argument that is blank or no string gives null, and so does a terminal code in any
// argument.
test.each<{ breadcrumb: Breadcrumb; scrubbed: Breadcrumb | null }>([
  { breadcrumb: { category: "pty", message: "$ ls" }, scrubbed: null },
  { breadcrumb: { category: "pty.data" }, scrubbed: null },
  { breadcrumb: { category: "owner-app" }, scrubbed: null },
  { breadcrumb: { category: "korvel", message: "\u001b[1mhello" }, scrubbed: null },
  { breadcrumb: { category: "console", data: { arguments: [" ", "a"] } }, scrubbed: null },
  { breadcrumb: { category: "console", data: { arguments: [{ a: 1 }] } }, scrubbed: null },
  { breadcrumb: { category: "console", data: { arguments: ["a", "\u001b[1m"] } }, scrubbed: null },
  {
    breadcrumb: {
      category: "console",
      level: "error",
      message: "in /home/ana/shop/a.js Ana",
      data: { arguments: ["in /home/ana/shop/a.js", "Ana"], logger: "console" },
      timestamp: 1,
    },
    scrubbed: { category: "console", level: "error", message: "in ~/…/a.js", timestamp: 1 },
  },
  {
    breadcrumb: { category: "ui.input", message: "input", data: { value: "Ana" } },
    scrubbed: { category: "ui.input", message: "input" },
  },
  {
    breadcrumb: {
      category: "fetch",
      data: { url: "https://a.test/b?c", method: "GET", status_code: 200, body: "Ana" },
    },
    scrubbed: {
      category: "fetch",
      data: { url: "https://a.test/…", method: "GET", status_code: 200 },
    },
  },
  { breadcrumb: { message: long }, scrubbed: { message: `${long.slice(0, 199)}…` } },
])("$breadcrumb leaves as $scrubbed", ({ breadcrumb, scrubbed }) => {
  const once = scrubBreadcrumb(breadcrumb, places);
  // `toEqual` passes over keys that are undefined, such as the `type` that a console breadcrumb
  // gets.
  expect(once).toEqual(scrubbed);
  // It is scrubbed again with the event, and once more before it leaves.
  expect(once && scrubBreadcrumb(once, places)).toEqual(scrubbed);
});

// One mark is enough. In the last row it sits in the second exception, so looking at the first
// alone would fail.
test.each<Event>([
  { tags: { "korvel.source": "owner-app" } },
  { logger: "pty" },
  { message: "\u001b[1mhello" },
  { logentry: { message: "\u001b[1mhello" } },
  { exception: { values: [{ value: "a" }, { value: "\u001b[1mhello" }] } },
])("%j is the owner's own output", (event) => {
  expect(scrubEvent(event, places)).toBeNull();
});

test("of an event only what Korvel did and with which versions is left", () => {
  const event: Event = {
    message: long,
    logentry: { message: long },
    exception: { values: [{ type: "Error", value: long }] },
    user: { email: "ana@example.org" },
    server_name: "laptop",
    request: { url: "https://a.test" },
    extra: { customer: "Ana" },
    contexts: {
      device: { name: "Ana's" },
      culture: { timezone: "Europe/Lisbon" },
      os: { name: "Linux", version: "6", distro: "x" },
      trace: { trace_id: "1", span_id: "2" },
    },
    breadcrumbs: [{ category: "pty" }, { message: "on laptop" }],
  };
  // 999 characters and the sign for the cut make exactly 1000, which a second scrubbing leaves
  // alone.
  const cut = `${long.slice(0, 999)}…`;
  expect(scrubEvent(event, places)).toEqual({
    message: cut,
    logentry: { message: cut },
    exception: { values: [{ type: "Error", value: cut }] },
    contexts: { os: { name: "Linux", version: "6" }, trace: { trace_id: "1", span_id: "2" } },
    breadcrumbs: [{ message: "on [this computer]" }],
  });
});

/*
 * Sends one envelope of mixed items through `scrubEnvelope` and then looks at the same array,
 * which the function changes in place.
 */
import { expect, test } from "vitest";
import { scrubEnvelope } from "./scrub-envelope";

const places = { home: "/home/ana", userData: "/home/ana/.config/Korvel", hostname: "laptop" };

test("whatever is put into an envelope is scrubbed, or taken out of it", () => {
  const bytes = new Uint8Array([1]);
  const items: Parameters<typeof scrubEnvelope>[0][1] = [
    [{ type: "attachment" }, "a"],
    [{ type: "event" }, { message: "\u001b[1mhello" }],
    [{ type: "event" }, { message: "in /home/ana/shop/a.js", server_name: "laptop" }],
    [{ type: "replay_recording" }, "a"],
    [{ type: "client_report" }, { reason: "on laptop" }],
    [{ type: "client_report" }, bytes],
  ];
  scrubEnvelope([{}, items], places);
  // Three of the six items remain: the event with a terminal colour code is dropped whole, while
  // the bytes come through unchanged.
  expect(items).toEqual([
    [{ type: "event" }, { message: "in ~/…/a.js" }],
    [{ type: "client_report" }, { reason: "on [this computer]" }],
    [{ type: "client_report" }, bytes],
  ]);
});

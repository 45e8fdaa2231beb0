/*
 * Cleans the items of an envelope in place: some types are dropped outright, events and
 * transactions go through `scrubEvent`, and the rest through `scrubValue`.
 */
import type { Event } from "@sentry/core";
import { scrubEvent } from "../../../shared/crash-reports/scrub-event";
import type { Places } from "../../../shared/crash-reports/scrub-text";
import { scrubValue } from "../../../shared/crash-reports/scrub-value";

const NEVER_SENT_ITEMS = [
  "attachment",
  "replay_event",
  "replay_recording",
  "profile",
  "profile_chunk",
  "feedback",
];

type Item = [header: { type?: string }, payload: unknown];
type EventItem = [header: Item[0], payload: Event];

/** Scrubs all that is about to leave, whoever has put it there. */
export function scrubEnvelope([, items]: [header: unknown, items: Item[]], places: Places): void {
  const scrubbed = items.flatMap((item): Item[] => {
    const [header, payload] = item;
    // An item without a type matches nothing in the list, so it is kept and scrubbed as a plain
    // value.
    if (NEVER_SENT_ITEMS.includes(header.type ?? "")) return [];
    if (!isEvent(item)) return [[header, scrubValue(payload, places)]];
    const event = scrubEvent(item[1], places);
    // An event for which `scrubEvent` gives nothing back leaves the envelope altogether.
    return event ? [[header, event]] : [];
  });
  // Nothing is returned, so the caller's own array has to be refilled.
  items.splice(0, items.length, ...scrubbed);
}

function isEvent(item: Item): item is EventItem {
  return item[0].type === "event" || item[0].type === "transaction";
}

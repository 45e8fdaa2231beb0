/*
 * Gathers the contract's channels and events by loading its modules and sorting their exports by
 * key, so a new module needs no entry here.
 */
import type { z } from "zod";
import type { ChannelDefinition, EventDefinition } from "./define";

type Channel = ChannelDefinition<z.ZodType, z.ZodType>;
type Event = EventDefinition<z.ZodType>;

/**
 * This module leaves itself out, as its own exports aren't set yet while it runs.
 */
const families = import.meta.glob<object>(["./*.ts", "!./*.test.ts", "!./channels.ts"], {
  eager: true,
});
/**
 * `in` throws on a string or number, so contract modules may export only objects and functions as
 * values.
 */
const definitions = Object.values(families).flatMap((family) => Object.values(family));

/** For whoever must go through the whole contract. */
export const allChannels = definitions.filter((value): value is Channel => "input" in value);
export const allEvents = definitions.filter((value): value is Event => "payload" in value);

const TIME =
  /^(?<day>\d{4}-\d\d-\d\d)(?:(?<gap>[ T])(?<clock>\d\d:\d\d(?<seconds>:\d\d(?:\.(?<fraction>\d+))?)?)(?<zone> ?(?:Z|[+-]\d\d:?\d\d))?)?$/;
const CLOCK = /^\d\d:\d\d/;
const ANY_DAY = "2000-01-01 ";

/** SQLite has no type for times. As seconds since 1970 this is in 2286, as milliseconds in April 1970. */
export const LARGEST_IN_SECONDS = 1e10;
/** Years and days are smaller numbers than the seconds since 1970. */
const LEAST_IN_SECONDS = 1e8;

/**
 * A typed time in the form of another one: some tools read no form but their own, and fail with
 * every row when one is written otherwise. Null for what is no time, where the other one is.
 */
export function timeLike(kept: string, typed: string): string | null {
  if (CLOCK.test(kept)) {
    return timeLike(ANY_DAY + kept, ANY_DAY + typed)?.slice(ANY_DAY.length) ?? null;
  }
  const form = TIME.exec(kept)?.groups;
  if (!form) return typed;
  const moment = momentOf(typed);
  if (moment === null) return null;
  // A tool that reads days fails with a time of day behind one.
  if (!form.clock) return TIME.exec(typed)?.groups?.clock ? null : typed;

  const [day, wholeClock = ""] = new Date(moment).toISOString().slice(0, 19).split("T");
  const clock = form.seconds ? wholeClock : wholeClock.replace(/:00$/, "");
  const { fraction: typedFraction = "" } = TIME.exec(typed)?.groups ?? {};
  const fraction = typedFraction.replace(/0+$/, "").padEnd(form.fraction?.length ?? 0, "0");
  const utc = (form.zone ?? "").replace("-", "+").replace(/\d/g, "0");
  return `${day}${form.gap}${clock}${fraction && `.${fraction}`}${utc}`;
}

/** A typed time that means what it says also on a server elsewhere: the cells show times in UTC. */
export function timeInUtc(typed: string): string {
  const { day, clock = "00:00", zone } = TIME.exec(typed)?.groups ?? {};
  return day === undefined || zone ? typed : `${day} ${clock}Z`;
}

/** A typed time as a number among others, of which this is the largest; null where that is none. */
export function timeAsNumber(largest: number, typed: string): number | null {
  const moment = momentOf(typed);
  if (moment === null || largest < LEAST_IN_SECONDS) return null;
  return largest > LARGEST_IN_SECONDS ? moment : Math.floor(moment / 1000);
}

/** In milliseconds since 1970. What has no zone is taken for UTC. */
function momentOf(typed: string): number | null {
  const { day, clock = "00:00", zone = "Z" } = TIME.exec(typed)?.groups ?? {};
  const midnight = Date.parse(`${day}T00:00Z`);
  const moment = Date.parse(`${day}T${clock}${zone.trim()}`);
  if (Number.isNaN(midnight) || Number.isNaN(moment)) return null;
  // JavaScript takes 31 February for 2 March.
  return new Date(midnight).toISOString().startsWith(`${day}T`) ? moment : null;
}

import { isNotThere } from "./is-not-there";

/** Null where what is looked for is not there. */
export async function ifThere<Found>(found: Promise<Found>): Promise<Found | null> {
  try {
    return await found;
  } catch (cause) {
    if (isNotThere(cause)) return null;
    throw cause;
  }
}

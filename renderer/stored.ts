import type { z } from "zod";

/** What the window remembers by itself. Where it may keep nothing, that lasts as long as the page. */
export function readStored(key: string): string | null {
  try {
    return localStorage.getItem(key);
  } catch {
    return null;
  }
}

export function writeStored(key: string, value: string): void {
  try {
    localStorage.setItem(key, value);
  } catch {
    // There is no room, or no such place.
  }
}

export function removeStored(key: string): void {
  try {
    localStorage.removeItem(key);
  } catch {
    // There is no such place.
  }
}

/** Null also for what another version of Korvel has stored in another form. */
export function readStoredAs<Schema extends z.ZodType>(
  key: string,
  schema: Schema,
): z.infer<Schema> | null {
  try {
    return schema.parse(JSON.parse(readStored(key) ?? ""));
  } catch {
    return null;
  }
}

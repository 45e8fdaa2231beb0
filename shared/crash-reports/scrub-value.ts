import { HIDDEN } from "../redaction";
import { type Places, scrubText } from "./scrub-text";

const MOST_DEPTH = 16;
/** Stands for what is too deep, or was there already. */
const ELSEWHERE = "…";

const SECRET_KEY =
  /password|passwd|secret|token|authorization|cookie|database_url|(?:api|access|private)[_-]?key/i;

/** The value with every text in it scrubbed, and hidden where its name calls it secret. */
export function scrubValue<Value>(value: Value, places: Places): Value {
  const met = new Set<object>();

  function scrub(part: unknown, depth: number): unknown {
    if (typeof part === "string") return scrubText(part, places);
    if (typeof part !== "object" || part === null) return part;
    if (depth > MOST_DEPTH || met.has(part)) return ELSEWHERE;
    if (ArrayBuffer.isView(part) || part instanceof ArrayBuffer) return part;
    met.add(part);
    if (Array.isArray(part)) return part.map((entry) => scrub(entry, depth + 1));
    return Object.fromEntries(
      Object.entries(part).map(([name, field]) => [
        scrubText(name, places),
        SECRET_KEY.test(name) && typeof field !== "object" ? HIDDEN : scrub(field, depth + 1),
      ]),
    );
  }

  // Only texts change, each into another one.
  return scrub(value, 0) as Value;
}

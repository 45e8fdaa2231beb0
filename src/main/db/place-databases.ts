import type { PlaceDbFailure, PlaceDbTarget } from "../../../shared/contract/place-data";
import type { PlaceName } from "../../../shared/contract/places";
import type { PatternOrNull } from "../pattern/area";
import type { Use } from "./local-store";
import { mayOpenStore } from "./pattern-gate";
import type { Reader } from "./reader";

export type PlaceDatabases = ReturnType<typeof createPlaceDatabases>;

/** The databases of Dev and Live. An app has no places yet, as Korvel cannot send it anywhere. */
export function createPlaceDatabases({ patternOrNull }: { patternOrNull: PatternOrNull }) {
  async function withRailwayPlaceDatabase<Value>(
    projectId: string,
    _place: PlaceName,
    _use: (reader: Reader, target: PlaceDbTarget) => Promise<Value>,
  ): Promise<Use<Value, PlaceDbFailure>> {
    const mayOpen = mayOpenStore(await patternOrNull(projectId));
    return { ok: false, failure: { state: mayOpen ? "not-set-up" : "nothing-to-open" } };
  }

  return { withRailwayPlaceDatabase };
}

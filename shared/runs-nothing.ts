import type { StoreState } from "./contract/places";

export function hasCrashed(store: StoreState): boolean {
  return store.kind === "failed" && store.which === "CRASHED";
}

/** Whether nobody finds an app at a place, whatever was sent there. */
export function runsNothing(store: StoreState): boolean {
  return hasCrashed(store) || store.kind === "gone" || store.kind === "never-sent";
}

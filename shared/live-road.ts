import type { PlaceName, StoreState } from "./contract/places";
import type { NotFromDevReason } from "./contract/send";

/** Why Live cannot take Dev's version now, as both places are; null when it can. */
export function whyLiveIsClosed(
  recorded: { ok: true } | { ok: false; reason: NotFromDevReason },
  { dev, live }: Record<PlaceName, StoreState>,
): NotFromDevReason | null {
  const isLost = !recorded.ok && recorded.reason === "live-has-it" && runsNothing(live);
  if (!recorded.ok && !isLost) return recorded.reason;
  // A version can run when its send ends, and stop for good soon after.
  return hasCrashed(dev) ? "dev-last-send-failed" : null;
}

function runsNothing(store: StoreState): boolean {
  return hasCrashed(store) || store.kind === "gone" || store.kind === "never-sent";
}

function hasCrashed(store: StoreState): boolean {
  return store.kind === "failed" && store.which === "CRASHED";
}

import type { StoreState } from "../../../shared/contract/places";
import type { NotFromDevReason } from "../../../shared/contract/send";
import type { DeploymentsRecord, Send } from "./deployments-record";

type LiveSource = { ok: true; version: Send } | { ok: false; reason: NotFromDevReason };

/**
 * What Live may be sent: exactly what Dev runs, and only when that is what Dev was last meant to run.
 * The record decides. Railway is asked only whether Live has lost what it was sent.
 */
export async function liveSource(
  { dev, live, history }: DeploymentsRecord,
  storeOfLive: () => Promise<StoreState>,
): Promise<LiveSource> {
  const newest = history.find(({ place }) => place === "dev");
  if (newest?.result === "failed") return { ok: false, reason: "dev-last-send-failed" };
  if (!dev) return { ok: false, reason: "dev-has-nothing" };
  if (live?.commit === dev.commit && !runsNothing(await storeOfLive())) {
    return { ok: false, reason: "live-has-it" };
  }
  return { ok: true, version: dev };
}

function runsNothing(store: StoreState): boolean {
  const hasCrashed = store.kind === "failed" && store.which === "CRASHED";
  return hasCrashed || store.kind === "gone" || store.kind === "never-sent";
}

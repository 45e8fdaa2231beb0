import type { NotFromDevReason } from "../../../shared/contract/send";
import type { DeploymentsRecord, Send } from "./deployments-record";

type LiveSource = { ok: true; version: Send } | { ok: false; reason: NotFromDevReason };

/** What Live may be sent: exactly what Dev runs, and only when that is what Dev was last meant to run. */
export function liveSource({ dev, live, history }: DeploymentsRecord): LiveSource {
  const newest = history.find(({ place }) => place === "dev");
  if (newest?.result === "failed") return { ok: false, reason: "dev-last-send-failed" };
  if (!dev) return { ok: false, reason: "dev-has-nothing" };
  if (live?.commit === dev.commit) return { ok: false, reason: "live-has-it" };
  return { ok: true, version: dev };
}

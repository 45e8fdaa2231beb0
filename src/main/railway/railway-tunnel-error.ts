import type { PlaceDbFailure } from "../../../shared/contract/place-data";

type Reason = Extract<
  PlaceDbFailure["state"],
  "not-set-up" | "cannot-open" | "cli-missing" | "cli-unknown" | "railway-refused" | "live-private"
>;

/** Why there is no way to a place's database. */
export class RailwayTunnelError extends Error {
  override name = "RailwayTunnelError";

  constructor(
    readonly reason: Reason,
    cause?: unknown,
  ) {
    super(reason, { cause });
  }
}

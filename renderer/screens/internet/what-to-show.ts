import type { RailwayRecordedProjectStatus } from "../../../shared/contract/railway-setup";

type Facts = {
  isSetUp: boolean;
  /** Also while nobody can tell. */
  hasKey: boolean;
  recorded: { data: RailwayRecordedProjectStatus | undefined; isPending: boolean };
};

/** What stands for Dev and Live: the way to them, why they are out of reach, or they themselves. */
export function whatToShow({ isSetUp, hasKey, recorded }: Facts) {
  if (!isSetUp) return { view: "set-up" } as const;
  if (!hasKey) return { view: "connect-again" } as const;
  if (recorded.isPending) return { view: "checking" } as const;
  if (recorded.data?.state !== "unreachable") return { view: "places" } as const;
  return { view: "unreachable", status: recorded.data } as const;
}

/*
 * Puts the states that come back from a Railway setup into sentences for the owner. The functions
 * that explain a trouble answer null when there is none, so a caller can use the result both as a
 * test and as the text. Free text from a failure goes through translateRailwayDetail first, and is
 * shown itself only where that knows no sentence for it.
 */
import type {
  RailwayConfigPlanResult,
  RailwayRecordedProjectStatus,
  RailwaySetupApplyResult,
  RailwaySetupBeginResult,
  RailwaySetupStatus,
} from "../../../shared/contract/railway-setup";
import { t } from "../../../shared/texts/lookup";
import { translateRailwayDetail } from "./translate-railway-detail";

/** Why Dev and Live cannot be made now; null when they can. */
export function setupStatusNotice({ state }: RailwaySetupStatus): string | null {
  // There is no default case, so under strict type checks a new state without a sentence fails to
  // compile.
  switch (state) {
    case "cli-missing":
      return t("screens-main.setup.status.cliMissing");
    case "cli-unknown":
      return t("screens-main.setup.cliUnknown");
    case "not-connected":
      return t("screens-main.setup.notConnected");
    case "ready":
      return null;
  }
}

/** Why a half of the setup did not come to its end; null when it did. */
export function setupTrouble(
  result: RailwaySetupBeginResult | RailwaySetupApplyResult,
): string | null {
  switch (result.state) {
    case "cli-missing":
      return t("screens-main.setup.cliMissing");
    case "cli-unknown":
      return t("screens-main.setup.cliUnknown");
    case "not-connected":
      return t("screens-main.setup.notConnected");
    case "pattern-not-followed":
      return t("screens-main.pattern.setupRefused");
    case "no-start-script":
      return t("screens-main.setup.noStartScript");
    case "ambiguous-workspace":
      // The count tells two troubles apart: 0 means there is no workspace to use, any other number
      // that there are too many to choose from.
      return result.count === 0
        ? t("screens-main.setup.noWorkspace")
        : t("screens-main.setup.manyWorkspaces");
    case "failed": {
      // A detail such as "Unauthorized" gets its own sentence. An unknown one is quoted together
      // with the step it came from.
      const { step, detail } = result;
      return (
        translateRailwayDetail(detail) ?? t("screens-main.setup.couldNotFinish", { step, detail })
      );
    }
    case "ready":
    case "done":
      return null;
  }
}

/** Why there is no plan to read; null when there is. */
export function planTrouble(result: RailwayConfigPlanResult): string | null {
  switch (result.state) {
    case "cli-missing":
      return t("screens-main.setup.cliMissing");
    case "cli-unknown":
      return t("screens-main.setup.cliUnknown");
    case "failed":
      // Unlike in setupTrouble there is no step to name, so an unknown detail stands alone.
      return translateRailwayDetail(result.detail) ?? result.detail;
    case "ok":
      return null;
  }
}

type Addresses = { dev: string | null | undefined; live: string | null | undefined };

/**
 * Each address is judged by itself, so one place can be told with its address and the other
 * without. Null and undefined read the same.
 */
export function setupDoneNotice({ dev, live }: Addresses): string {
  return t("screens-main.setup.done", {
    dev: dev
      ? t("screens-main.setup.done.devAddress", { address: dev })
      : t("screens-main.setup.done.devNoAddress"),
    live: live
      ? t("screens-main.setup.done.liveAddress", { address: live })
      : t("screens-main.setup.done.liveNoAddress"),
  });
}

/**
 * Only the unreachable member of the union, so a caller has to narrow the status first, as
 * whatToShow does.
 */
type Unreachable = Extract<RailwayRecordedProjectStatus, { state: "unreachable" }>;

export function describeProjectUnreachable({ account }: Unreachable): string {
  return account
    ? t("screens-main.setup.unreachableAccount", { account })
    : t("screens-main.setup.unreachable");
}

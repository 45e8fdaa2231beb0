/*
 * Turns the status of Live, together with what the owner last asked for, into one kind and its
 * texts. The order of the checks is the rule: an opening under way hides all else, then an open
 * Live is told even after a failure, and only then does a failure stand alone.
 */
import type { LiveStatus } from "../../../../shared/contract/live";
import { t } from "../../../../shared/texts/lookup";

const MINUTE_MS = 60_000;

type LivePanel = {
  kind: "opening" | "could-not-open" | "closed" | "open";
  headline: string;
  detail: string;
};

type Asked = { isOpening: boolean; failure: string | undefined; now: number };

/** How Live's data stands to the internet. It may have been closed since an action failed. */
export function livePanel(status: LiveStatus, { isOpening, failure, now }: Asked): LivePanel {
  if (isOpening) {
    return {
      kind: "opening",
      headline: t("panes.live.opening.headline"),
      detail: t("panes.live.opening.detail"),
    };
  }
  if (status.state === "open") {
    const closing = closingIn(status.closesAt - now);
    return {
      kind: "open",
      headline: t("panes.live.open.headline"),
      detail: failure === undefined ? closing : `${failure} ${closing}`,
    };
  }
  if (failure !== undefined) {
    return {
      kind: "could-not-open",
      headline: t("panes.live.failed.headline"),
      detail: t("panes.live.failed.detail", { failure }),
    };
  }
  // A state that is neither open nor closed counts as a failed opening too, with a text that needs
  // no failure message.
  return status.state === "closed"
    ? {
        kind: "closed",
        headline: t("panes.live.closed.headline"),
        detail: t("panes.live.closed.detail"),
      }
    : {
        kind: "could-not-open",
        headline: t("panes.live.couldNotOpen.headline"),
        detail: t("panes.live.couldNotOpen.detail"),
      };
}

/**
 * Rounded up, so that 1 ms still reads as 1 minute and 0 minutes are never told. From zero down it
 * is closing now.
 */
function closingIn(leftMs: number): string {
  return leftMs <= 0
    ? t("panes.live.closingNow")
    : t("panes.live.closesIn", { count: Math.ceil(leftMs / MINUTE_MS) });
}

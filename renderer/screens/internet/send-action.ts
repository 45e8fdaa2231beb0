/*
 * Decides whether the button that sends a version can be pressed, and what it says. whyNoSend
 * looks at the state of the target place itself; for Live, sendAction then adds whether the road
 * from Dev is open. The place's own reason goes first, and a null whyOff means that the button is
 * on.
 */
import type { Versions } from "../../../shared/contract/place-versions";
import { DISPLAY_NAME, type PlaceName, type StoreState } from "../../../shared/contract/places";
import { t } from "../../../shared/texts/lookup";
import { type Press, workingWords } from "./place-state";

/** Korvel itself has given up on a deployment that goes on for longer. */
const KORVEL_STOPS_WAITING_MS = 25 * 60_000;

const ROAD_CLOSED = {
  "dev-has-nothing": "screens-main.send.devHasNothing",
  "dev-last-send-failed": "screens-main.versions.liveRoad.devLastFailed",
  "live-has-it": "screens-main.versions.liveRoad.liveHasIt",
} as const;

type Facts = {
  place: PlaceName;
  stores: Record<PlaceName, StoreState>;
  /** A send there has not ended yet. */
  isSending: boolean;
  versions: Versions | undefined;
  now: number;
};

/** The button that sends a version to the place. Live takes none but Dev's. */
export function sendAction(facts: Facts): Press {
  const { place, versions } = facts;
  const whyOff = whyNoSend(facts);
  // Until versions have come, Live has the general label and no check of the road from Dev.
  if (place === "dev" || !versions) {
    return { label: t("screens-main.card.sendTo", { name: DISPLAY_NAME[place] }), whyOff };
  }
  const { liveSend } = versions;
  const whyClosed = liveSend.ok ? null : t(ROAD_CLOSED[liveSend.reason]);
  return { label: t("screens-main.versions.liveRoad.label"), whyOff: whyOff ?? whyClosed };
}

function whyNoSend({ place, stores, isSending, now }: Facts): string | null {
  const store = stores[place];
  const name = DISPLAY_NAME[place];
  switch (store.kind) {
    case "none":
      return t("screens-main.send.noSite", { name });
    case "unreadable":
      return t("screens-main.card.couldNotCheck", { name, why: store.because });
    case "working": {
      // Takes more than 25 minutes: 26 are 1,560,000 ms against 1,500,000 and count as stuck,
      // exactly 25 do not. A since that is null, or that does not parse and gives NaN, does not
      // count as stuck either.
      const isStuck =
        store.since !== null && now - Date.parse(store.since) > KORVEL_STOPS_WAITING_MS;
      // A send that has not ended keeps the button off, however old the deployment is.
      if (isStuck && !isSending) return null;
      return t("screens-main.card.send.working", { name, what: workingWords(store) });
    }
    case "waiting":
      return t("screens-main.card.send.waiting", { name });
    default:
      return isSending ? t("screens-main.card.send.sending", { name }) : null;
  }
}

import { type QueryClient, useQueryClient } from "@tanstack/react-query";
import { useEffect } from "react";
import { useStore } from "zustand";
import { createStore } from "zustand/vanilla";
import { DISPLAY_NAME, type PlaceName } from "../../../shared/contract/places";
import {
  type PromoteStep,
  type PromotionResult,
  promoteProgressEvent,
  promoteStartChannel,
} from "../../../shared/contract/send";
import { t } from "../../../shared/texts/lookup";
import { call, subscribe } from "../../core";
import { connectionKeys, patternQuery, placesQuery, placeVersionsQuery } from "../../queries";
import { describeSendFailure, plainThrownSendFailure } from "./describe-send-failure";
import { sendFixRequest, sendFixRequestFor } from "./send-requests";

/** Its texts are looked up while it is drawn, so that they follow the language. */
export type SendNotice = {
  tone: "info" | "error";
  words: () => string;
  /** What to ask the assistant for. */
  request?: () => string | null;
  needsSetupAgain?: boolean;
};
type PlaceSend = {
  /** This window waits for its end. */
  isMine: boolean;
  /** What the core is doing for it, whoever asked. */
  step: PromoteStep | null;
  notice: SendNotice | null;
};
/** How long a notice shows that offers nothing to press. */
const NOTICE_MS = { info: 6000, error: 15_000 };
const NOTHING: PlaceSend = { isMine: false, step: null, notice: null };

/** The sends of this window. They go on while the owner looks at something else. */
const sends = createStore<{ [name: string]: PlaceSend | undefined }>(() => ({}));

function change(projectId: string, place: PlaceName, news: Partial<PlaceSend>): void {
  const name = `${projectId} ${place}`;
  sends.setState({ [name]: { ...(sends.getState()[name] ?? NOTHING), ...news } });
}

subscribe(promoteProgressEvent, ({ projectId, target, step, status }) => {
  // A send is at its last step until its end is told.
  if (status === "started") change(projectId, target, { step });
});

/** How sending to a place stands, and the way to begin. */
export function usePlaceSend(projectId: string, place: PlaceName) {
  const queryClient = useQueryClient();
  const send = useStore(sends, (all) => all[`${projectId} ${place}`]) ?? NOTHING;
  const { notice } = send;
  useEffect(() => {
    if (!notice || notice.request?.() || notice.needsSetupAgain) return;
    const clear = () => change(projectId, place, { notice: null });
    const timer = setTimeout(clear, NOTICE_MS[notice.tone]);
    return () => clearTimeout(timer);
  }, [notice, projectId, place]);
  return {
    ...send,
    /** For a send that begins or has ended. */
    tell: (notice: SendNotice | null) => change(projectId, place, { notice, step: null }),
    pressSend: () => pressSend(projectId, place, queryClient),
  };
}

async function pressSend(
  projectId: string,
  place: PlaceName,
  queryClient: QueryClient,
): Promise<void> {
  if (sends.getState()[`${projectId} ${place}`]?.isMine) return;
  change(projectId, place, { isMine: true, step: null, notice: null });
  let notice: SendNotice;
  // The core has told which one it is, unless it did not get that far.
  const sentVersion = () =>
    queryClient
      .getQueryData(placeVersionsQuery(projectId).queryKey)
      ?.sending.find((send) => send.place === place)?.subject ?? null;
  try {
    const result = await call(promoteStartChannel, { projectId, target: place });
    notice = noticeFor(place, sentVersion(), result);
    if (result.state === "pattern-not-followed") {
      void queryClient.invalidateQueries(patternQuery(projectId));
    }
  } catch (error) {
    const detail = error instanceof Error ? error.message : String(error);
    const version = sentVersion();
    const request = () => sendFixRequest({ place, version, detail });
    notice = { tone: "error", words: plainThrownSendFailure(place, detail), request };
  }
  // The cards tell of the new version at the same moment as the notice.
  await Promise.all([
    queryClient.invalidateQueries(placeVersionsQuery(projectId)),
    queryClient.invalidateQueries(placesQuery(projectId)),
  ]);
  change(projectId, place, { isMine: false, step: null, notice });
  // The core may have forgotten a key that Railway refuses.
  for (const queryKey of connectionKeys) void queryClient.invalidateQueries({ queryKey });
}

function noticeFor(place: PlaceName, version: string | null, result: PromotionResult): SendNotice {
  if (result.state === "promoted") return { tone: "info", words: () => sendDoneNotice(place) };
  return {
    tone: "error",
    words: () => describeSendFailure(place, result) ?? "",
    request: () => sendFixRequestFor(place, version, result),
    needsSetupAgain: result.state === "needs-setup-again" || result.state === "no-site",
  };
}

export function sendDoneNotice(place: PlaceName): string {
  return t("screens-main.send.done", { name: DISPLAY_NAME[place] });
}

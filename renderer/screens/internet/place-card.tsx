/*
 * Draws the card of Dev or Live from the state of the stores and the recorded versions, and wires
 * up its send button. A send can come from this window or from the assistant. The first is
 * followed through `usePlaceSend`; the second is noticed by comparing the sends under way from one
 * render to the next, and its end is looked up in the history. Both end up in the same notice in
 * the send area.
 */
import { Fragment, useEffect, useRef } from "react";
import type { SendUnderWay, Versions } from "../../../shared/contract/place-versions";
import { DISPLAY_NAME, type PlaceName, type StoreState } from "../../../shared/contract/places";
import type { KorvelProject } from "../../../shared/contract/projects";
import { t } from "../../../shared/texts/lookup";
import { openExternal } from "../../open-external";
import { useToday } from "../../use-today";
import { Mark } from "../../widgets/mark";
import { PlaceLog } from "./place-log";
import { placeButton, placeContentLine, placeSiteDot, placeTopDot } from "./place-state";
import { plainRecordedFailure } from "./plain-recorded-failure";
import { sendAction } from "./send-action";
import { SendArea } from "./send-area";
import { sendFixRequest } from "./send-requests";
import { StageCard } from "./stage-card";
import { type SendNotice, sendDoneNotice, usePlaceSend } from "./use-sends";
import { workingLine } from "./working-line";

/** Something has been deployed there. */
const HAS_LOG: StoreState["kind"][] = ["there", "resting", "working", "waiting", "failed"];

type Props = {
  project: KorvelProject;
  place: PlaceName;
  stores: Record<PlaceName, StoreState>;
  /**
   * Undefined until they have been read, which is not the same as a place that runs nothing.
   */
  versions: Versions | undefined;
  /** Why there is no version to send; null while the project's folder is there. */
  folderGone: string | null;
  onSetUpAgain: (() => void) | null;
};

/** Dev or Live: the version there, how it does, and the button that sends the next one. */
export function PlaceCard(props: Props) {
  const { project, place, stores, versions, folderGone, onSetUpAgain } = props;
  const store = stores[place];
  const { isMine, step, notice, tell, pressSend } = usePlaceSend(project.id, place);
  const underWay = versions?.sending.find((send) => send.place === place);
  // The owner's own send comes first: while it is going on, nothing is followed as the
  // assistant's.
  const assistants = !isMine && underWay?.by === "assistant" ? underWay : null;
  // A beginning hands over null and so clears the old notice. An end hands over its outcome, or
  // null when none was recorded.
  useAssistantsSend(assistants, (ended) => tell(ended && endOfSend(ended, versions)));

  const today = useToday();
  const isDev = place === "dev";
  // Null both before the versions are read and when nothing runs there. `placeSiteDot` below still
  // gets the difference: undefined for the first, false for the second.
  const runs = versions?.[place] ?? null;
  const address = project[place]?.address ?? null;
  // Either source is enough, so the button knows of a send even while the versions do not list it.
  const isSending = isMine || underWay !== undefined;
  const press = sendAction({ place, stores, isSending, versions, now: Date.now() });
  return (
    <StageCard
      name={DISPLAY_NAME[place]}
      who={isDev ? t("screens-main.oti.who.dev") : t("screens-main.oti.who.live")}
      icon={isDev ? "cube" : "globe"}
      sign={placeTopDot(store)}
      title={runs?.subject ?? null}
      line={runs && <WhenLine {...placeContentLine(runs, store, today)} />}
      app={placeSiteDot(store, versions && runs !== null)}
      open={placeButton(place, store, address)}
      onOpen={() => address && openExternal(address)}
      mark={
        !isDev &&
        address === null &&
        store.kind === "none" && <Mark label="?" says={t("screens-main.card.liveStoreLimit")} />
      }
    >
      <SendArea
        project={project}
        press={{ ...press, whyOff: folderGone ?? press.whyOff }}
        isMain={isDev}
        onSend={pressSend}
        working={workingLine({ isMine, step, underWay })}
        notice={notice}
        onSetUpAgain={
          onSetUpAgain &&
          (() => {
            // The old notice goes before the setup starts, or it would stand beside the new
            // attempt.
            tell(null);
            onSetUpAgain();
          })
        }
      />
      {HAS_LOG.includes(store.kind) && <PlaceLog projectId={project.id} place={place} />}
    </StageCard>
  );
}

/** Tells when the assistant begins a send, and which one has ended. */
function useAssistantsSend(
  send: SendUnderWay | null,
  changed: (ended: SendUnderWay | null) => void,
): void {
  // Starts with the send of the first render, so one that is already going on when the card
  // appears is not told as a beginning.
  const last = useRef(send);
  // Without a dependency list this runs after every render and calls the newest `changed`, which
  // sees the current versions. Comparing `startedAt` and not the objects keeps a fresh read of the
  // same send from counting as a change. Since `last` is updated first, each change is told once.
  useEffect(() => {
    const before = last.current;
    last.current = send;
    if (before?.startedAt !== send?.startedAt) changed(send ? null : before);
  });
}

function endOfSend(
  { place, startedAt }: SendUnderWay,
  versions: Versions | undefined,
): SendNotice | null {
  // Takes the first match, so it relies on the history listing the newest send first. If the send
  // began at 500 and the newest entry is from 400, that entry belongs to an earlier send and gives
  // no notice.
  const newest = versions?.history.find((send) => send.place === place);
  // One that was refused before it reached Railway is not recorded.
  if (!newest || newest.at < startedAt) return null;
  if (newest.result === "sent") {
    const words = () => t("screens-main.oti.assistantSent", { done: sendDoneNotice(place) });
    return { tone: "info", words };
  }
  const { failure, failureKind: kind, subject: version } = newest;
  const name = DISPLAY_NAME[place];
  return {
    tone: "error",
    // Words and request are functions, so the texts are looked up when they are needed and not
    // when the send ended.
    words: () =>
      failure === null
        ? t("screens-main.oti.assistantSendFailed", { name })
        : t("screens-main.oti.assistantSendFailedBecause", {
            name,
            why: plainRecordedFailure({ ...newest, failure }),
          }),
    request: () =>
      sendFixRequest({
        place,
        version,
        kind,
        detail: failure ?? t("screens-main.versions.noWhy"),
      }),
  };
}

/** A line ends only between two of its parts. */
function WhenLine({ words, note }: { words: string; note: string | null }) {
  // "a · b · c" becomes three spans, the first two keeping their dot, with a space between spans
  // where the line may break. The parts serve as keys too, so they must differ within a line. The
  // note is marked only where it equals a whole part.
  const parts = words.split(" · ");
  return parts.map((part, at) => (
    <Fragment key={part}>
      <span data-note={part === note}>
        {part}
        {at < parts.length - 1 && " ·"}
      </span>{" "}
    </Fragment>
  ));
}

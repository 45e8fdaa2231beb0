/*
 * Draws the road from this computer to Dev and on to Live, with the troubles and the history below
 * it. Two queries feed it: the places say how each store does, the versions say what was sent and
 * what is being sent. They arrive separately, so the versions are held back for a moment when a
 * send ends, until the places have been read. Both place cards get the same bundle of facts and
 * differ only in their place.
 */
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import type { Versions } from "../../../shared/contract/place-versions";
import type { PlaceName, Places, StoreState } from "../../../shared/contract/places";
import type { KorvelProject } from "../../../shared/contract/projects";
import { t } from "../../../shared/texts/lookup";
import { useReadKeysAgain } from "../../accounts/use-read-keys-again";
import type { Known } from "../../known-fact";
import { openExternal } from "../../open-external";
import { placesQuery, placeVersionsQuery } from "../../queries";
import { Button } from "../../widgets/button";
import { Failure } from "../../widgets/failure";
import { FindFolder } from "../preview/find-folder";
import { LocalCard } from "./local-card";
import { PlaceCard } from "./place-card";
import styles from "./place-cards.module.css";
import { RoadArrow } from "./road-arrow";
import { setupDoneNotice } from "./setup-words";
import { WhatWentWhere } from "./what-went-where";

/**
 * The pause between two reads of the places while a store is working; otherwise the interval is
 * false and no polling takes place.
 */
const WORKING_EVERY_MS = 10_000;

type Props = {
  project: KorvelProject;
  isFolderGone: boolean;
  /** Where the app answers on this computer, and whether it runs. */
  localOpenAddress: string | null;
  /**
   * Where this holds no answer yet, the local card is given "unknown" and not false.
   */
  localRunning: Known<boolean>;
  onSetUpAgain: (() => void) | null;
};

/** The way of the app from this computer to Dev and from there to Live, and all that went along it. */
export function PlaceCards(props: Props) {
  const { project, isFolderGone, localOpenAddress, localRunning, onSetUpAgain } = props;
  const { id, dev, live } = project;
  const {
    data: places,
    error,
    isFetching,
  } = useQuery({
    ...placesQuery(id),
    // It may end after Korvel has stopped waiting for it, or have been sent from elsewhere.
    refetchInterval: ({ state: { data } }) => isAnyWorking(data) && WORKING_EVERY_MS,
  });
  const readAgain = useReadKeysAgain(id);
  const { data: latest, error: versionsError } = useQuery(placeVersionsQuery(id));
  const versions = useSettledSends(latest, isFetching);
  const folderGone = isFolderGone
    ? t("main.scaffold.folderGone", { folder: project.localPath })
    : null;
  // A missing folder outranks both read errors, and the places' error outranks that of the
  // versions. Only one trouble is shown, with the button that fits it.
  const trouble = folderGone ?? (error ?? versionsError)?.message;

  // Before the places are read, the project itself gives a first answer: a place it has no entry
  // for is "none", and one it has is "unreadable" for now, so the card does not deny that it
  // exists.
  const storeOf = (place: PlaceName): StoreState => {
    if (places) return places[place].store;
    if (!project[place]) return { kind: "none" };
    return { kind: "unreadable", because: t("screens-main.card.notWiredYet") };
  };
  const isMoving = (place: PlaceName) =>
    versions?.sending.some((send) => send.place === place) ?? false;
  // Each card gets both stores, not just its own, because the send button is judged by the two
  // together.
  const stores = { dev: storeOf("dev"), live: storeOf("live") };
  const given = { project, stores, versions, folderGone, onSetUpAgain };
  // Unread versions count as sent, so the notice about a finished setup does not flash up before
  // it is known that nothing was ever sent.
  const hasSent =
    versions === undefined || versions.history.length > 0 || versions.sending.length > 0;
  return (
    <>
      <div className={styles.road}>
        <LocalCard
          newest={versions?.local.subject ?? null}
          running={localRunning ?? "unknown"}
          onOpen={() => localOpenAddress && openExternal(localOpenAddress)}
        />
        <RoadArrow from="var(--here)" to="var(--accent)" isMoving={isMoving("dev")} />
        <PlaceCard {...given} place="dev" />
        <RoadArrow from="var(--accent)" to="var(--brand-to)" isMoving={isMoving("live")} />
        <PlaceCard {...given} place="live" />
      </div>
      {trouble && (
        <div className={styles.trouble}>
          <Failure>{trouble}</Failure>
          {isFolderGone ? (
            <FindFolder project={project} />
          ) : (
            <Button size="small" onClick={() => readAgain.mutate()}>
              {t("screens-main.oti.tryAgain")}
            </Button>
          )}
        </div>
      )}
      {hasSent || (
        <p className={styles.done}>{setupDoneNotice({ dev: dev?.address, live: live?.address })}</p>
      )}
      {versions && versions.history.length > 0 && (
        <WhatWentWhere project={project} history={versions.history} />
      )}
    </>
  );
}

/** A send is told to be over once it is known how its place has done since. */
function useSettledSends(
  latest: Versions | undefined,
  isReadingPlaces: boolean,
): Versions | undefined {
  // `told` is what the cards have been shown. If it lists one send and `latest` none while the
  // places are being read, the old versions stay; the render after that read lets the new ones
  // through. Otherwise the card could report an end beside the store's old state.
  const [told, tell] = useState(latest);
  const hasEnded = told && latest && latest.sending.length < told.sending.length;
  if (hasEnded && isReadingPlaces) return told;
  // Setting state while rendering is allowed here only because of this test: once the two are the
  // same, it stops, where an unconditional call would render forever.
  if (told !== latest) tell(latest);
  return latest;
}

/**
 * Only "working" counts, in either place. Missing places give false, so polling waits for a first
 * answer.
 */
function isAnyWorking(places: Places | undefined): boolean {
  return places?.dev.store.kind === "working" || places?.live.store.kind === "working";
}

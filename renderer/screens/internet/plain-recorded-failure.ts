/*
 * Turns the recorded text of a failed send into words for the owner. A kind with a sentence of its
 * own settles it first; otherwise the text is tried as a Railway message, and then shown as it
 * stands if it is plain and the app is in English.
 */
import type { SendRecord } from "../../../shared/contract/place-versions";
import { DISPLAY_NAME } from "../../../shared/contract/places";
import { t } from "../../../shared/texts/lookup";
import { looksPlain, plainEnglish } from "./plain-words";
import { translateRailwayDetail } from "./translate-railway-detail";

type Failed = Pick<SendRecord, "place" | "failureKind"> & { failure: string };

/** Why a send of the past did not finish, in the owner's words. */
export function plainRecordedFailure({ place, failureKind, failure }: Failed): string {
  const other = t("screens-main.send.recorded.other");
  // Takes a status in capitals from brackets at the end: "(Railway said CRASHED)." and "(CRASHED)"
  // both give CRASHED. Without a match status is undefined, and the kinds that would name it fall
  // back to the general words.
  const [, status] = /\((?:Railway said )?([A-Z][A-Z_]*)\)\.?$/.exec(failure.trim()) ?? [];
  switch (failureKind) {
    case "lost-track":
      return t("screens-main.send.recorded.lostTrack");
    case "migration-failed":
      return t("screens-main.send.recorded.migrationFailed");
    case "timed-out":
      return status ? t("screens-main.send.recorded.timedOut", { status }) : other;
    case "deploy-failed":
      return status ? t("screens-main.send.recorded.deployFailed", { status }) : other;
    case "unreadable":
      return status ? t("screens-main.send.recorded.unreadable", { status }) : other;
  }
  const plain = translateRailwayDetail(failure);
  if (plain) return plain;
  // Comes after the translation, so a trigger failure that can be explained is not reduced to a
  // stopped upload.
  if (failureKind === "trigger-failed" || !looksPlain(failure)) {
    return t("screens-main.send.uploadStopped", { name: DISPLAY_NAME[place] });
  }
  return plainEnglish(failure) ?? other;
}

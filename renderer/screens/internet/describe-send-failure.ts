/*
 * Puts the outcome of a send to Dev or Live into a sentence for the owner. A result that came back
 * is told by its state, and a promoted one gives null. An error that was thrown has only its
 * message, which is compared with known sentences, then translated, and at last replaced by a
 * general one. Details from outside go through the translating and plain-word helpers first, so
 * that raw text can be left out.
 */
import { DISPLAY_NAME, type PlaceName } from "../../../shared/contract/places";
import type { PromotionResult } from "../../../shared/contract/send";
import { listNames, t } from "../../../shared/texts/lookup";
import { looksPlain, plainEnglish } from "./plain-words";
import { translateRailwayDetail } from "./translate-railway-detail";

/**
 * The largest number of files that a sentence names before it ends in "…".
 */
const MOST_NAMED = 5;

/**
 * `as const` keeps the values as literal text keys, so looking one up by reason gives a known key
 * and not just any string.
 */
const COULD_NOT_PREPARE = {
  "unsaved-not-kept": "screens-main.send.couldNotPrepareBecause.unsavedNotKept",
  "copy-failed": "screens-main.send.couldNotPrepareBecause.copyFailed",
  "db-scan-failed": "screens-main.send.couldNotPrepareBecause.dbScanFailed",
  "iac-unreadable": "screens-main.send.couldNotPrepareBecause.iacUnreadable",
  "pattern-unchecked": "screens-main.send.couldNotPrepareBecause.patternUnchecked",
} as const;

const SHAPE_STEP_WORDS = {
  link: "screens-main.send.shapeStep.link",
  plan: "screens-main.send.shapeStep.plan",
  apply: "screens-main.send.shapeStep.apply",
} as const;

const NOT_FROM_DEV = {
  "dev-has-nothing": "screens-main.send.devHasNothing",
  "dev-last-send-failed": "screens-main.send.devLastFailed",
  "live-has-it": "screens-main.send.liveHasIt",
} as const;

/** Why a place does not run the version that it was sent; null when it does. */
export function describeSendFailure(place: PlaceName, result: PromotionResult): string | null {
  const name = DISPLAY_NAME[place];
  const isLive = place === "live";
  // There is no default case: under strict null checks, a state added to the result without a case
  // here stops the function from compiling.
  switch (result.state) {
    case "promoted":
      return null;
    case "pattern-not-followed":
      return t("screens-main.pattern.sendRefused", { name });
    case "local-data-in-send": {
      const which = `(${listNames(result.files)})`;
      return isLive
        ? t("screens-main.pattern.localDataLive", { which })
        : t("screens-main.pattern.localData", { name, which });
    }
    case "files-elsewhere": {
      // Seven files give the first five names and "…"; exactly five are all named, without it.
      const [first, more] = [result.files.slice(0, MOST_NAMED), result.files.length > MOST_NAMED];
      const files = listNames(more ? [...first, "…"] : first);
      return t("screens-main.send.filesElsewhere", { name, files });
    }
    case "needs-setup-again":
      // These two reasons read the same for both places. What is left after them has its own
      // sentence for Live.
      if (result.because === "never-set-up") return t("screens-main.send.noSite", { name });
      if (result.because === "setup-changed") return t("screens-main.send.setupChanged", { name });
      return isLive
        ? t("screens-main.pattern.liveNeedsSetupAgain")
        : t("screens-main.send.needsSetupAgain", { name });
    case "no-site":
      return t("screens-main.send.noSite", { name });
    case "place-not-ready":
      return t("screens-main.send.placeNotReady", { name, status: result.status });
    case "trigger-failed":
      return (
        translateRailwayDetail(result.message) ?? t("screens-main.send.uploadStopped", { name })
      );
    case "timed-out":
      return t("screens-main.send.timedOut", { name, status: result.lastStatus });
    case "lost-track":
      return t("screens-main.send.lostTrack", { name });
    case "shape-refused":
      return t("screens-main.send.shapeRefused", { name, said: result.said });
    case "shape-failed": {
      // Without a translation the detail stays as it came, but it is shown only when it looks
      // plain. It brings its own leading space, so leaving it out makes no gap in the sentence.
      const said = translateRailwayDetail(result.detail) ?? result.detail;
      const detail = looksPlain(said) ? ` ${said}` : "";
      return t("screens-main.send.shapeFailed", {
        name,
        step: t(SHAPE_STEP_WORDS[result.step]),
        detail,
      });
    }
    case "migration-failed":
      return t("screens-main.send.migrationFailed", { name });
    case "seed-failed":
      return t("screens-main.send.seedFailed", { name });
    case "deploy-failed":
      return t("screens-main.send.didNotFinish", { name, status: result.deployment.status });
    case "unreadable":
      return t("screens-main.send.unreadable", { name, status: result.deployment.status });
    case "not-from-dev":
      return t(NOT_FROM_DEV[result.reason]);
    case "nothing-saved":
      return t("screens-main.send.nothingSaved", { name });
    case "already-sending":
      return t("screens-main.send.alreadySending", { name });
    case "could-not-prepare": {
      // A known reason has a sentence of its own and wins; the detail is looked at only when there
      // is none.
      if (result.reason) return t(COULD_NOT_PREPARE[result.reason], { name });
      const plain = plainEnglish(result.detail);
      return t("screens-main.send.couldNotPrepare", { name, detail: plain ? ` ${plain}` : "" });
    }
  }
}

/** For a send that failed without an answer. Gives its sentence in whatever language is chosen later. */
export function plainThrownSendFailure(place: PlaceName, message: string): () => string {
  // These are functions so that each can be spoken now for the comparison and again later, when
  // another language may have been chosen. The match has to be exact.
  const own = [
    () => t("main.provider.unreachable", { label: "Railway" }),
    () => t("main.provider.railwayUnreadable"),
    () => t("main.send.recordUnreadable"),
  ];
  const known = own.find((sentence) => sentence() === message);
  if (known) return known;
  return () =>
    translateRailwayDetail(message) ??
    plainEnglish(message) ??
    t("screens-main.send.couldNotSend", { name: DISPLAY_NAME[place] });
}

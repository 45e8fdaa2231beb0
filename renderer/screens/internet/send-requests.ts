/*
 * Writes the request that has the assistant look into a failed send. sendFixRequestFor starts from
 * the result of a send: local-data-in-send gets a text of its own, other states missing from
 * SEND_FAILURES_TO_FIX give null, and the rest go through sendFailureDetail into sendFixRequest.
 * sendFixRequest is exported too, for a caller that has just a detail and no result. The details
 * are written in English whatever the language of the app, since the assistant reads them.
 */
import { DISPLAY_NAME, type PlaceName } from "../../../shared/contract/places";
import type { PromotionResult } from "../../../shared/contract/send";
import { oneLine } from "../../../shared/one-line";
import { cleanSendDetail } from "../../../shared/redaction";
import { PATTERN_SKILL, PROMOTE_SKILL, SEND_FAILURES_TO_FIX } from "../../../shared/send-failures";
import { listNames, t } from "../../../shared/texts/lookup";

const MOST_OUTPUT = 1000;

type Failed = {
  place: PlaceName;
  /** The title of what was sent, where it is known. */
  version: string | null;
  /** The `state` with which the send ended. */
  kind?: string;
  /** In English, for the assistant alone. */
  detail: string;
};

/** Has the assistant find out why a send failed. */
export function sendFixRequest({ place, version, kind, detail }: Failed): string {
  // Without a kind this is false, so a caller that leaves it out gets the wording for a failed
  // send.
  const isKorvelsOwn = kind === "could-not-prepare";
  return t(isKorvelsOwn ? "main.request.sendFix.own" : "main.request.sendFix.failed", {
    place: DISPLAY_NAME[place],
    which: version === null ? "" : t("main.request.sendFix.version", { version: oneLine(version) }),
    said: cleanSendDetail(detail),
    lookWith: t("main.request.sendFix.lookWith", {
      promoteSkill: PROMOTE_SKILL,
      patternSkill: PATTERN_SKILL,
    }),
  });
}

/** Null for an end that the assistant can do nothing about. */
export function sendFixRequestFor(
  place: PlaceName,
  version: string | null,
  result: PromotionResult,
): string | null {
  // Comes before the list is asked, so this state gets its request whether or not it is listed
  // there.
  if (result.state === "local-data-in-send") {
    const values = { files: listNames(result.files), skill: PATTERN_SKILL };
    return place === "live"
      ? t("screens-main.request.localDataFixLive", values)
      : t("screens-main.request.localDataFixDev", values);
  }
  if (!SEND_FAILURES_TO_FIX.includes(result.state)) return null;
  return sendFixRequest({ place, version, kind: result.state, detail: sendFailureDetail(result) });
}

/**
 * Reached just for the states in SEND_FAILURES_TO_FIX. A state added there without a case here
 * falls to the default, and the assistant then gets no more than its bare name.
 */
function sendFailureDetail(result: PromotionResult): string {
  switch (result.state) {
    case "trigger-failed":
      return result.message;
    case "could-not-prepare":
      return result.detail;
    case "files-elsewhere":
      return `The version holds only notes of where these files are kept, in large-file storage (Git LFS), so they would be broken online. They have to be kept as ordinary files: ${result.files.join(", ")}`;
    case "timed-out":
      return `Korvel stopped waiting for it to finish; Railway last said ${result.lastStatus}.`;
    case "shape-refused":
      return `Applying .railway/railway.ts would remove something, so nothing was applied. Railway's plan: ${result.said}`;
    case "shape-failed":
      return `Bringing Railway in line with .railway/railway.ts failed at the ${result.step} step: ${result.detail}`;
    case "migration-failed": {
      // The negative slice below keeps the tail: of 1,500 characters the last 1,000 stay, and a
      // shorter output stays whole.
      const { ran, output } = result.migration;
      // What went wrong stands at the end, and the request takes only so much.
      const end = output.slice(-MOST_OUTPUT);
      // Reads like "a: done, b: failed", in the order of ran. The trim after it takes off the
      // spaces left over when there is no output.
      const names = ran.map(({ name, status }) => `${name}: ${status}`).join(", ");
      return `The migrations did not finish (Railway status ${result.deployment.status}). ${names} ${end}`.trim();
    }
    case "deploy-failed":
      return `The migrations ran, but the deployment did not succeed (Railway status ${result.deployment.status}).`;
    case "unreadable":
      return `Railway reported a status Korvel does not recognise: ${result.deployment.status}.`;
    default:
      return result.state;
  }
}

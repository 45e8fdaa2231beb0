import { t } from "../../../shared/texts/lookup";

const LONGEST = 200;
/** Words of programs and paths, which tell the owner nothing. */
const TECHNICAL =
  /Command failed|\bgit\b|fatal:|\be[a-z]{3,}\b|ERR_|errno|\/Users\/|\/private\/|stack|[\r\n]/i;

/** Why the way the app is put together could not be checked, in words for the owner. */
export function checkFailedReason({ message }: Error): string {
  const reason = message.trim();
  return reason === "" || reason.length > LONGEST || TECHNICAL.test(reason)
    ? t("screens-more.pattern.checkFailedFallback")
    : reason;
}

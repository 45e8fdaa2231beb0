import { t } from "../../../shared/texts/lookup";

const LONGEST = 200;
/** Words of programs and paths, which tell the owner nothing. */
const TECHNICAL = /Command failed|\bgit\b|fatal:|ERR_|errno|\/Users\/|\/private\/|stack|[\r\n]/i;
/** Such as ENOENT. In small letters it would be many a word of every language. */
const ERROR_CODE = /\bE[A-Z]{3,}\b/;

/** Why the way the app is put together could not be checked, in words for the owner. */
export function checkFailedReason({ message }: Error): string {
  const reason = message.trim();
  const isTechnical = TECHNICAL.test(reason) || ERROR_CODE.test(reason);
  return reason === "" || reason.length > LONGEST || isTechnical
    ? t("screens-more.pattern.checkFailedFallback")
    : reason;
}

import { cleanSendDetail } from "../../shared/redaction";

/** An error for the log: name, message, stack and causes, without the secrets that a tool may print. */
export function describeError(error: unknown): string {
  if (!(error instanceof Error)) return cleanSendDetail(String(error));
  const itself = (error.stack ?? `${error.name}: ${error.message}`)
    .split("\n")
    .map(cleanSendDetail)
    .join("\n  ");
  return error.cause === undefined ? itself : `${itself}\ncaused by ${describeError(error.cause)}`;
}

/*
 * Turns the result of a send into a text to keep, or null when it was promoted. Where the result
 * carries a message or a status from Railway, the text passes it on.
 */
import type { PromotionResult } from "../../../shared/contract/send";

/** For the record and the assistant, in English. Null for a send that did not fail. */
export function failureOf(result: PromotionResult): string | null {
  switch (result.state) {
    case "promoted":
      return null;
    case "trigger-failed":
      return result.message;
    case "timed-out":
      return `Korvel stopped waiting for it to finish (Railway said ${result.lastStatus}).`;
    case "lost-track":
      return "Korvel lost sight of it while it was still going.";
    case "migration-failed":
      return "The step that keeps its information up to date did not finish.";
    case "deploy-failed":
      return `It did not start (Railway said ${result.deployment.status}).`;
    case "unreadable":
      return `Railway reported something Korvel does not recognise (${result.deployment.status}).`;
    default:
      // A state without a case of its own comes out as its bare name, also one that is added
      // later.
      return result.state;
  }
}

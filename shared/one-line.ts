import { withoutUnseen } from "./without-unseen";

/**
 * What Korvel types on the owner's behalf, as one line without keys. Text from outside may hold
 * characters that a terminal takes for Enter, Escape or Ctrl+C, inside quotes too.
 */
export function oneLine(text: string): string {
  return withoutUnseen(text.replace(/\s+/g, " "));
}

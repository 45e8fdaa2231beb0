import type { Version } from "../../../shared/contract/history";

const FIRST_VERSIONS = 20;

/** The versions to show: the newest ones, until the owner asks for the older ones too. */
export function shownVersions(versions: readonly Version[], showOlder: boolean) {
  return showOlder ? versions : versions.slice(0, FIRST_VERSIONS);
}

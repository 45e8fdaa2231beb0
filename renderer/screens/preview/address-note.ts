import { isLoopbackHost } from "../../../shared/loopback";
import type { TextKey } from "../../../shared/texts/catalogue";
import { t } from "../../../shared/texts/lookup";

const PAGE_NOTES: TextKey[] = [
  "components.address.empty",
  "components.common.loading",
  "components.address.nothing",
  "components.address.internet",
  "screens-main.internet.live.short",
  "components.address.network",
  "components.address.local",
];

type Seen = {
  address: string;
  refused: boolean;
  loading: boolean;
  hasPage: boolean;
  isShared: boolean;
  /** Undefined until it is known. */
  isOnNetwork: boolean | undefined;
};

/** What the page on screen is, where it comes from, or why there is none. */
export function addressNote(seen: Seen): string {
  const { address, refused, loading, hasPage, isShared, isOnNetwork } = seen;
  if (refused) return t("components.address.refused");
  if (address === "") return t("components.address.empty");
  if (!hasPage) return t(loading ? "components.common.loading" : "components.address.nothing");
  if (!isLocal(address)) return t("components.address.internet");
  if (isShared) return t("screens-main.internet.live.short");
  if (isOnNetwork === undefined) return "";
  return isOnNetwork ? t("components.address.network") : t("components.address.local");
}

/** What it says of a page. An address that is refused needs more room in some languages. */
export function allNotes(): string[] {
  return PAGE_NOTES.map((key) => t(key));
}

/** Whether an address is on this computer. */
export function isLocal(address: string): boolean {
  return URL.canParse(address) && isLoopbackHost(new URL(address).hostname);
}

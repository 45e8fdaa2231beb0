import { isLoopbackHost } from "../../../shared/loopback";
import { t } from "../../../shared/texts/lookup";

type Seen = {
  address: string;
  refused: boolean;
  loading: boolean;
  hasPage: boolean;
  isShared: boolean;
};

/** What the page on screen is, where it comes from, or why there is none. */
export function addressNote({ address, refused, loading, hasPage, isShared }: Seen): string {
  if (refused) return t("components.address.refused");
  if (address === "") return t("components.address.empty");
  if (!hasPage) return t(loading ? "components.common.loading" : "components.address.nothing");
  if (!isLocal(address)) return t("components.address.internet");
  return isShared ? t("screens-main.internet.live.short") : t("components.address.local");
}

function isLocal(address: string): boolean {
  return URL.canParse(address) && isLoopbackHost(new URL(address).hostname);
}

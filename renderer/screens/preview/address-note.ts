import { isLoopbackHost } from "../../../shared/loopback";
import { t } from "../../../shared/texts/lookup";

type Seen = { address: string; refused: boolean; loading: boolean; hasPage: boolean };

/** What the page on screen is, where it comes from, or why there is none. */
export function addressNote({ address, refused, loading, hasPage }: Seen): string {
  if (refused) return t("components.address.refused");
  if (address === "") return t("components.address.empty");
  if (!hasPage) return t(loading ? "components.common.loading" : "components.address.nothing");
  return isLocal(address) ? t("components.address.local") : t("components.address.internet");
}

function isLocal(address: string): boolean {
  return URL.canParse(address) && isLoopbackHost(new URL(address).hostname);
}

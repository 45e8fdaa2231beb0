import type { ShareState } from "../../../shared/contract/share";
import { t } from "../../../shared/texts/lookup";

/** A word for the eye and a sentence for a screen reader. */
export type LiveLinkMark = { short: string; announced: string };

export function liveLinkMark({ state }: ShareState): LiveLinkMark | null {
  if (state !== "live") return null;
  return {
    short: t("screens-main.internet.live.short"),
    announced: t("screens-main.internet.live.announced"),
  };
}

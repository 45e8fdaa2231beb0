/*
 * Chooses the message that takes the place of the changes, or null when there are files.
 */
import type { Changes } from "../../../../shared/contract/changes";
import { t } from "../../../../shared/texts/lookup";

type Reading = { data: Changes | undefined; error: Error | null };

/** What to say where there are no changes to show. */
export function changesNote({ data, error }: Reading) {
  // Asked first, so an error wins even over data that is at hand.
  if (error) return { state: "failed", words: error.message } as const;
  if (!data) return { state: "loading", words: t("screens-more.history.changesLoading") } as const;
  if (data.files.length > 0) return null;
  return { state: "none", words: t("screens-more.history.changesNone") } as const;
}

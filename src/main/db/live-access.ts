import type { LiveStatus } from "../../../shared/contract/live";
import { t } from "../../../shared/texts/lookup";
import { hintError } from "../hint-error";

/** The window to Live's database. It stays closed, as Korvel cannot send an app to Live yet. */
export function liveAccessFor(_projectId: string) {
  const closed = async (): Promise<LiveStatus> => ({ state: "closed" });

  async function open(): Promise<LiveStatus> {
    throw hintError(t("main.live.noLiveInformation"));
  }

  return { status: closed, open, close: closed, touch: async () => {} };
}

import type { UpdateStatus } from "../../shared/contract/updates";
import { t } from "../../shared/texts/lookup";
import type { Chip } from "../settings/setting-row";

/** What the updater names when a copy was built without a place to look for updates. */
const NO_FEED = "app-update.yml";
/** What it says of a version that has failed on this computer. */
const FAULTY = "does not start";

type UpdateRow = { title: string; chip: Chip; detail: string | null };

export function updateRow({ current, state }: UpdateStatus): UpdateRow {
  const row = (tone: Chip["tone"], word: string, detail: string | null = null) => ({
    title: `Korvel ${current}`,
    chip: { tone, word },
    detail,
  });

  switch (state.kind) {
    case "dev":
      return row("muted", t("components.update.devWord"), t("components.update.devDetail"));
    case "idle":
      return row("muted", t("components.update.idle"));
    case "checking":
      return row("muted", t("components.common.checking"));
    case "up-to-date":
      return row("good", t("components.update.upToDate"));
    case "downloading":
      return row("accent", t("components.update.downloading", state));
    case "ready":
      return row(
        "accent",
        t("components.update.readyWord", state),
        t("components.update.readyDetail"),
      );
    case "failed":
      return row("attn", ...failureWords(state.message));
  }
}

function failureWords(message: string): [word: string, detail: string] {
  if (message.includes(NO_FEED)) {
    return [t("components.update.notOursWord"), t("components.update.notOursDetail")];
  }
  if (message.includes(FAULTY)) {
    return [t("components.update.faultyWord"), t("components.update.faultyDetail")];
  }
  return [t("components.update.failedWord"), t("components.update.failedDetail")];
}

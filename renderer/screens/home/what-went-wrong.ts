import { t } from "../../../shared/texts/lookup";

/** The sentence for a press that failed. */
export function whatWentWrong(error: unknown): string {
  const message = (error instanceof Error ? error.message : String(error)).trim();
  return message === ""
    ? t("screens-main.home.couldNotDoThatNoWhy")
    : t("screens-main.home.couldNotDoThat", { message });
}

/*
 * Each sentence is looked up when its function is called, not at import.
 */
import { t } from "../../../shared/texts/lookup";

export const LINK_NAMES_NO_NOTE = () => t("screens-data.notes.link.noNote");
export const LINK_COULD_NOT_BE_CHECKED = () => t("screens-data.notes.link.couldNotCheck");

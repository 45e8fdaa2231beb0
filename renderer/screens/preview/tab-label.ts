import type { PaneTab } from "../../../shared/contract/pane";
import { t } from "../../../shared/texts/lookup";

const LONGEST = 60;

export function tabLabel({ app, title, address }: Pick<PaneTab, "app" | "title" | "address">) {
  if (app) return t("components.common.yourApp");
  const name = title.trim();
  // By whole characters: half an emoji is no text.
  const characters = [...name];
  if (characters.length > LONGEST) return `${characters.slice(0, LONGEST - 1).join("")}…`;
  return name || hostOf(address) || t("components.browser.newTab");
}

function hostOf(address: string): string {
  return URL.canParse(address) ? new URL(address).host.replace(/^www\./, "") : "";
}

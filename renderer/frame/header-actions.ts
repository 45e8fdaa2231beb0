/*
 * Defines the actions a header can offer, with their icons and short labels.
 */
import { t } from "../../shared/texts/lookup";
import type { IconName } from "../widgets/icon-paths";

export type ActionKey = "start" | "open-browser" | "stop" | "move-port";
export type HeaderAction = { action: ActionKey; label: string };
export type HeaderActions = { primary: HeaderAction | null; secondary: HeaderAction[] };

/**
 * “move-port” has no entry, so `tightIcon` falls back to the arrow for it.
 */
export const ACTION_ICONS: { [action in ActionKey]?: IconName } = {
  start: "play",
  "open-browser": "ext",
  stop: "stop",
};

/** For a button without words, which always needs a picture. */
export function tightIcon(action: ActionKey): IconName {
  return ACTION_ICONS[action] ?? "arrow";
}

/**
 * Without a default case, a new `ActionKey` makes the compiler complain here until it has a label.
 */
export function shortActionLabel(action: ActionKey): string {
  switch (action) {
    case "start":
      return t("home.header.short.start");
    case "open-browser":
      return t("home.header.short.open");
    case "stop":
      return t("home.header.short.stop");
    case "move-port":
      return t("home.header.short.differentPort");
  }
}

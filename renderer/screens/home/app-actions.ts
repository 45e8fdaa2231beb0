import { t } from "../../../shared/texts/lookup";
import type { IconName } from "../../widgets/icon-paths";
import type { RunSummary } from "./run-summary";

export type ActionKey = "start" | "open-browser" | "stop" | "move-port";
export type HeaderAction = { action: ActionKey; label: string };
export type HeaderActions = { primary: HeaderAction | null; secondary: HeaderAction[] };

type Lifecycle = {
  hasApp: boolean;
  button: RunSummary["button"];
  /** Korvel started it. Ending an app in the assistant's own terminal would end the assistant too. */
  canStop: boolean;
  /** What answers on the port that Korvel keeps for the project may be its app. */
  somethingAnswers: boolean;
  /** Another program answers there. */
  isPortTaken: boolean;
};

/** The buttons at the top of the window. */
export function headerActions({
  hasApp,
  button,
  canStop,
  somethingAnswers,
  isPortTaken,
}: Lifecycle): HeaderActions {
  const open = { action: "open-browser", label: t("home.header.open") } as const;
  // What Korvel has started can be stopped, whatever has become of its folder since.
  if (button === "stop" && canStop) {
    return { primary: open, secondary: [{ action: "stop", label: t("home.header.stop") }] };
  }
  if (!hasApp || !button) return { primary: null, secondary: [] };
  if (button === "stop") return { primary: open, secondary: [] };
  // A start would be declined.
  const movePort = { action: "move-port", label: t("home.header.differentPort") } as const;
  if (isPortTaken) return { primary: movePort, secondary: [open] };
  if (somethingAnswers) return { primary: open, secondary: [movePort] };
  return { primary: { action: "start", label: t("home.header.start") }, secondary: [] };
}

export const ACTION_ICONS: { [action in ActionKey]?: IconName } = {
  start: "play",
  "open-browser": "ext",
  stop: "stop",
};

/** For a button without words, which always needs a picture. */
export function tightIcon(action: ActionKey): IconName {
  return ACTION_ICONS[action] ?? "arrow";
}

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

import { t } from "../../../shared/texts/lookup";
import type { HeaderActions } from "../../frame/header-actions";
import type { RunKey } from "./run-summary";

const RUNNING: RunKey[] = ["starting", "running-address", "running-no-address"];
const NOT_STARTABLE: RunKey[] = ["needs-python", "cannot-start-yet", "needs-packages"];

export function isRunUnderWay(key: RunKey): boolean {
  return RUNNING.includes(key);
}

type Lifecycle = {
  hasApp: boolean;
  runKey: RunKey;
  /** Korvel started it. Ending an app in the assistant's own terminal would end the assistant too. */
  canStop: boolean;
  /** Something answers on the port that Korvel keeps for the project. */
  somethingAnswers: boolean;
};

export function headerActions(app: Lifecycle): HeaderActions {
  if (!app.hasApp || NOT_STARTABLE.includes(app.runKey)) return { primary: null, secondary: [] };

  const open = { action: "open-browser", label: t("home.header.open") } as const;
  if (isRunUnderWay(app.runKey)) {
    const stop = { action: "stop", label: t("home.header.stop") } as const;
    return { primary: open, secondary: app.canStop ? [stop] : [] };
  }
  // A start would be declined.
  if (app.somethingAnswers) {
    return {
      primary: open,
      secondary: [{ action: "move-port", label: t("home.header.differentPort") }],
    };
  }
  return { primary: { action: "start", label: t("home.header.start") }, secondary: [] };
}

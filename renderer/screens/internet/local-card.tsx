/*
 * Shows the app on this computer as the first card of the road. One value, whether the app runs,
 * decides the sign, the line, the chip and the button together, so they cannot contradict each
 * other.
 */
import { t } from "../../../shared/texts/lookup";
import type { Press, Sign } from "./place-state";
import { StageCard } from "./stage-card";

/**
 * "unknown" is kept apart from false, so that the card does not claim the app is stopped before
 * that is known.
 */
type Running = boolean | "unknown";
type Props = { newest: string | null; running: Running; onOpen: () => void };

/** The app on this computer, where its way begins. */
export function LocalCard({ newest, running, onOpen }: Props) {
  const { sign, line, app, open } = localState(running);
  return (
    <StageCard
      name="Local"
      who={t("screens-main.oti.who.local")}
      icon="monitor"
      sign={sign}
      title={newest}
      line={line}
      app={app}
      open={open}
      onOpen={onOpen}
    />
  );
}

type State = { sign: Sign; line: string; app: Sign & { label: string }; open: Press };

/**
 * The button can be pressed only while the app runs; in the other two cases `whyOff` carries the
 * reason.
 */
function localState(running: Running): State {
  const label = t("screens-main.card.open");
  // This has to come before the plain test below: "unknown" is a non-empty string, hence truthy,
  // and would pass for running.
  if (running === "unknown") {
    const says = t("screens-main.card.notWiredYet");
    const sign = { tone: "attn", says } as const;
    return {
      sign,
      line: says,
      app: { ...sign, label: t("screens-main.card.chip.appLook") },
      open: { label, whyOff: says },
    };
  }
  if (running) {
    return {
      sign: { tone: "good", says: t("screens-main.card.dot.runningNow") },
      line: t("screens-main.card.line.runningNow"),
      app: {
        tone: "good",
        says: t("screens-main.card.dot.appRunning"),
        label: t("screens-main.card.chip.appRunning"),
      },
      open: { label, whyOff: null },
    };
  }
  return {
    sign: { tone: "muted", says: t("screens-main.card.dot.notRunningNow") },
    line: t("screens-main.card.line.notRunning"),
    app: {
      tone: "muted",
      says: t("screens-main.card.dot.appNotRunning"),
      label: t("screens-main.card.chip.appStopped"),
    },
    open: { label, whyOff: t("screens-main.card.open.notRunning") },
  };
}

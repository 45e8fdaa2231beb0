import { t } from "../../../shared/texts/lookup";
import type { Tone } from "../../widgets/tone";
import type { RunSummary } from "./run-summary";

export type HomeStatus = {
  tone: Tone;
  text: string;
  /** A sentence to read with it. */
  beside: string | null;
  /** The folder has been looked at. */
  isKnown: boolean;
};

type Seen = {
  runCard: RunSummary;
  /** What to do about a folder without an app. */
  doorHint: string;
  /** Something answers for this project, whoever started it. */
  appAnswers: boolean;
};

export function homeStatus({ runCard, doorHint, appAnswers }: Seen): HomeStatus {
  // What answers after a failure is something else.
  if (appAnswers && !runCard.isUnderWay && !runCard.hasFailed) {
    return { tone: "good", text: t("home.status.running"), beside: null, isKnown: true };
  }
  const sentences = { detail: runCard.detail, "door-hint": doorHint };
  return {
    tone: runCard.tone,
    text: t(runCard.pill),
    beside: runCard.beside && sentences[runCard.beside],
    isKnown: runCard.key !== "checking",
  };
}

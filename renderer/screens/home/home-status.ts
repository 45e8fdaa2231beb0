import { t } from "../../../shared/texts/lookup";
import type { Tone } from "../../widgets/tone";
import type { RunSummary } from "./run-summary";

export type HomeStatus = {
  tone: Tone;
  text: string;
  /** A sentence to read with it. */
  beside: string | null;
};

type Seen = {
  run: RunSummary;
  /** What to do about a folder without an app. */
  doorHint: string;
  /** Something answers for this project, whoever started it. */
  appAnswers: boolean;
};

export function homeStatus({ run, doorHint, appAnswers }: Seen): HomeStatus {
  // What answers after a failure is something else.
  if (appAnswers && !run.isUnderWay && !run.hasFailed) {
    return { tone: "good", text: t("home.status.running"), beside: null };
  }
  const sentences = { detail: run.detail, "door-hint": doorHint };
  return { tone: run.tone, text: t(run.pill), beside: run.beside && sentences[run.beside] };
}

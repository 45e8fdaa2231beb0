import { useId } from "react";
import { t } from "../../../shared/texts/lookup";
import { useProjectState } from "../../projects/use-project-state";
import type { Tone } from "../../widgets/tone";
import type { HomeStatus } from "./home-status";
import type { StatusLine } from "./status-lines";

/** What Home says of the app's state. */
export type StatusPill = {
  tone: Tone;
  text: string;
  /** Whether there is more to read under the top row, and whether it shows. */
  canOpen: boolean;
  showing: boolean;
  toggle: () => void;
  /** For screen readers, placed under the id `describedBy`. */
  say: string | null;
  describedBy: string;
};

type Choice = "folded" | "open" | null;

/** The pill with the app's state, and whether what there is to read with it shows. */
export function useStatusPill(
  projectId: string,
  { tone, text, isKnown }: HomeStatus,
  lines: StatusLine[],
) {
  const describedBy = useId();
  const [choice, choose] = useProjectState<Choice>(projectId, () => null);
  // What unfolds would stand elsewhere a moment later, when the pill says more than that it looks.
  const told = isKnown ? lines : lines.filter(({ isAnswer }) => isAnswer);
  const { canOpen, showing, say } = statusPill(told, choice);

  const pill: StatusPill = {
    tone,
    text,
    canOpen,
    showing,
    toggle: () => choose(showing ? "folded" : "open"),
    say,
    describedBy,
  };
  /** After a press the answer has to be seen, also when the owner folded an earlier one. */
  const unfoldForAnswer = () => {
    if (choice === "folded") choose(null);
  };
  return { pill, unfoldForAnswer };
}

export function statusPill(lines: StatusLine[], choice: Choice) {
  if (lines.length === 0) return { canOpen: false, showing: false, say: null };
  const showing = choice ? choice === "open" : lines.some(({ isAnswer }) => isAnswer);
  return { canOpen: true, showing, say: showing ? t("home.pill.fold") : t("home.pill.unfold") };
}

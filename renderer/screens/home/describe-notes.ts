import type { AppNotes } from "../../../shared/contract/app-notes";
import { t } from "../../../shared/texts/lookup";

export type HeaderNotes = {
  purpose: string | null;
  /** Where the assistant says that the app is. */
  address: { said: string; open: string } | null;
  problem: string | null;
};

type Needs = AppNotes & {
  /** The port that the app itself was seen to print. */
  observedPort: number | null;
};

/** What the assistant wrote down about the app, always with the word of who says it. */
export function describeNotes({
  notes,
  unreadable,
  observedPort,
  localAddressAnswers,
}: Needs): HeaderNotes {
  if (unreadable) {
    return { purpose: null, address: null, problem: t("screens-data.appNotes.unreadable") };
  }
  const purpose = notes?.purpose?.trim();
  const address = notes?.localAddress?.trim();
  return {
    purpose: purpose ? t("screens-data.appNotes.purpose", { purpose }) : null,
    address:
      address && observedPort === null && localAddressAnswers
        ? { said: t("screens-data.appNotes.address", { address }), open: address }
        : null,
    problem: null,
  };
}

import { t } from "../../../shared/texts/lookup";
import { openExternal } from "../../open-external";
import type { IconName } from "../../widgets/icon-paths";
import type { HeaderNotes } from "./describe-notes";
import { addressFor } from "./run-summary";
import { whatWentWrong } from "./what-went-wrong";

export type StatusLine = {
  key: string;
  words?: string;
  /** It answers what the owner pressed last, and did not come by itself. */
  isAnswer?: boolean;
  isFailure?: boolean;
  links?: { label: string; name?: string; icon?: IconName; press: () => void }[];
};

type Seen = {
  beside: string | null;
  /** The app's address, while no button of the header opens it. */
  address: string | null;
  notes: HeaderNotes | null;
  scaffoldNote: string | null;
  /** Why the last press came to nothing. */
  failure: string | undefined;
  /** The port on which something answered, so that nothing was started. */
  refusedPort: number | null;
  move: { port: number | null } | null;
  /** Absent while a button of the header does it. */
  movePort?: () => void;
};

/** What there is to read about the app's state, in the order in which it is shown. */
export function statusLines(seen: Seen): StatusLine[] {
  const { beside, address, notes, scaffoldNote, failure, refusedPort, move, movePort } = seen;
  const refusedAddress = addressFor(refusedPort);
  const lines: StatusLine[] = [];

  if (beside) lines.push({ key: "beside", words: beside });
  if (address) {
    const name = t("screens-main.home.openYourAppAt", { address });
    const press = () => openExternal(address);
    lines.push({ key: "address", links: [{ label: address, name, icon: "ext", press }] });
  }
  if (notes?.purpose) lines.push({ key: "purpose", words: notes.purpose });
  if (notes?.address && notes.address.open !== refusedAddress) {
    const { said, open } = notes.address;
    lines.push({ key: "recorded", words: said, links: [openIt(open)] });
  }
  if (notes?.problem) lines.push({ key: "notes", words: notes.problem });
  if (scaffoldNote) lines.push({ key: "scaffold", words: scaffoldNote });
  if (failure !== undefined) {
    const words = whatWentWrong(failure);
    lines.push({ key: "failure", words, isAnswer: true, isFailure: true });
  }
  if (refusedPort !== null && refusedAddress) {
    const links = [openIt(refusedAddress)];
    if (movePort) links.push({ label: t("screens-main.home.useADifferentPort"), press: movePort });
    const words = t("screens-main.start.refused", { port: refusedPort });
    lines.push({ key: "refused", words, isAnswer: true, links });
  }
  if (move) {
    const words =
      move.port === null
        ? t("screens-main.start.movedNowhere")
        : t("screens-main.start.moved", { port: move.port });
    lines.push({ key: "moved", words, isAnswer: true });
  }
  return lines;
}

function openIt(address: string): { label: string; name?: string; press: () => void } {
  return {
    label: t("screens-main.home.openIt"),
    name: t("screens-main.home.openAddress", { address }),
    press: () => openExternal(address),
  };
}

import { t } from "../../../../shared/texts/lookup";

export type SetupButton = {
  label: string;
  action: "install" | "install-packages" | "ask-for-git" | "look-for-git" | "open-git-download";
};

/** What this computer still lacks for the app, and the way to get it. */
export type SetupCard = {
  /** Null while there is nothing of its own to say. */
  detail: string | null;
  button: SetupButton | null;
  secondary: SetupButton | null;
  /** Something is under way, and no button can be pressed. */
  busy: boolean;
  progressPercent: number | null;
  /** What a program said, for whoever helps. */
  technical: string | null;
  /** Git may arrive at any time, by the owner's own doing. */
  waitingForGit: boolean;
};

export const SILENT: SetupCard = {
  detail: null,
  button: null,
  secondary: null,
  busy: false,
  progressPercent: null,
  technical: null,
  waitingForGit: false,
};

export function note(detail: string): SetupCard {
  return { ...SILENT, detail };
}

export function looking(detail: string): SetupCard {
  return { ...SILENT, detail, busy: true };
}

/** Offers Korvel's own Node.js. */
export function offer(detail: string, label: string): SetupCard {
  return { ...SILENT, detail, button: { label, action: "install" } };
}

export function lookAgain(detail: string, technical: string | null = null): SetupCard {
  return { ...SILENT, detail, technical, button: lookAgainButton() };
}

/** For owners who have to get git themselves. */
export function sendForGit(card: SetupCard): SetupCard {
  return {
    ...card,
    button: { label: t("home.setup.button.gitDownload"), action: "open-git-download" },
    secondary: lookAgainButton(),
    waitingForGit: true,
  };
}

function lookAgainButton(): SetupButton {
  return { label: t("home.setup.button.lookAgain"), action: "look-for-git" };
}

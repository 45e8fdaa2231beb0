import type { ReactNode } from "react";
import type { KorvelProject } from "../../../shared/contract/projects";
import type { ActionKey, HeaderActions } from "../../frame/header-actions";
import type { StatusPill } from "../../frame/line-pill";

/** What the owner came for on the welcome screen. */
export type DoorIntent = "new" | "existing";

type Needs = {
  project: KorvelProject | null;
  doorIntent: DoorIntent | null;
  scaffoldNote: string | null;
};

export type HomeData = {
  status: ReactNode;
  statusDetail: ReactNode;
  pill: StatusPill | null;
  actions: HeaderActions;
  onAction: (action: ActionKey) => void;
  /** Where the app answers on this computer. */
  openAddress: string | null;
};

/** Korvel does not look at the app's state yet, so there is none to show and nothing to press. */
export function useHomeData(_needs: Needs): HomeData {
  return {
    status: null,
    statusDetail: null,
    pill: null,
    actions: { primary: null, secondary: [] },
    onAction: () => {},
    openAddress: null,
  };
}

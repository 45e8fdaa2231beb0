/*
 * Builds the palette's entries: one for each section, in the order of sections(), then the fixed
 * ones. Titles are looked up during the call, so a list built before a change of language keeps
 * the old words.
 */
import { t } from "../../shared/texts/lookup";
import { type SectionKey, sections } from "../frame/sections";

/**
 * Connecting accounts has no callback of its own: that entry runs openSettings too.
 */
type Needs = {
  showSection: (section: SectionKey) => void;
  addProject: () => void;
  openFromGitHub: () => void;
  removeProject: () => void;
  openSettings: () => void;
};

export function paletteCommands(run: Needs) {
  return [
    ...sections().map(({ key, label }) => ({
      id: `show-${key}`,
      title: t("components.palette.goTo", { section: label }),
      run: () => run.showSection(key),
    })),
    { id: "add-project", title: t("components.common.addProject"), run: run.addProject },
    {
      id: "open-from-github",
      title: t("components.common.openFromGitHub"),
      run: run.openFromGitHub,
    },
    { id: "remove-project", title: t("components.palette.removeProject"), run: run.removeProject },
    { id: "open-settings", title: t("components.palette.openSettings"), run: run.openSettings },
    {
      id: "connect-accounts",
      title: t("components.palette.connectAccounts"),
      run: run.openSettings,
    },
  ];
}

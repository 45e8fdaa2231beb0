import { t } from "../../shared/texts/lookup";
import { YourData } from "../screens/data/your-data";
import { Docs } from "../screens/docs/docs";
import { Home } from "../screens/home/home";
import { OnTheInternet } from "../screens/internet/on-the-internet";
import { Versions } from "../screens/versions/versions";

export type SectionKey = ReturnType<typeof sections>[number]["key"];

/** In the order of the tabs. A screen takes what it needs of all that `ProjectFrame` gives it. */
export function sections() {
  return [
    { key: "home", icon: "house", label: t("components.section.home"), screen: Home },
    { key: "data", icon: "cylinder", label: t("components.section.data"), screen: YourData },
    { key: "docs", icon: "note", label: t("components.section.docs"), screen: Docs },
    { key: "versions", icon: "clock", label: t("components.section.versions"), screen: Versions },
    {
      key: "internet",
      icon: "globe",
      label: t("components.section.internet"),
      screen: OnTheInternet,
    },
  ] as const;
}

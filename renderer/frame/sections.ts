import { t } from "../../shared/texts/lookup";

export type SectionKey = ReturnType<typeof sections>[number]["key"];

/** In the order of the tabs. */
export function sections() {
  return [
    { key: "home", label: t("components.section.home") },
    { key: "data", label: t("components.section.data") },
    { key: "docs", label: t("components.section.docs") },
    { key: "versions", label: t("components.section.versions") },
    { key: "internet", label: t("components.section.internet") },
  ] as const;
}

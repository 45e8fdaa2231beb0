/*
 * Renders the quiet, wordless button that folds or unfolds the top bar; its label serves as both
 * accessible name and tooltip.
 */
import { t } from "../../shared/texts/lookup";
import { Button } from "../widgets/button";

type Props = { small: boolean; onToggle: () => void; autoFocus: boolean };

export function FoldButton({ small, onToggle, autoFocus }: Props) {
  const { label, icon } = foldToggle(small);
  return (
    <Button
      variant="quiet"
      icon={icon}
      ariaLabel={label}
      title={label}
      autoFocus={autoFocus}
      onClick={onToggle}
    />
  );
}

/**
 * `as const` keeps the icon names as literal types instead of plain strings.
 */
function foldToggle(small: boolean) {
  return small
    ? ({ label: t("components.shell.unfoldTop"), icon: "fold-down" } as const)
    : ({ label: t("components.shell.foldTop"), icon: "fold-up" } as const);
}

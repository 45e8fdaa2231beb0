import { t } from "../../shared/texts/lookup";
import type { Appearance } from "../../shared/window-chrome";
import { readStored, writeStored } from "../stored";

const THEME_CHOICES = ["light", "dark", "system"] as const;
export type ThemeChoice = (typeof THEME_CHOICES)[number];

const STORAGE_KEY = "korvel.theme";
export const DARK_QUERY = "(prefers-color-scheme: dark)";

export function readChoice(): ThemeChoice {
  const stored = readStored(STORAGE_KEY);
  return THEME_CHOICES.find((choice) => choice === stored) ?? "system";
}

export function writeChoice(choice: ThemeChoice): void {
  writeStored(STORAGE_KEY, choice);
}

/** The styles follow the computer by themselves while the mark is "system". */
export function applyMark(root: HTMLElement, choice: ThemeChoice): void {
  root.dataset.theme = choice;
}

export function applyStoredTheme(): void {
  applyMark(document.documentElement, readChoice());
}

export function systemPrefersDark(): boolean {
  return globalThis.matchMedia?.(DARK_QUERY).matches ?? false;
}

export function resolveAppearance(choice: ThemeChoice, systemDark: boolean): Appearance {
  if (choice === "system") return systemDark ? "dark" : "light";
  return choice;
}

export function themeChoices(): { key: ThemeChoice; label: string }[] {
  return [
    { key: "light", label: t("components.settings.theme.light") },
    { key: "dark", label: t("components.settings.theme.dark") },
    { key: "system", label: t("components.settings.theme.system") },
  ];
}

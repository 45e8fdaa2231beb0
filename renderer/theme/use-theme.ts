import { useCallback, useEffect, useState, useSyncExternalStore } from "react";
import { paneAppearanceChannel } from "../../shared/contract/pane";
import { call } from "../core";
import {
  applyMark,
  DARK_QUERY,
  readChoice,
  resolveAppearance,
  systemPrefersDark,
  type ThemeChoice,
  writeChoice,
} from "./theme-choice";

export function useTheme() {
  const [choice, setChoice] = useState(readChoice);
  const systemDark = useSyncExternalStore(onSystemChange, systemPrefersDark);

  useEffect(() => applyMark(document.documentElement, choice), [choice]);

  // What the core draws beside the page has to match it.
  useEffect(() => {
    call(paneAppearanceChannel, { appearance: resolveAppearance(choice, systemDark) }).catch(
      (error) => console.error("[korvel] the browser could not be told the theme", error),
    );
  }, [choice, systemDark]);

  const chooseTheme = useCallback((next: ThemeChoice) => {
    setChoice(next);
    writeChoice(next);
  }, []);

  return { choice, chooseTheme };
}

function onSystemChange(hear: () => void) {
  const query = globalThis.matchMedia?.(DARK_QUERY);
  query?.addEventListener("change", hear);
  return () => query?.removeEventListener("change", hear);
}

import { useQueryClient } from "@tanstack/react-query";
import { useEffect } from "react";
import { onLanguageChange } from "../../shared/texts/lookup";
import { App } from "./app";
import { useLanguage } from "./window-language";

/** Draws everything again in another language, with the core's sentences asked for again. */
export function LanguageRoot() {
  useLanguage();
  const queryClient = useQueryClient();
  useEffect(() => onLanguageChange(() => void queryClient.invalidateQueries()), [queryClient]);
  return <App />;
}

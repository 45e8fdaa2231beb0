/*
 * Shows a waiting window while a version starts for the first time, and closes it once that
 * version's folder carries the mark that it works on this computer.
 */
import { basename } from "node:path";
import { matchSystemLanguage } from "../../../shared/texts/languages";
import { setLanguage, t } from "../../../shared/texts/lookup";
import { systemLanguages } from "../../shell/system-languages";
import { openWaitingWindow } from "../../shell/waiting-window";
import { hasWorked } from "./installed-versions";

const LOOK_EVERY_MS = 200;

/** A version's first start takes longest, and whoever sees nothing may switch off. */
export function tellOfFirstStart(place: string): void {
  const { env: environment, platform } = process;
  setLanguage(matchSystemLanguage(systemLanguages(environment, platform)));
  const sentence = t("main.start.newVersion", { version: basename(place) });
  const close = openWaitingWindow({ sentence, environment, platform });
  // Without unref, this timer would keep a process alive whose start has come to nothing.
  const timer = setInterval(() => {
    if (!hasWorked(place)) return;
    clearInterval(timer);
    void close();
  }, LOOK_EVERY_MS).unref();
}

import { t } from "../shared/texts/lookup";

const DAY_MS = 86_400_000;

/** When something happened, by the owner's clock: "today, 14:05". */
export function when(at: string, now: number): string {
  const time = new Date(at);
  if (Number.isNaN(time.getTime())) return t("screens-main.versions.when.unreadable");
  const clock = [time.getHours(), time.getMinutes()]
    .map((part) => String(part).padStart(2, "0"))
    .join(":");
  // A day on which the clock is changed has an hour more or less.
  const days = Math.round((startOfDay(new Date(now)) - startOfDay(time)) / DAY_MS);
  if (days === 0) return t("screens-main.versions.when.today", { clock });
  if (days === 1) return t("screens-main.versions.when.yesterday", { clock });
  const month = t("screens-main.versions.months").split("|")[time.getMonth()] ?? "";
  return t("screens-main.versions.when.day", { day: time.getDate(), month, clock });
}

export function startOfDay(time: Date): number {
  return new Date(time.getFullYear(), time.getMonth(), time.getDate()).getTime();
}

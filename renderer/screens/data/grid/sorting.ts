import type { Ordering } from "../../../../shared/contract/tables";
import { t } from "../../../../shared/texts/lookup";

/** A press on a heading sorts by its column, and the next one turns the order round. */
export function nextSort(current: Ordering | null, column: string): Ordering {
  const isAscending = current?.column === column && current.direction === "asc";
  return { column, direction: isAscending ? "desc" : "asc" };
}

export function describeSort(direction: Ordering["direction"] | undefined, column: string): string {
  if (!direction) return t("panes.sort.by", { column });
  return direction === "asc"
    ? t("panes.sort.ascending", { column })
    : t("panes.sort.descending", { column });
}

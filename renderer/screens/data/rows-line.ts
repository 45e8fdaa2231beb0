/*
 * Picks the sentence that tells of a table's rows. A known total decides alone, whatever the read
 * is doing. Only without one do the state of the read, the count so far and its two flags matter.
 */
import { formatNumber, t } from "../../../shared/texts/lookup";

type Read =
  | { state: "loading" }
  | { state: "failed" }
  | { state: "loaded"; count: number; hasMore: boolean; isReadingMore: boolean };

/** How many rows the table has, or while nobody has counted them, how many have been read. */
export function rowsLine(total: number | undefined, isFiltered: boolean, read: Read): string {
  if (total === undefined) return describeEndless(read);
  const values = { count: total, n: formatNumber(total) };
  if (!isFiltered) return t("panes.rows.count", values);
  return total === 0 ? t("panes.rows.noneMatch") : t("panes.rows.match", values);
}

function describeEndless(read: Read): string {
  if (read.state === "loading") return t("panes.table.reading");
  if (read.state === "failed") return t("panes.table.failed");
  const { count, hasMore, isReadingMore } = read;
  if (count === 0) return t("panes.table.isEmpty");
  // A fetch under way goes before hasMore. With neither, the rows read are all there are, so 30 of
  // them are told as a total of 30.
  if (isReadingMore) return t("panes.table.soFarFetching", { count });
  return hasMore ? t("panes.table.soFarMore", { count }) : t("panes.table.total", { count });
}

/*
 * Reduces a query for the tables to one of three states, so that whoever draws the list need not
 * know about errors, missing data or the kinds of answer. The text beside the list is then picked
 * from that same state, and the two cannot disagree.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import type { DataWhere } from "../../../shared/contract/data-edits";
import type { LocalDbTablesResult } from "../../../shared/contract/local-db";
import type { PlaceDbTablesResult } from "../../../shared/contract/place-data";
import type { TableRef } from "../../../shared/contract/tables";
import { t } from "../../../shared/texts/lookup";
import { describeFailure } from "./describe-failure";

export type TableListState =
  | { kind: "loading" }
  | { kind: "unavailable"; message: string }
  | { kind: "tables"; tables: readonly TableRef[] };

type Asked = Pick<
  UseQueryResult<LocalDbTablesResult | PlaceDbTablesResult>,
  "data" | "error" | "isFetching"
>;

export function tableListState(where: DataWhere, asked: Asked): TableListState {
  const { data, error, isFetching } = asked;
  // An error goes before the data, so tables from an earlier read give way to the message when a
  // later read fails.
  if (error) return { kind: "unavailable", message: error.message };
  if (!data) {
    // A query that is paused or switched off has no data and fetches nothing. Calling that loading
    // would promise an answer that is not on its way.
    return isFetching
      ? { kind: "loading" }
      : { kind: "unavailable", message: t("panes.notAnswered") };
  }
  return data.state === "tables"
    ? { kind: "tables", tables: data.tables }
    : { kind: "unavailable", message: describeFailure(where, data) };
}

/** What stands beside the list while no table is chosen. */
export function nothingPicked(list: TableListState): string {
  if (list.kind === "loading") return t("screens-data.picked.loading");
  if (list.kind === "unavailable") return t("screens-data.picked.unavailable");
  // A database without tables still has the kind "tables", so the empty list is told apart only
  // here.
  return list.tables.length === 0
    ? t("screens-data.picked.noTables")
    : t("screens-data.picked.pick");
}

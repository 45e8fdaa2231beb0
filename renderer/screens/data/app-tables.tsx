/*
 * Draws a list of tables beside a sheet that holds the advanced console, the picked table, or a
 * line shown when no table is picked. The picked table, the filters and the console flag live in
 * the dataConsole passed in, and both halves alter them through its change function. The tables
 * and the notes come from two separate queries, and the tables are read again on mount and when
 * the picked table or the answer changes.
 */
import { useQuery } from "@tanstack/react-query";
import { useEffect } from "react";
import { t } from "../../../shared/texts/lookup";
import { useReadKeysAgain } from "../../accounts/use-read-keys-again";
import { appNotesQuery } from "../../queries";
import { ResizableList } from "../../widgets/resizable-list";
import styles from "./app-tables.module.css";
import { Advanced } from "./sql/advanced";
import { TableList } from "./table-list";
import { nothingPicked, tableListState } from "./table-list-state";
import { type Store, tablesQuery } from "./table-queries";
import { TableView } from "./table-view";
import type { DataOnScreen } from "./use-data-console";

type Props = { store: Store; dataConsole: DataOnScreen };

/** The tables that the app keeps at one place, and the one that is on show. */
export function AppTables({ store, dataConsole }: Props) {
  const tables = useQuery(tablesQuery(store));
  const { data: notes } = useQuery(appNotesQuery(store.projectId));
  const { state, filters, change } = dataConsole;
  const list = tableListState(store.where, tables);
  const table = state?.table ?? null;
  // While there is no state, this is false and table is null, so the sheet stays empty instead of
  // claiming that nothing is picked.
  const isAdvanced = state?.onTheConsole ?? false;

  // Nobody tells of new tables. An instruction may have made one, and so may whoever shows one.
  const { refetch } = tables;
  // Taken out of the state so that the effect depends on this value alone. Depending on the whole
  // state would read the tables again for other changes too, such as a new filter.
  const answer = state?.answer;
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of these is a reason to look.
  useEffect(() => void refetch(), [refetch, table, answer]);

  const readKeysAgain = useReadKeysAgain(store.projectId);
  // onSettled runs after a failure as well as a success, so the tables are read again either way.
  const tryAgain = () => readKeysAgain.mutate(undefined, { onSettled: () => void refetch() });
  return (
    <div className={styles.body}>
      <ResizableList list="your-data" fallback={220} label={t("screens-data.list.resize")}>
        <TableList
          list={list}
          notes={notes?.notes}
          shown={table}
          onTable={(chosen) => change({ table: chosen, onTheConsole: false })}
          isAdvanced={isAdvanced}
          onAdvanced={() => change({ onTheConsole: true })}
          onTryAgain={store.where === "local" ? undefined : tryAgain}
        />
      </ResizableList>
      <section className={styles.sheet}>
        {isAdvanced && <Advanced store={store} dataConsole={dataConsole} />}
        {!isAdvanced && table && (
          <TableView
            key={`${table.schema}.${table.name}`}
            store={store}
            table={table}
            filters={filters}
            onFilters={(chosen) => change({ filters: chosen })}
          />
        )}
        {state && !isAdvanced && !table && (
          <p key={list.kind} className={styles.pick}>
            {nothingPicked(list)}
          </p>
        )}
      </section>
    </div>
  );
}

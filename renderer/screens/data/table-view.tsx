import { useMemo, useRef, useState } from "react";
import type { Ordering, RowFilter, TableRef } from "../../../shared/contract/tables";
import { t } from "../../../shared/texts/lookup";
import { offerFile } from "../../offer-file";
import { Button } from "../../widgets/button";
import { Failure } from "../../widgets/failure";
import { Spinner } from "../../widgets/spinner";
import { columnsOf } from "./grid/cell-view";
import { TableGrid } from "./grid/table-grid";
import { NewRowPanel } from "./row/new-row-panel";
import { RowPanel } from "./row/row-panel";
import { rowsLine } from "./rows-line";
import type { Store } from "./table-queries";
import styles from "./table-view.module.css";
import { toCsv } from "./to-csv";
import { TableToolbar } from "./toolbar/table-toolbar";
import { useOpenRow } from "./use-open-row";
import { useTable } from "./use-table";
import { useTableChanges } from "./use-table-changes";

type Props = {
  store: Store;
  table: TableRef;
  filters: readonly RowFilter[];
  onFilters: (filters: RowFilter[]) => void;
};

/** One table: its rows, and beside them the one that is open or added. */
export function TableView({ store, table, filters, onFilters }: Props) {
  const [sort, setSort] = useState<Ordering | null>(null);
  const [hidden, setHidden] = useState<ReadonlySet<string>>(new Set());
  const [isAdding, setAdding] = useState(false);
  const read = useTable(store, { table, filters, orderBy: sort });
  const { rows, description, failure, readMore } = read;
  const changes = useTableChanges(store, table);
  const openRow = useOpenRow(rows, description?.columns);
  const { opened } = openRow;
  const key = opened?.key;

  const columns = useMemo(() => {
    const all = description?.columns ?? columnsOf(rows).map((name) => ({ name, key: false }));
    return all.filter(({ name }) => !hidden.has(name));
  }, [description?.columns, rows, hidden]);

  const question = JSON.stringify([sort, filters]);
  const [asked, setAsked] = useState(question);
  if (asked !== question) {
    setAsked(question);
    openRow.close();
  }

  const area = useRef<HTMLDivElement>(null);
  /** The keyboard goes on in the rows. */
  const toRows = () => area.current?.querySelector<HTMLElement>('td [tabindex="0"]')?.focus();

  function download() {
    const shown = columns.map(({ name }) => name);
    offerFile(`${table.name}.csv`, "text/csv;charset=utf-8", toCsv(rows, shown));
  }

  const isEmpty = rows.length === 0 && !read.isLoading && !failure;
  return (
    <>
      <header className={styles.title}>
        <h3 title={table.name}>{table.name}</h3>
        <p role="status">
          {rowsLine(description?.total, filters.length > 0, {
            state: failure ? "failed" : read.isLoading ? "loading" : "loaded",
            count: rows.length,
            hasMore: read.hasMore,
            isReadingMore: read.isReadingMore,
          })}
        </p>
        <Button
          variant="quiet"
          size="small"
          icon={read.isRefreshing ? undefined : "again"}
          disabled={read.isReading}
          onClick={read.refresh}
        >
          {read.isRefreshing && <Spinner />}
          {read.isRefreshing ? t("screens-data.rows.refreshing") : t("screens-data.rows.refresh")}
        </Button>
      </header>
      {read.isLoading && <p className={styles.note}>{t("screens-data.rows.bigOne")}</p>}
      {failure && (
        <div className={styles.failure}>
          <Failure>{failure}</Failure>
        </div>
      )}
      {description && (
        <TableToolbar
          columns={description.columns}
          filters={filters}
          onFilters={onFilters}
          hidden={hidden}
          onHidden={setHidden}
          onAddRow={() => {
            openRow.close();
            setAdding(true);
          }}
          onDownload={rows.length > 0 ? download : undefined}
        />
      )}
      <div className={styles.rows} ref={area}>
        {isEmpty && (
          <p className={styles.empty}>
            {filters.length > 0 ? t("screens-data.rows.noMatch") : t("panes.table.nothingAdded")}
          </p>
        )}
        {rows.length > 0 && (
          <TableGrid
            label={table.name}
            rows={rows}
            columns={columns}
            total={description?.total ?? rows.length}
            sort={sort}
            onSort={setSort}
            openRow={openRow.place}
            onOpenRow={(place) => {
              setAdding(false);
              openRow.toggle(place);
            }}
            question={question}
            isOutdated={read.isOutdated}
            onNearEnd={readMore}
          >
            {read.isReadingMore && (
              <p role="status" className={styles.more}>
                <Spinner />
                {t("screens-data.rows.loadingMore")}
              </p>
            )}
          </TableGrid>
        )}
        {isAdding && description && (
          <NewRowPanel
            columns={description.columns}
            onSave={changes.insertRow}
            onClose={() => {
              setAdding(false);
              toRows();
            }}
          />
        )}
        {opened && !isAdding && (
          <RowPanel
            key={opened.id}
            row={opened.row}
            number={opened.place + 1}
            columns={description?.columns}
            onSave={
              key
                ? async (column, value) => {
                    await changes.editField(key, column, value);
                    openRow.change(opened.id, column, value);
                  }
                : null
            }
            onClose={() => {
              openRow.close();
              toRows();
            }}
          />
        )}
      </div>
    </>
  );
}

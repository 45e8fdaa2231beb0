/*
 * Shows one table with its head, toolbar and grid, and a panel for a row that is open or being
 * added. The order, the hidden columns and whether a row is being added are kept here, while the
 * filters belong to the parent. Order and filters go into useTable, whose rows and columns feed
 * all the parts. Hidden columns are missing from the grid and the download, but the panels are
 * given every column. The handlers keep to one panel at a time.
 */
import { useMemo, useRef, useState } from "react";
import type { Ordering, RowFilter, TableRef } from "../../../shared/contract/tables";
import { t } from "../../../shared/texts/lookup";
import { offerFile } from "../../offer-file";
import { Spinner } from "../../widgets/spinner";
import { columnsOf } from "./grid/cell-view";
import { TableGrid } from "./grid/table-grid";
import { NewRowPanel } from "./row/new-row-panel";
import { RowPanel } from "./row/row-panel";
import { TableHead } from "./table-head";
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
  const [addingRow, setAddingRow] = useState(false);
  const read = useTable(store, { table, filters, orderBy: sort });
  const { rows, columns } = read;
  const changes = useTableChanges(store, table);
  const openRow = useOpenRow(rows, columns);
  const { opened } = openRow;
  const key = opened?.key;

  // Until the table is described, the columns are taken from the rows themselves and none counts
  // as a key, so the grid need not wait for the description.
  const shown = useMemo(() => {
    const all = columns ?? columnsOf(rows).map((name) => ({ name, key: false }));
    return all.filter(({ name }) => !hidden.has(name));
  }, [columns, rows, hidden]);

  // As text, equal filters in a new array still count as the same question, and the open row stays
  // open.
  const question = JSON.stringify([sort, filters]);
  const [asked, setAsked] = useState(question);
  // This runs while drawing, so React starts over at once and the former row is not left open
  // beside the rows of a new question. Setting asked ends it: without that the two would differ
  // each time, and the drawing would never settle.
  if (asked !== question) {
    setAsked(question);
    openRow.close();
  }

  // Holds the grid and the panels. After a panel is closed, toRows looks in here for the first
  // cell, or element within a cell, that the Tab key can reach, and does nothing if there is none.
  const area = useRef<HTMLDivElement>(null);
  /** The keyboard goes on in the rows. */
  const toRows = () =>
    area.current?.querySelector<HTMLElement>('td[tabindex="0"], td [tabindex="0"]')?.focus();

  // Only the rows read so far are written, in the columns that are shown. With 100 of 3000 read,
  // the file has 100 records below its headings.
  function download() {
    offerFile(`${table.name}.csv`, "text/csv;charset=utf-8", toCsv(rows, shown));
  }

  // Having no rows is not enough: they are also missing while the first read runs and after it has
  // failed.
  const isEmpty = rows.length === 0 && !read.isLoading && !read.failure;
  // An order that takes too long is changed in the headings.
  const hasGrid = rows.length > 0 || (sort !== null && read.failure !== undefined);
  return (
    <>
      <TableHead name={table.name} read={read} isFiltered={filters.length > 0} />
      {columns && (
        <TableToolbar
          columns={columns}
          filters={filters}
          onFilters={onFilters}
          hidden={hidden}
          onHidden={setHidden}
          onAddRow={() => {
            // The open row is closed before the new one is begun. Opening a row does the reverse,
            // and so the two panels take turns.
            openRow.close();
            setAddingRow(true);
          }}
          onDownload={rows.length > 0 && !read.isOutdated ? download : undefined}
        />
      )}
      <div className={styles.rows} ref={area}>
        {read.isLoading && columns && (
          <p className={styles.wait}>{t("screens-data.rows.bigOne")}</p>
        )}
        {isEmpty && (
          <p className={styles.empty}>
            {filters.length > 0 ? t("screens-data.rows.noMatch") : t("panes.table.nothingAdded")}
          </p>
        )}
        {hasGrid && (
          <TableGrid
            label={table.name}
            rows={rows}
            columns={shown}
            total={read.total ?? rows.length}
            sort={sort}
            onSort={setSort}
            openRow={openRow.place}
            onOpenRow={(place) => {
              // While this is true the panel of an open row is not drawn, so the toggle alone
              // would show nothing.
              setAddingRow(false);
              openRow.toggle(place);
            }}
            question={question}
            isOutdated={read.isOutdated}
            onNearEnd={read.readMore}
          >
            {read.isReadingMore && (
              <p role="status" className={styles.more}>
                <Spinner />
                {t("screens-data.rows.loadingMore")}
              </p>
            )}
          </TableGrid>
        )}
        {addingRow && columns && (
          <NewRowPanel
            saveKey={["new-row", store, table]}
            columns={columns}
            onSave={changes.insertRow}
            onClose={() => {
              setAddingRow(false);
              toRows();
            }}
          />
        )}
        {opened && !addingRow && (
          <RowPanel
            key={opened.id}
            saveKey={["field", store, table, key]}
            row={opened.row}
            number={opened.place + 1}
            columns={columns}
            onSave={
              key
                ? async (column, value, seen) => {
                    // The open row takes the new value only after the edit has gone through. If it
                    // fails, the line below is not reached, and the error goes on to whoever
                    // called onSave. A row without a key gets null in place of this function.
                    await changes.editField({ key, column, value, seen });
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

/*
 * Lays out the tools above a table: adding a row, filtering, choosing columns, downloading, and a
 * chip for each filter in force. Filters and hidden columns belong to the parent, which gets whole
 * new lists and sets back. The toolbar's own state is whether the form for a new filter is open.
 * Adding, removing and clearing filters all go through change, which reports the new list and then
 * closes the form.
 */
import { useRef, useState } from "react";
import type { Column, RowFilter } from "../../../../shared/contract/tables";
import { t } from "../../../../shared/texts/lookup";
import { Button } from "../../../widgets/button";
import { Icon } from "../../../widgets/icon";
import { ColumnsMenu } from "./columns-menu";
import { filterChip } from "./conditions";
import { NewFilter } from "./new-filter";
import styles from "./table-toolbar.module.css";

type Props = {
  columns: readonly Column[];
  filters: readonly RowFilter[];
  /**
   * Gets the full list that is to be in force, not just what was added or taken away.
   */
  onFilters: (filters: RowFilter[]) => void;
  hidden: ReadonlySet<string>;
  onHidden: (hidden: ReadonlySet<string>) => void;
  onAddRow: () => void;
  /** Absent while there are no rows. */
  onDownload: (() => void) | undefined;
};

/** What the owner can do with the rows of a table. */
export function TableToolbar({ columns, filters, onFilters, ...props }: Props) {
  const [isFiltering, setFiltering] = useState(false);
  // Splitting off the first column lets the check on it below satisfy the tuple type of NewFilter.
  // Without columns the form stays away, even while isFiltering is true.
  const [first, ...others] = columns;
  const filterButton = useRef<HTMLSpanElement>(null);

  /** What was pressed may be gone then, and the keyboard goes on at the button. */
  function change(next: RowFilter[]) {
    onFilters(next);
    close();
  }
  // Cancelling comes straight here, so the filters stay as they are.
  function close() {
    setFiltering(false);
    filterButton.current?.querySelector("button")?.focus();
  }

  return (
    <>
      <div className={styles.tools}>
        <Button size="small" icon="plus" onClick={props.onAddRow}>
          {t("components.table.addRow")}
        </Button>
        <span ref={filterButton} className={filters.length > 0 ? styles.on : undefined}>
          <Button
            variant="quiet"
            size="small"
            icon="filter"
            ariaExpanded={isFiltering}
            onClick={() => setFiltering(!isFiltering)}
          >
            {filters.length === 0
              ? t("components.table.filter")
              : t("components.table.filterCount", { count: filters.length })}
          </Button>
        </span>
        <ColumnsMenu columns={columns} hidden={props.hidden} onHidden={props.onHidden} />
        <Button
          variant="quiet"
          size="small"
          icon="download"
          title={t("components.table.download")}
          disabled={!props.onDownload}
          onClick={props.onDownload}
        >
          <span className={styles.download}>{t("components.table.download")}</span>
        </Button>
        {filters.map((filter, place) => {
          // Undefined when no column has the filter's name. The chip is still drawn then, with the
          // general words, so the filter can be removed.
          const kind = columns.find(({ name }) => name === filter.column)?.kind;
          const words = filterChip(filter, kind);
          // The button shows just an icon, so its label carries the whole filter and tells one
          // chip's button from another's.
          const label = t("components.table.removeFilter", { filter: words });
          // A filter is removed by its place, not its content: of two equal filters, pressing the
          // second takes away that one and leaves the first.
          return (
            // biome-ignore lint/suspicious/noArrayIndexKey: two may be alike.
            <span key={place} className={styles.chip}>
              <span>{words}</span>
              <button
                type="button"
                aria-label={label}
                title={label}
                onClick={() => change(filters.filter((_, other) => other !== place))}
              >
                <Icon name="close" size={11} />
              </button>
            </span>
          );
        })}
        {filters.length > 0 && (
          <Button variant="quiet" size="small" onClick={() => change([])}>
            {t("components.table.clearFilters")}
          </Button>
        )}
      </div>
      {isFiltering && first && (
        <NewFilter
          columns={[first, ...others]}
          onAdd={(filter) => change([...filters, filter])}
          onCancel={close}
        />
      )}
    </>
  );
}

import { useEffect, useRef } from "react";
import type { AppNotes } from "../../../shared/contract/app-notes";
import type { TableRef } from "../../../shared/contract/tables";
import { tableLabel } from "../../../shared/table-label";
import { t } from "../../../shared/texts/lookup";
import { Button } from "../../widgets/button";
import { Failure } from "../../widgets/failure";
import { Icon } from "../../widgets/icon";
import styles from "./table-list.module.css";
import type { TableListState } from "./table-list-state";

type Props = {
  list: TableListState;
  notes: AppNotes["notes"] | undefined;
  shown: TableRef | null;
  onTable: (table: TableRef) => void;
  isAdvanced: boolean;
  onAdvanced: () => void;
  /** Absent where another try would end in the same way. */
  onTryAgain: (() => void) | undefined;
};

/** The tables of the app, and below them the way to write an instruction oneself. */
export function TableList(props: Props) {
  const { list, notes, shown, onTable, isAdvanced, onAdvanced, onTryAgain } = props;
  const tables = useRef<HTMLUListElement>(null);
  const isShown = (table: TableRef) =>
    !isAdvanced && table.schema === shown?.schema && table.name === shown.name;
  // The assistant may choose a table that is out of sight, and so may be any in a window made smaller.
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is about the table that is shown.
  useEffect(() => {
    const { current: all } = tables;
    if (!all) return;
    const observer = new ResizeObserver(() =>
      all
        .querySelector('[aria-pressed="true"]')
        ?.scrollIntoView({ block: "nearest", inline: "center" }),
    );
    observer.observe(all);
    return () => observer.disconnect();
  }, [shown?.name, list.kind]);

  return (
    <div className={styles.list}>
      {list.kind === "loading" && <p className={styles.note}>{t("screens-data.list.reading")}</p>}
      {list.kind === "unavailable" && (
        <div className={styles.note}>
          <Failure>{list.message}</Failure>
          {onTryAgain && (
            <Button size="small" onClick={onTryAgain}>
              {t("components.common.tryAgain")}
            </Button>
          )}
        </div>
      )}
      <ul
        ref={tables}
        aria-label={t("screens-data.list.name")}
        className={styles.tables}
        // In one line they move to the side, which most mice cannot ask for.
        onWheel={({ currentTarget, deltaY }) => currentTarget.scrollBy({ left: deltaY })}
      >
        {list.kind === "tables" &&
          list.tables.map((table) => {
            const name = tableLabel(table);
            const says = tableNote(notes, table.name);
            return (
              <li key={`${table.schema}.${table.name}`}>
                <button
                  type="button"
                  className={styles.item}
                  aria-pressed={isShown(table)}
                  title={name}
                  onClick={() => onTable(table)}
                >
                  <Icon name="table" />
                  <b>{name}</b>
                  {says && <small>{says}</small>}
                </button>
              </li>
            );
          })}
      </ul>
      <div className={styles.advanced}>
        <button
          type="button"
          className={styles.item}
          aria-pressed={isAdvanced}
          onClick={onAdvanced}
        >
          <Icon name="gear" />
          <b>{t("screens-data.list.advanced")}</b>
          <small>{t("screens-data.list.advancedUnder")}</small>
        </button>
      </div>
    </div>
  );
}

/** What the assistant has noted about a table. */
function tableNote(notes: AppNotes["notes"] | undefined, name: string): string | undefined {
  const holds = notes?.tables?.find((table) => table.name === name)?.holds?.trim();
  return holds && t("screens-data.appNotes.table", { holds });
}

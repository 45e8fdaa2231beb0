/*
 * Draws the head of a table from the read it is handed: the name, the line from rowsLine and the
 * button that reads again, then a note while one waits, and the failure if there is one. It starts
 * no read itself except through that button.
 */
import { t } from "../../../shared/texts/lookup";
import { Button } from "../../widgets/button";
import { Failure } from "../../widgets/failure";
import { Icon } from "../../widgets/icon";
import { Spinner } from "../../widgets/spinner";
import { useLasting } from "../../widgets/use-lasting";
import { rowsLine } from "./rows-line";
import styles from "./table-head.module.css";
import type { TableRead } from "./use-table";

type Props = { name: string; read: TableRead; isFiltered: boolean };

/** Which table it is, how many rows it has, and whether they could be read. */
export function TableHead({ name, read, isFiltered }: Props) {
  // A failure goes before loading in the state given to rowsLine. A known total still hides both
  // in that line, so the failure is also shown in full below.
  const { failure, isLoading } = read;
  // This only marks which of the button's two labels is under way. Whether it can be pressed
  // depends on isReading.
  const isRefreshing = useLasting(read.isRefreshing);
  return (
    <>
      <header className={styles.title}>
        <h3>{name}</h3>
        <p role="status">
          {rowsLine(read.total, isFiltered, {
            state: failure ? "failed" : isLoading ? "loading" : "loaded",
            count: read.rows.length,
            hasMore: read.hasMore,
            isReadingMore: read.isReadingMore,
          })}
        </p>
        <Button variant="quiet" size="small" disabled={read.isReading} onClick={read.refresh}>
          <span className={styles.refresh} data-under-way={isRefreshing}>
            <span>
              <Icon name="again" />
              {t("screens-data.rows.refresh")}
            </span>
            <span>
              <Spinner />
              {t("screens-data.rows.refreshing")}
            </span>
          </span>
        </Button>
      </header>
      {(isLoading || read.isDescribing) && !read.columns && (
        <p className={styles.wait}>{isLoading && t("screens-data.rows.bigOne")}</p>
      )}
      {failure && (
        <div className={styles.failure}>
          <Failure>{failure}</Failure>
        </div>
      )}
    </>
  );
}

import { t } from "../../../../shared/texts/lookup";
import { FileTree, type TreeRow } from "../../../widgets/file-tree";
import styles from "./change-list.module.css";

type Props = {
  count: number;
  rows: readonly TreeRow[];
  query: string;
  onQuery: (query: string) => void;
  onFolder: (path: string) => void;
  onFile: (id: string) => void;
};

/** The changed files of a version, to look through and to find one by its name. */
export function ChangeList({ count, rows, query, onQuery, onFolder, onFile }: Props) {
  return (
    <div className={styles.list}>
      <h3 className={styles.heading}>
        {t("screens-more.files.changes")} <span className={styles.count}>{count}</span>
      </h3>
      <input
        type="search"
        className={styles.find}
        value={query}
        onChange={({ target }) => onQuery(target.value)}
        placeholder={t("screens-more.files.find")}
        aria-label={t("screens-more.files.findLabel")}
        spellCheck={false}
        autoComplete="off"
      />
      {rows.length === 0 ? (
        <p className={styles.noMatch}>{t("screens-more.files.noMatch")}</p>
      ) : (
        <FileTree
          rows={rows}
          label={t("screens-more.files.treeLabel")}
          onFolder={onFolder}
          onFile={onFile}
        />
      )}
    </div>
  );
}

import { t } from "../../shared/texts/lookup";
import styles from "./file-tree.module.css";
import { Chevron, FileBadge, Folder } from "./file-tree-pictures";

export type FolderRow = {
  kind: "folder";
  id: string;
  label: string;
  /** How many folders are above the row. */
  depth: number;
  open: boolean;
  /** The folder holds changes, which a closed one has to tell. */
  dot?: boolean;
  /** A short text at the row's end. */
  aside?: string;
};

export type FileRow = {
  kind: "file";
  id: string;
  label: string;
  depth: number;
  selected: boolean;
  /** The whole path. */
  title?: string;
  /** A short text after the name. */
  hint?: string;
  /** A second line. */
  detail?: string;
  /** Added, changed, removed or renamed. */
  status?: "A" | "M" | "D" | "R";
};

export type TreeRow = FolderRow | FileRow;

type Props = {
  /** In the order shown, without what closed folders hold. */
  rows: readonly TreeRow[];
  label: string;
  onFolder: (id: string) => void;
  onFile: (id: string) => void;
};

const EDGE = 10;
const STEP = 14;
/** A file has no chevron, and its badge stands under the folders' pictures. */
const CHEVRON = 22;

export function FileTree({ rows, label, onFolder, onFile }: Props) {
  return (
    <ul aria-label={label}>
      {rows.map((row) => (
        <li key={`${row.kind}:${row.id}`} className={styles.item}>
          {Array.from({ length: row.depth }, (_, level) => EDGE + STEP * level + 7).map((left) => (
            <span key={left} className={styles.guide} style={{ left }} aria-hidden="true" />
          ))}
          {row.kind === "folder" ? (
            <FolderButton row={row} onPress={onFolder} />
          ) : (
            <FileButton row={row} onPress={onFile} />
          )}
        </li>
      ))}
    </ul>
  );
}

function FolderButton({ row, onPress }: { row: FolderRow; onPress: (id: string) => void }) {
  return (
    <button
      type="button"
      className={`${styles.row} ${styles.folder}`}
      style={{ paddingLeft: EDGE + STEP * row.depth }}
      aria-expanded={row.open}
      onClick={() => onPress(row.id)}
    >
      <Chevron open={row.open} />
      <Folder open={row.open} />
      <span className={styles.name}>{row.label}</span>
      {row.dot && !row.open && (
        <span
          className={styles.changes}
          role="img"
          aria-label={t("components.fileTree.holdsChanges")}
        />
      )}
      {row.aside && <span className={styles.aside}>{row.aside}</span>}
    </button>
  );
}

function FileButton({ row, onPress }: { row: FileRow; onPress: (id: string) => void }) {
  const status = row.status ? styles[row.status] : "";
  return (
    <button
      type="button"
      className={`${styles.row} ${styles.file}`}
      style={{ paddingLeft: EDGE + STEP * row.depth + CHEVRON }}
      title={row.title}
      aria-current={row.selected}
      onClick={() => onPress(row.id)}
    >
      <FileBadge name={row.title ?? row.label} />
      <span className={styles.lines}>
        <span className={styles.first}>
          <span className={`${styles.name} ${status}`}>{row.label}</span>
          {row.hint && <span className={styles.hint}>{row.hint}</span>}
        </span>
        {row.detail && <span className={styles.detail}>{row.detail}</span>}
      </span>
      {row.status && <span className={`${styles.letter} ${status}`}>{row.status}</span>}
    </button>
  );
}

import { type BadgeTone, fileIcon } from "./file-icon";
import styles from "./file-tree.module.css";

const TONE: Record<BadgeTone, string> = {
  here: "var(--here)",
  accent: "var(--accent)",
  attn: "var(--attention)",
  muted: "var(--muted)",
  violet: "var(--brand-to)",
  error: "var(--error)",
  good: "var(--good)",
};

export function Chevron({ open }: { open: boolean }) {
  return (
    <svg className={styles.chevron} viewBox="-2 -2 16 16" aria-hidden="true">
      <path d={open ? "M2.75 4.5 6 7.75 9.25 4.5" : "M4.5 2.75 7.75 6 4.5 9.25"} />
    </svg>
  );
}

export function Folder({ open }: { open: boolean }) {
  return (
    <svg className={styles.folderPicture} viewBox="0 0 16 16" aria-hidden="true">
      <path
        opacity=".45"
        d="M1.5 4A1.5 1.5 0 0 1 3 2.5h2.7a1.5 1.5 0 0 1 1.1.48L7.75 4H13a1.5 1.5 0 0 1 1.5 1.5V12a1.5 1.5 0 0 1-1.5 1.5H3A1.5 1.5 0 0 1 1.5 12z"
      />
      {open && (
        <path
          opacity=".3"
          d="M4.3 6.5h10.2a1 1 0 0 1 .96 1.28l-1.4 4.65a1.5 1.5 0 0 1-1.44 1.07H2.5z"
        />
      )}
    </svg>
  );
}

export function FileBadge({ name }: { name: string }) {
  const { label, tone } = fileIcon(name);
  if (label === null) {
    return (
      <svg className={styles.page} viewBox="0 0 16 16" aria-hidden="true">
        <path d="M9 2H5a1.25 1.25 0 0 0-1.25 1.25v9.5A1.25 1.25 0 0 0 5 14h6a1.25 1.25 0 0 0 1.25-1.25v-7.5zM9 2v3.25h3.25" />
      </svg>
    );
  }
  return (
    // Twice the size in its own units: browsers keep a least size for letters in some languages.
    <svg className={styles.badge} viewBox="0 0 32 32" aria-hidden="true">
      <rect y="4.5" width="32" height="23" rx="6" fill={TONE[tone]} />
      <text x="16" y="21.3" textLength={label.length * 8.8}>
        {label}
      </text>
    </svg>
  );
}

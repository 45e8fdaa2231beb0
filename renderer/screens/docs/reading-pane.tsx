/*
 * Shows the selected note as rendered markdown, or a sentence on an otherwise empty sheet.
 * ReadingPane decides whether there is a note to fetch at all, and OpenNote runs the query, so no
 * read is made while nothing is selected. Both use EmptySheet for their words.
 */
import { useQuery } from "@tanstack/react-query";
import { t } from "../../../shared/texts/lookup";
import { docsReadQuery } from "../../queries";
import { MarkdownDocument } from "./markdown/markdown-document";
import { type Saying, selectedFileNote } from "./notes-words";
import styles from "./reading-pane.module.css";
import { Said } from "./said";

type Props = { folder: string; selected: string | null };

/** The sheet on which the chosen note is read. */
export function ReadingPane({ folder, selected }: Props) {
  if (selected !== null) return <OpenNote folder={folder} relativePath={selected} />;
  return <EmptySheet saying={{ headline: t("screens-data.notes.open.none") }} />;
}

/**
 * Kept apart from ReadingPane because a hook may not be called conditionally, and this query needs
 * a path.
 */
function OpenNote({ folder, relativePath }: { folder: string; relativePath: string }) {
  const note = useQuery(docsReadQuery(folder, relativePath));
  const saying = selectedFileNote(note);
  // The check of the state also narrows the type, so that content can be read below.
  if (saying || note.data?.state !== "ok") return saying && <EmptySheet saying={saying} />;

  return (
    // biome-ignore lint/a11y/noNoninteractiveTabindex: whoever reads without a mouse scrolls by keys.
    <section tabIndex={0} aria-label={relativePath} className={styles.sheet}>
      <MarkdownDocument text={note.data.content} />
    </section>
  );
}

function EmptySheet({ saying }: { saying: Saying }) {
  return (
    <div className={`${styles.sheet} ${styles.empty}`}>
      <Said {...saying} />
    </div>
  );
}

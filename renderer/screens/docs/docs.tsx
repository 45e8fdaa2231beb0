/*
 * Shows the list of a project's notes beside the one being read, and swaps the list for search
 * results while there is a settled search text. The selection, the closed folders and the search
 * text are held here, so a switch between the two lists keeps them. A note to open that comes from
 * outside is taken over during render, before the parts below are drawn.
 */
import { useState } from "react";
import type { KorvelProject } from "../../../shared/contract/projects";
import { t } from "../../../shared/texts/lookup";
import { ResizableList } from "../../widgets/resizable-list";
import styles from "./docs.module.css";
import { FoundNotes } from "./found-notes";
import { NoteList } from "./note-list";
import { ReadingPane } from "./reading-pane";
import type { NoteToOpen } from "./use-note-links";
import { useSearchText } from "./use-search-text";

const DEFAULT_WIDTH = 288;

type Props = { project: KorvelProject; openNote: NoteToOpen | null };

/** The notes in the project's folder, beside the one that is read. */
export function Docs({ project: { localPath: folder }, openNote }: Props) {
  const [selected, select] = useState<string | null>(null);
  // Holds the closed folders, not the open ones, so a folder that is new to the list starts open.
  const [closed, setClosed] = useState<ReadonlySet<string>>(new Set());
  const { typed, settled, type, clear } = useSearchText();

  // A link that was pressed is followed once, and the owner may go on from there.
  const [followed, setFollowed] = useState<number | null>(null);
  // Setting state during render makes React render again at once. Remembering "at" makes this
  // condition false then, without which it would loop; the same note with a new "at" is followed
  // again.
  if (openNote && openNote.at !== followed) {
    const { at, relativePath } = openNote;
    setFollowed(at);
    select(relativePath);
    clear();
    // Opens the folders above the note. The slash keeps similar names apart: for a/b/note.md, a
    // and a/b are opened, while a/bc stays closed.
    setClosed(new Set([...closed].filter((id) => !relativePath.startsWith(`${id}/`))));
  }

  function toggle(id: string) {
    const next = new Set(closed);
    // The delete tells whether the id was there: if so the folder is open now, if not it is added
    // and closes.
    if (!next.delete(id)) next.add(id);
    setClosed(next);
  }

  return (
    <div className={styles.screen}>
      <header className={styles.heading}>
        <h2>{t("screens-data.notes.heading")}</h2>
        <p>{t("screens-data.notes.what")}</p>
      </header>
      <div className={styles.parts}>
        <ResizableList list="notes" fallback={DEFAULT_WIDTH} label={t("screens-data.notes.resize")}>
          <div className={styles.list}>
            <input
              type="search"
              className={styles.search}
              value={typed}
              onChange={({ target }) => type(target.value)}
              placeholder={t("screens-data.notes.search")}
              aria-label={t("screens-data.notes.search")}
            />
            {settled ? (
              <FoundNotes folder={folder} query={settled} selected={selected} onSelect={select} />
            ) : (
              <NoteList
                folder={folder}
                closed={closed}
                selected={selected}
                onFolder={toggle}
                onSelect={select}
              />
            )}
          </div>
        </ResizableList>
        <ReadingPane key={selected} folder={folder} selected={selected} />
      </div>
    </div>
  );
}

/*
 * Shows the notes that match a search as a flat list, or a message in its place. What searchNote
 * has to say comes first; without it, the count, a note on partial results and the files are
 * drawn.
 */
import { useQuery } from "@tanstack/react-query";
import type { DocMatch } from "../../../shared/contract/docs";
import { t } from "../../../shared/texts/lookup";
import { docsSearchQuery } from "../../queries";
import { type FileRow, FileTree } from "../../widgets/file-tree";
import { Unseen } from "../../widgets/unseen";
import { folderCountLabel, partialSearchNote, searchNote, whyThisNoteMatched } from "./notes-words";
import { Said, Strip } from "./said";

type Props = {
  folder: string;
  query: string;
  selected: string | null;
  onSelect: (relativePath: string) => void;
};

export function FoundNotes({ folder, query, selected, onSelect }: Props) {
  const search = useQuery(docsSearchQuery(folder, query));
  const saying = searchNote(search, query);
  // With neither a message nor data, nothing is drawn. Past this line the data is known to be
  // there.
  if (saying || !search.data) return saying && <Said {...saying} />;

  return (
    <>
      <Unseen role="status">{folderCountLabel(search.data.files.length)}</Unseen>
      <Strip>{partialSearchNote(search.data)}</Strip>
      <FileTree
        rows={search.data.files.map((match) => rowOf(match, selected))}
        label={t("screens-data.notes.matches")}
        onFolder={() => {}}
        onFile={onSelect}
      />
    </>
  );
}

/**
 * Each row stands at depth 0, so the folder is told in the hint: a/b/note.md with the name note.md
 * gives a/b, the extra character being the slash. A note at the top gives an empty hint.
 */
function rowOf({ relativePath, name, where }: DocMatch, selected: string | null): FileRow {
  return {
    kind: "file",
    id: relativePath,
    label: name,
    depth: 0,
    selected: relativePath === selected,
    title: relativePath,
    hint: relativePath.slice(0, -name.length - 1),
    detail: whyThisNoteMatched(where),
  };
}

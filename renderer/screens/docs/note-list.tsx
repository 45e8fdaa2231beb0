/*
 * Fetches the notes of a folder and draws them as a tree whose folders open and close. The query's
 * answer goes to fileListNote first, and where that has something to say its words take the place
 * of the tree. Which folders are closed and which note is selected belongs to the caller, who
 * hears of presses through the two callbacks.
 */
import { useQuery } from "@tanstack/react-query";
import { useMemo } from "react";
import { t } from "../../../shared/texts/lookup";
import { docsListQuery } from "../../queries";
import { FileTree } from "../../widgets/file-tree";
import { buildNoteTree, flattenNoteTree } from "./note-tree";
import { fileListNote, truncationNote } from "./notes-words";
import { Said, Strip } from "./said";

type Props = {
  folder: string;
  closed: ReadonlySet<string>;
  selected: string | null;
  onFolder: (id: string) => void;
  onSelect: (relativePath: string) => void;
};

export function NoteList({ folder, closed, selected, onFolder, onSelect }: Props) {
  const list = useQuery(docsListQuery(folder));
  const files = list.data?.files;
  // Folding or selecting only flattens anew; the tree is built again when the list of files
  // changes.
  const tree = useMemo(() => buildNoteTree(files ?? []), [files]);
  const saying = fileListNote(list);
  // An error is checked before the data, so a failed refetch hides a list that was already there.
  if (saying || !list.data) return saying && <Said {...saying} />;

  return (
    <>
      <Strip>{truncationNote(list.data)}</Strip>
      <FileTree
        rows={flattenNoteTree(tree, closed, selected)}
        label={t("screens-data.notes.tree")}
        onFolder={onFolder}
        onFile={onSelect}
      />
    </>
  );
}

/*
 * Builds nested folders from the paths of the files, then flattens them into rows, folders before
 * files on each level. The tree is made anew on each call, and the caller keeps the set of closed
 * folders.
 */
import type { FileChange } from "../../../../shared/contract/changes";
import type { TreeRow } from "../../../widgets/file-tree";

const LETTER = { added: "A", removed: "D", renamed: "R", changed: "M" } as const;
const byName = new Intl.Collator();

type Folder = { folders: Map<string, Folder>; files: { label: string; file: FileChange }[] };

/** A file can be there twice: gone, and new as something else. */
export function fileId({ kind, name }: FileChange): string {
  // A removed and an added link become "removed link" and "added link".
  return `${kind} ${name}`;
}

/** The files as a tree of folders, without what the closed ones hold. */
export function treeRows(files: readonly FileChange[], closed: ReadonlySet<string>): TreeRow[] {
  const top: Folder = { folders: new Map(), files: [] };
  for (const file of files) {
    const path = file.name.split("/");
    const label = path.pop() ?? "";
    // For "src/b/f.ts" the label is "f.ts", and the walk goes from `top` through src to b, making
    // what isn't there yet. A name without a slash stays in `top`.
    path.reduce(folderIn, top).files.push({ label, file });
  }
  return rowsOf(top, "", 0, closed);
}

function folderIn({ folders }: Folder, name: string): Folder {
  const folder = folders.get(name) ?? { folders: new Map(), files: [] };
  folders.set(name, folder);
  return folder;
}

function rowsOf(
  { folders, files }: Folder,
  above: string,
  depth: number,
  closed: ReadonlySet<string>,
): TreeRow[] {
  const inOrder = [...folders].sort(([a], [b]) => byName.compare(a, b));
  return [
    ...inOrder.flatMap(([label, folder]): TreeRow[] => {
      // `above` is empty or ends in a slash: "src/" and "b" give "src/b", the form that `closed`
      // holds.
      const id = above + label;
      const open = !closed.has(id);
      const row = { kind: "folder", id, label, depth, open, dot: true } as const;
      // A closed folder keeps its own row, and nothing below it is walked.
      return open ? [row, ...rowsOf(folder, `${id}/`, depth + 1, closed)] : [row];
    }),
    ...files
      .sort((a, b) => byName.compare(a.label, b.label))
      .map(({ label, file }) => ({
        kind: "file" as const,
        id: fileId(file),
        label,
        depth,
        selected: false,
        title: file.name,
        status: LETTER[file.kind],
      })),
  ];
}

/*
 * Turns a flat list of note paths into the rows of a tree. Paths are first gathered into nested
 * maps, then toNodes makes sorted nodes of them from the innermost folder outwards, and
 * flattenNoteTree lists those that are visible. Closed folders are known by id alone, so the tree
 * need not be rebuilt when one is folded.
 */
import type { DocEntry } from "../../../shared/contract/docs";
import type { TreeRow } from "../../widgets/file-tree";
import { folderCountLabel } from "./notes-words";

type Note = { kind: "note"; relativePath: string; label: string };
/**
 * The count covers notes at every depth, and the label may join several folder names, as in "a/b".
 */
type Folder = {
  kind: "folder";
  /** The path of the first folder in its row. */
  id: string;
  label: string;
  children: TreeNode[];
  noteCount: number;
};
type TreeNode = Note | Folder;

type Building = { folders: Map<string, Building>; notes: DocEntry[] };

const collator = new Intl.Collator();

/** The notes as a tree, in which a folder with a single thing inside shares its row. */
export function buildNoteTree(files: readonly DocEntry[]): TreeNode[] {
  const root = emptyBuilding();
  for (const file of files) {
    // The last part is the file's own name. For "guide.md" no folders remain, and the reduce below
    // returns the root itself.
    const folders = file.relativePath.split("/").slice(0, -1);
    folders.reduce(folderIn, root).notes.push(file);
  }
  return toNodes(root, "");
}

function emptyBuilding(): Building {
  return { folders: new Map(), notes: [] };
}

function folderIn({ folders }: Building, name: string): Building {
  // A Map takes a name such as "__proto__" as an ordinary key, which a plain object would not.
  const folder = folders.get(name) ?? emptyBuilding();
  folders.set(name, folder);
  return folder;
}

function toNodes({ folders, notes }: Building, prefix: string): TreeNode[] {
  const inside = [...folders].map(([name, folder]): TreeNode => {
    const id = prefix + name;
    const children = toNodes(folder, `${id}/`);
    const [only, ...others] = children;
    // Folders are made only on the way to a note, so children is not empty here. Two or more of
    // them give the folder a row of its own.
    if (!only || others.length > 0) {
      return { kind: "folder", id, label: name, children, noteCount: countNotes(children) };
    }
    // For "a/b/c/x.md", c returns the note as "c/x.md", b makes it "b/c/x.md", and so on outwards
    // until a folder with more than one child is met.
    const label = `${name}/${only.label}`;
    // A merged note keeps its relativePath, while a merged folder takes the outer id: the row
    // "a/b" is closed by "a".
    return only.kind === "note" ? { ...only, label } : { ...only, id, label };
  });
  const direct = notes.map(({ relativePath, name }): TreeNode => {
    return { kind: "note", relativePath, label: name };
  });
  return [...inside, ...direct].sort(foldersFirst);
}

function countNotes(nodes: TreeNode[]): number {
  return nodes.reduce((sum, node) => sum + (node.kind === "note" ? 1 : node.noteCount), 0);
}

function foldersFirst(a: TreeNode, b: TreeNode): number {
  // A folder merged into its only note is a note by now and sorts among the notes.
  if (a.kind !== b.kind) return a.kind === "folder" ? -1 : 1;
  return collator.compare(a.label.toLowerCase(), b.label.toLowerCase());
}

/** The rows on screen, without what the closed folders hold. */
export function flattenNoteTree(
  nodes: readonly TreeNode[],
  closed: ReadonlySet<string>,
  selected: string | null,
  depth = 0,
): TreeRow[] {
  return nodes.flatMap((node): TreeRow[] => {
    const { label } = node;
    if (node.kind === "note") {
      const id = node.relativePath;
      return [{ kind: "file", id, label, depth, title: id, selected: id === selected }];
    }
    const { id, children, noteCount } = node;
    // Ids in closed that match no folder have no effect, and a folder not named there is open.
    const open = !closed.has(id);
    const aside = folderCountLabel(noteCount);
    const row: TreeRow = { kind: "folder", id, label, depth, open, aside };
    return open ? [row, ...flattenNoteTree(children, closed, selected, depth + 1)] : [row];
  });
}

import { noteNameFromLink } from "../../../shared/note-link";
import { findNotes } from "./find-notes";
import { readNote } from "./read-note";
import { createNoteSearch } from "./search-notes";

export type Docs = ReturnType<typeof createDocs>;

/** The notes in a project's folder. What is searched, and what a link can name, is what the list shows. */
export function createDocs() {
  /**
   * Letter by letter, also where the disk ignores case. macOS may have written a letter and its accent as
   * two characters.
   */
  async function resolve(root: string, linkText: string): Promise<string | null> {
    const name = noteNameFromLink(linkText);
    if (name === null) return null;
    const { files } = await findNotes(root);
    const note = files.find(({ relativePath }) => relativePath.normalize() === name.normalize());
    return note?.relativePath ?? null;
  }

  return { list: findNotes, read: readNote, search: createNoteSearch(), resolve };
}

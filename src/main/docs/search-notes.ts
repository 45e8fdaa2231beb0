/*
 * Looks for a text in the names and contents of the notes that findNotes lists, and tells for each
 * hit where it was found. The notes are taken one after the other, in the order of that list,
 * against one budget of bytes per search. What was found in a note is kept until another text is
 * sought, so a repeated search opens only notes whose size or times have changed.
 */
import { lstatSync } from "node:fs";
import { join } from "node:path";
import type { DocMatch, DocsSearchResult } from "../../../shared/contract/docs";
import { readRegularTextFileSync } from "../fs/read-regular-text-file-sync";
import { createPauses } from "../pauses";
import { findNotes } from "./find-notes";
import { MAX_READ_BYTES } from "./read-note";

const MAX_SEARCH_BYTES = 20_000_000;

type Looked = { changed: string; isInside: boolean };

/**
 * Searches the names and the contents of a project's notes. The same search is asked again at every
 * change in the folder, and then reads only what has changed.
 */
export function createNoteSearch() {
  let newest = { needle: "", looked: new Map<string, Looked>() };

  return async function search(root: string, query: string): Promise<DocsSearchResult> {
    const needle = query.trim().toLowerCase();
    if (needle === "") return { files: [], truncated: false, readEverything: true };
    // A search still under way for another text keeps the map it began with, so its findings
    // cannot mix with the new ones.
    if (newest.needle !== needle) newest = { needle, looked: new Map() };
    const { looked } = newest;
    let bytesLeft = MAX_SEARCH_BYTES;

    /** Null when the note is there and cannot be read. */
    function isInside(path: string): boolean | null {
      const found = statusOf(path);
      if (!found) return false;
      if (!found.isFile() || found.size > Math.min(MAX_READ_BYTES, bytesLeft)) return null;

      const changed = `${found.size} ${found.mtimeMs} ${found.ctimeMs}`;
      let known = looked.get(path);
      if (known?.changed !== changed) {
        const text = textOf(path);
        // Nothing is kept of a failed read, so the next search tries the note again.
        if (text === null) return null;
        known = { changed, isInside: text.toLowerCase().includes(needle) };
        looked.set(path, known);
      }
      // Notes known from before are charged too, so repeating a search does not stretch its reach:
      // ten notes of 2,000,000 bytes use up the budget, and an eleventh gives null.
      bytesLeft -= found.size;
      return known.isInside;
    }

    const listed = await findNotes(root);
    const files: DocMatch[] = [];
    let readEverything = true;
    const pause = createPauses();
    for (const file of listed.files) {
      await pause();
      const inName = file.name.toLowerCase().includes(needle);
      const inContents = isInside(join(root, file.relativePath));
      if (inContents === null) readEverything = false;
      if (inName) files.push({ ...file, where: inContents ? "both" : "name" });
      else if (inContents) files.push({ ...file, where: "contents" });
    }
    return { files, truncated: listed.truncated, readEverything };
  };
}

function statusOf(path: string) {
  try {
    return lstatSync(path);
  } catch {
    return null;
  }
}

function textOf(path: string): string | null {
  try {
    return readRegularTextFileSync(path, MAX_READ_BYTES);
  } catch {
    return null;
  }
}

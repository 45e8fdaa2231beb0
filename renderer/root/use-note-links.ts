/*
 * Follows requests from the note-open store: each is sent to the core with the open folder, and
 * ends as a found note or as a trouble told to the store.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { docsResolveChannel } from "../../shared/contract/docs";
import { call } from "../core";
import { noteOpenStore, useNoteOpen } from "../screens/assistant/note-open-store";
import { LINK_COULD_NOT_BE_CHECKED, LINK_NAMES_NO_NOTE } from "../screens/docs/note-link-trouble";

type NoteToOpen = { relativePath: string; at: number };

/** Looks up the note that a pressed link names in the open project's folder. */
export function useNoteLinks(folder: string | null, onFound: () => void): NoteToOpen | null {
  const request = useNoteOpen((state) => state.request);
  const [found, setFound] = useState<{ folder: string; note: NoteToOpen } | null>(null);

  // As an effect event it calls the latest onFound, while a new function from the caller does not
  // run the effect and the lookup again.
  const open = useEffectEvent((inFolder: string, note: NoteToOpen) => {
    setFound({ folder: inFolder, note });
    onFound();
  });

  useEffect(() => {
    if (!request || folder === null) return;
    const { linkText, at } = request;
    const { couldNotOpen, taken } = noteOpenStore.getState();
    // Turns true when the request or folder changes, so a late answer touches neither the store
    // nor the state.
    let isOutdated = false;

    call(docsResolveChannel, { path: folder, linkText })
      .then(
        ({ relativePath }) => {
          if (isOutdated) return;
          if (relativePath === null) couldNotOpen(LINK_NAMES_NO_NOTE());
          else open(folder, { relativePath, at });
        },
        (error) => {
          if (isOutdated) return;
          console.error("[korvel] could not look up the note this link names", error);
          couldNotOpen(LINK_COULD_NOT_BE_CHECKED());
        },
      )
      .then(() => {
        // Reached after a failure too, because the handler above has already dealt with the
        // rejection.
        if (!isOutdated) taken();
      });
    return () => {
      isOutdated = true;
    };
  }, [request, folder]);

  // Another project may hold a note of the same name, or none.
  return found?.folder === folder ? (found?.note ?? null) : null;
}

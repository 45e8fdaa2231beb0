import { useEffect, useEffectEvent, useState } from "react";
import { docsResolveChannel } from "../../shared/contract/docs";
import { call } from "../core";
import { noteOpenStore, useNoteOpen } from "../screens/assistant/note-open-store";
import { LINK_COULD_NOT_BE_CHECKED, LINK_NAMES_NO_NOTE } from "../screens/docs/note-link-trouble";

export type NoteToOpen = { relativePath: string; at: number };

/** Looks up the note that a pressed link names in the open project's folder. */
export function useNoteLinks(folder: string | null, onFound: () => void): NoteToOpen | null {
  const request = useNoteOpen((state) => state.request);
  const [note, setNote] = useState<NoteToOpen | null>(null);

  const open = useEffectEvent((found: NoteToOpen) => {
    setNote(found);
    onFound();
  });

  useEffect(() => {
    if (!request || folder === null) return;
    const { linkText, at } = request;
    const { couldNotOpen, taken } = noteOpenStore.getState();
    let isOutdated = false;

    call(docsResolveChannel, { path: folder, linkText })
      .then(
        ({ relativePath }) => {
          if (isOutdated) return;
          if (relativePath === null) couldNotOpen(LINK_NAMES_NO_NOTE());
          else open({ relativePath, at });
        },
        (error) => {
          if (isOutdated) return;
          console.error("[korvel] could not look up the note this link names", error);
          couldNotOpen(LINK_COULD_NOT_BE_CHECKED());
        },
      )
      .then(() => {
        if (!isOutdated) taken();
      });
    return () => {
      isOutdated = true;
    };
  }, [request, folder]);

  return note;
}

/*
 * Answers the request in the note-open store by asking the core which note the link text means. A
 * hit is kept as the project's note to open and onFound is called; a miss or a failed call is
 * reported to the store. Either way the request is then marked as taken, unless a newer request or
 * another folder has made the lookup outdated.
 */
import { useEffect, useEffectEvent } from "react";
import { docsResolveChannel } from "../../../shared/contract/docs";
import type { KorvelProject } from "../../../shared/contract/projects";
import { t } from "../../../shared/texts/lookup";
import { call } from "../../core";
import { useProjectState } from "../../projects/use-project-state";
import { noteOpenStore, useNoteOpen } from "../assistant/note-open-store";

const LINK_NAMES_NO_NOTE = () => t("screens-data.notes.link.noNote");
const LINK_COULD_NOT_BE_CHECKED = () => t("screens-data.notes.link.couldNotCheck");

export type NoteToOpen = { relativePath: string; at: number };

/** Looks up the note that a pressed link names in the open project's folder. */
export function useNoteLinks({ id, localPath }: KorvelProject, onFound: () => void) {
  const request = useNoteOpen((state) => state.request);
  const [openNote, setOpenNote] = useProjectState<NoteToOpen | null>(id, () => null);

  // An effect event sees the latest onFound without being a dependency, so a new callback from the
  // caller does not start the lookup again.
  const open = useEffectEvent((note: NoteToOpen) => {
    setOpenNote(note);
    onFound();
  });

  useEffect(() => {
    if (!request) return;
    const { linkText, at } = request;
    const { couldNotOpen, taken } = noteOpenStore.getState();
    // Set by the cleanup below. The call itself is not cancelled; its late answer is ignored.
    let isOutdated = false;

    call(docsResolveChannel, { path: localPath, linkText })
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
        // Comes after both outcomes, since the handler for a failed call settles the promise too.
        // An outdated lookup must not do this, or it would take the request that replaced it.
        if (!isOutdated) taken();
      });
    return () => {
      isOutdated = true;
    };
  }, [request, localPath]);

  // The link meant a note of the project that was open then.
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is about the change.
  useEffect(() => () => noteOpenStore.getState().taken(), [localPath]);

  return openNote;
}

import type { IBufferLine, ILink, Terminal } from "@xterm/xterm";
import { NOTE_LINK_PREFIX, noteNameFromLink } from "../../../../shared/note-link";
import { noteOpenStore } from "../note-open-store";

// What follows the prefix is only looked at, so that a link inside a rejected one is found too.
const CANDIDATE = new RegExp(`(?<=^|[\\s(<[])${NOTE_LINK_PREFIX}(?=(\\S+))`, "g");
const PUNCTUATION_AFTER = /[.,;:!?)\]>'"]+$/;

type NoteLink = { start: number; end: number; text: string };

/** The links to notes in a line that a program printed. */
export function findNoteLinks(line: string): NoteLink[] {
  return [...line.matchAll(CANDIDATE)].flatMap(({ index: start, 1: body = "" }) => {
    const text = NOTE_LINK_PREFIX + body.replace(PUNCTUATION_AFTER, "");
    return noteNameFromLink(text) === null ? [] : [{ start, end: start + text.length, text }];
  });
}

/** Makes the links to notes in a terminal pressable. One that goes on in the next row is none. */
export function offerNoteLinks(terminal: Terminal): void {
  terminal.registerLinkProvider({
    provideLinks(row, offer) {
      const line = terminal.buffer.active.getLine(row - 1);
      if (!line) return offer(undefined);

      const links = findNoteLinks(line.translateToString(true)).map(
        ({ start, end, text }): ILink => ({
          text,
          range: {
            start: { x: cellsBefore(line, start) + 1, y: row },
            end: { x: cellsBefore(line, end), y: row },
          },
          activate: () => noteOpenStore.getState().ask(text),
        }),
      );
      offer(links);
    },
  });
}

/** How many cells the first characters of a row take: wide ones take two, and some share one. */
function cellsBefore(line: IBufferLine, characters: number): number {
  let cells = 0;
  for (let seen = 0; seen < characters; ) {
    const cell = line.getCell(cells);
    seen += cell?.getChars().length || 1;
    cells += cell?.getWidth() || 1;
  }
  return cells;
}

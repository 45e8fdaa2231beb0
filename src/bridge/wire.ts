import type { ChooserWords, Question } from "../shell/shell";
import type { ViewOrder } from "../shell/web-views/view-messages";

/**
 * How values cross between the core and the page, in both directions: as JSON. Absent fields are
 * left out, dates arrive as ISO text, numbers that are none as null, and halves of a character as
 * they were. What JSON would quietly turn into something else is refused.
 */
export function toJson(value: unknown): string {
  return JSON.stringify(value, function (this: Record<string, unknown>, key, member: unknown) {
    // Node.js gives its buffers a JSON form of their own, so the member itself is looked at.
    const refused = refusedKind(this[key]);
    if (refused) throw new TypeError(`${refused} cannot cross between Korvel and its window`);
    return member;
  });
}

function refusedKind(value: unknown): string | null {
  if (typeof value === "bigint") return "A big integer";
  if (typeof value !== "object" || value === null) return null;
  if (ArrayBuffer.isView(value) || value instanceof ArrayBuffer) return "A row of bytes";
  if (value instanceof Map || value instanceof Set) return "A map or a set";
  return null;
}

/** What the bridge finds in the page when it starts. */
export type BridgeSetup = {
  /** Another name at every start: of the shell's binding, and of the events that it sends. */
  road: string;
  isMac: boolean;
  hasDeveloperTools: boolean;
};

export type MenuEntry =
  | { kind: "separator" }
  | { kind: "item"; label: string; shortcut: string; menu: number; item: number }
  | { kind: "menu"; label: string; entries: MenuEntry[] };

export type Folder = { name: string; path: string };

export type FolderPlace = {
  folder: Folder;
  parent: Folder | null;
  home: Folder;
  /** What lies in the folder, or null when it cannot be read. */
  folders: Folder[] | null;
  /** The path of one of them that the owner has just made. */
  made?: string;
};

/** What an event on the road carries: messages, or an empty list for the files that were dropped last. */
export type RoadDetail = { messages?: (ToPage | Part)[]; files?: File[] };

/** A piece of the text of a message that is too long for one step. */
export type Part = { kind: "part"; text: string; isLast: boolean };

/** What the shell sends into the page, several at a time and in order. */
export type ToPage =
  | { kind: "answer"; id: number; value?: unknown }
  | { kind: "failure"; id: number; message: string }
  | { kind: "event"; id: number; name: string; payload?: unknown }
  | { kind: "dropped-files"; addresses: string[] }
  | { kind: "menu"; entries: MenuEntry[] }
  | { kind: "web-view"; view: number; order: ViewOrder }
  | { kind: "folder-chooser"; words: ChooserWords; place: FolderPlace }
  | { kind: "folder-place"; place: FolderPlace }
  | { kind: "folder-not-made" }
  | { kind: "question"; question: Question };

import type { MenuEntry } from "../bridge/wire";
import type { Menu, MenuAction, MenuItem } from "./shell";

/** The keys beside Ctrl, or beside Command on macOS. */
const KEYS: { [action in MenuAction]?: string } = {
  undo: "Z",
  cut: "X",
  copy: "C",
  paste: "V",
  "select-all": "A",
  reload: "R",
  "actual-size": "0",
  "zoom-in": "+",
  "zoom-out": "−",
  minimise: "M",
  "close-window": "W",
  quit: "Q",
};
const EDITING: MenuAction[] = ["undo", "redo", "cut", "copy", "paste", "select-all"];

/** What the system and the browser do on macOS, whose menu bar has them. */
const IN_MENU_BAR: MenuAction[] = [
  "about",
  "services",
  "hide",
  "hide-others",
  "show-all",
  "actual-size",
  "zoom-in",
  "zoom-out",
  "bring-all-to-front",
];

export type ApplicationMenu = ReturnType<typeof createMenu>;

/** The application's menu, which the bridge draws in the page when it is asked for. */
export function createMenu(platform: NodeJS.Platform) {
  const isMac = platform === "darwin";
  let menus: Menu[] = [];

  function install(newMenus: Menu[]): void {
    menus = newMenus;
  }

  function entries(isForText: boolean): MenuEntry[] {
    if (isForText) {
      const editing = menus.findIndex(({ items }) => items.some(isEditing));
      const items = menus[editing]?.items ?? [];
      // What follows the last of them, such as "Quit", is not about the text.
      return items.slice(0, items.findLastIndex(isEditing) + 1).map(entryOf(editing));
    }
    return menus.map(({ label, items }, menu) => ({
      kind: "menu",
      label,
      entries: withoutLooseSeparators(
        items.map(entryOf(menu)).filter((_, item) => !isInMenuBar(items[item])),
      ),
    }));
  }

  function isInMenuBar(item: MenuItem | undefined): boolean {
    return isMac && item?.kind === "standard" && IN_MENU_BAR.includes(item.action);
  }

  function entryOf(menu: number) {
    return (found: MenuItem, item: number): MenuEntry =>
      found.kind === "separator"
        ? found
        : { kind: "item", label: found.label, shortcut: shortcutOf(found), menu, item };
  }

  function shortcutOf(item: MenuItem): string {
    if (item.kind !== "standard") return "";
    if (item.action === "redo") return isMac ? "⇧⌘Z" : "Ctrl+Shift+Z";
    if (item.action === "full-screen") return isMac ? "" : "F11";
    const key = KEYS[item.action];
    return key ? `${isMac ? "⌘" : "Ctrl+"}${key}` : "";
  }

  return { install, entries, itemAt: (menu: number, item: number) => menus[menu]?.items[item] };
}

function isEditing(item: MenuItem): boolean {
  return item.kind === "standard" && EDITING.includes(item.action);
}

/** A separator stands between two items. */
function withoutLooseSeparators(entries: MenuEntry[]): MenuEntry[] {
  const isItem = ({ kind }: MenuEntry) => kind !== "separator";
  return entries.filter(
    (entry, at) =>
      isItem(entry) ||
      (entries.slice(at + 1).some(isItem) && at > 0 && isItem(entries[at - 1] ?? entry)),
  );
}

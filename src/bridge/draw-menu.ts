/*
 * Draws a menu and its submenus as popovers in a shadow root on the given host. `openList` builds
 * a list through `draw`, and the button of a submenu calls `openList` again. The order of the
 * root's children is the only record of what is open: each submenu follows the list it came from.
 * Choosing and closing are left to the caller, who also removes the host.
 */
import type { MenuEntry } from "./wire";

/** In the page's own colours where it names any. */
const STYLE = `
  div {
    position: fixed;
    inset: auto;
    box-sizing: border-box;
    margin: 0;
    border: 1px solid var(--rule, GrayText);
    border-radius: 12px;
    padding: 4px;
    min-width: 180px;
    max-height: calc(100vh - 8px);
    overflow: auto;
    background: var(--surface, Canvas);
    box-shadow: var(--shadow-float, 0 4px 16px rgb(0 0 0 / 30%));
    color: var(--ink, CanvasText);
    font: 13px var(--font, system-ui);
  }
  button {
    all: unset;
    display: flex;
    box-sizing: border-box;
    justify-content: space-between;
    align-items: center;
    gap: 32px;
    border-radius: 8px;
    padding-inline: 12px;
    width: 100%;
    height: 30px;
    white-space: nowrap;
  }
  button:focus, [aria-expanded="true"] { background: var(--raised, Highlight); }
  span { color: var(--muted, GrayText); }
  hr { margin: 4px 8px; border: 0; border-top: 1px solid var(--rule, GrayText); }
`;

/** What a menu leaves free at the window's edges. */
const EDGE = 4;

type Item = MenuEntry & { kind: "item" };

type Needs = {
  host: HTMLElement;
  entries: MenuEntry[];
  place: { x: number; y: number };
  choose: (item: Item) => void;
  close: () => void;
};

/** A menu over the page, which the page's own styles do not reach. */
export function drawMenu({ host, entries, place, choose, close }: Needs): void {
  const root = host.attachShadow({ mode: "open" });
  const sheet = new CSSStyleSheet();
  sheet.replaceSync(STYLE);
  // Adopted instead of added as an element, so that the root's children are lists and nothing
  // else.
  root.adoptedStyleSheets = [sheet];
  // The lists lie inside the host and have handled the key by now; listeners further out that wait
  // for it to bubble do not get it.
  host.addEventListener("keydown", (event) => event.stopPropagation());
  openList(entries, place.x, place.y);

  function openList(entries: MenuEntry[], x: number, y: number, opener?: HTMLElement): void {
    const list = document.createElement("div");
    list.role = "menu";
    // Manual popovers do not close one another, so a submenu can stand beside its parent.
    list.popover = "manual";
    list.append(...entries.map((entry) => draw(entry, list)));
    list.addEventListener("keydown", (event) => {
      const items = [...list.querySelectorAll("button")];
      const focused = items.findIndex((item) => item.matches(":focus"));
      const steps: Record<string, number> = { ArrowDown: 1, ArrowUp: -1 };
      // Wraps at both ends: with three items, down from index 2 gives 3 % 3 = 0, and up from index
      // 0 gives -1, which `at` reads as the last.
      if (event.key in steps) items.at((focused + (steps[event.key] ?? 0)) % items.length)?.focus();
      else if (event.key === "ArrowLeft") opener?.focus();
      else if (event.key === "ArrowRight") items[focused]?.click();
      else if (event.key === "Escape" || event.key === "Tab") close();
      else return;
      event.preventDefault();
    });

    root.append(list);
    list.showPopover();
    // Can be measured only once shown, since a hidden popover has no size.
    const { width, height } = list.getBoundingClientRect();
    // In a window 800 wide, a menu of 180 asked for at 700 goes to 800 - 180 - 4 = 616. The outer
    // maximum wins when there is too little room, so the beginning stays visible.
    list.style.left = `${Math.max(EDGE, Math.min(x, innerWidth - width - EDGE))}px`;
    list.style.top = `${Math.max(EDGE, Math.min(y, innerHeight - height - EDGE))}px`;
    list.querySelector("button")?.focus({ preventScroll: true });
  }

  function draw(entry: MenuEntry, list: HTMLElement): HTMLElement {
    if (entry.kind === "separator") return document.createElement("hr");
    const button = document.createElement("button");
    const hint = document.createElement("span");
    hint.textContent = entry.kind === "menu" ? "›" : entry.shortcut;
    button.append(entry.label, hint);
    button.role = "menuitem";
    button.addEventListener("pointerenter", () => button.focus());
    // This is also how ArrowLeft closes a submenu: it focuses the opener, which lies in the list
    // before.
    button.addEventListener("focus", () => closeListsAfter(list));
    if (entry.kind === "item") {
      button.addEventListener("click", () => choose(entry));
    } else {
      const open = () => {
        closeListsAfter(list);
        const { right, top } = button.getBoundingClientRect();
        // The 5 pixels are the list's border of 1 and padding of 4, so the first entry lines up
        // with this button.
        openList(entry.entries, right, top - 5, button);
        button.ariaExpanded = "true";
      };
      button.addEventListener("click", open);
      button.addEventListener("pointerenter", open);
    }
    return button;
  }

  function closeListsAfter(list: HTMLElement): void {
    // The list must still be a child of the root, or the loop would never end.
    while (root.lastElementChild !== list) root.lastElementChild?.remove();
    for (const opener of list.querySelectorAll("[aria-expanded]")) opener.ariaExpanded = null;
  }
}

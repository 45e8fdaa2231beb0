/*
 * Shows folders as a list box in which one row at a time can be selected. The focus stays on the
 * list itself, while `current` and the row with the id "selected" mark the place. Pointer, arrow
 * keys and typed letters all end in `select`, which reports to the caller; going into a folder or
 * up is left to the callbacks. `show` does not touch `current`, so a call of `select` has to
 * follow it.
 */
import { FOLDER, INTO, LOCK } from "./folder-icons";
import { make, makeIcon } from "./make-element";
import type { Folder } from "./wire";

/** Letters that follow one another this quickly are the beginning of one name. */
const TYPING_MS = 800;

type Needs = {
  goInto: (folder: Folder) => void;
  goUp: () => void;
  selected: (folder: Folder | null) => void;
  /** Enter was pressed. */
  choose: () => void;
};

/** The folders that lie in one place, for the pointer and for the keyboard. */
export function createFolderList({ goInto, goUp, selected, choose }: Needs) {
  const element = make("div", { className: "list", role: "listbox", tabIndex: 0 });
  let rows = new Map<Folder, HTMLElement>();
  let current: Folder | null = null;
  let typed = "";
  let typedAt = 0;

  /** What cannot be read shows a lock. */
  function show(folders: Folder[] | null): void {
    rows = new Map(folders?.map((folder) => [folder, draw(folder)]));
    element.replaceChildren(...rows.values());
    if (rows.size === 0) element.append(makeIcon(folders ? FOLDER : LOCK));
    // Letters typed in the previous place must not begin a name in this one.
    typed = "";
    element.focus();
  }

  function draw(folder: Folder): HTMLElement {
    const into = makeIcon(INTO, "into");
    const name = make("span", { className: "name", textContent: folder.name });
    const row = make("div", { className: "row", role: "option" }, makeIcon(FOLDER), name, into);
    row.addEventListener("pointerdown", () => select(folder));
    row.addEventListener("dblclick", () => goInto(folder));
    into.addEventListener("click", () => goInto(folder));
    return row;
  }

  // The default turns the undefined that an empty list or a failed search yields into null, which
  // clears the selection.
  function select(folder: Folder | null = null): void {
    current = folder;
    for (const [drawn, row] of rows) {
      row.ariaSelected = String(drawn === folder);
      row.id = drawn === folder ? "selected" : "";
      if (drawn === folder) row.scrollIntoView({ block: "nearest" });
    }
    // The id moves from row to row, so this reference can stay the same.
    element.setAttribute("aria-activedescendant", "selected");
    selected(folder);
  }

  function press(event: KeyboardEvent): void {
    const { key, ctrlKey, altKey, metaKey } = event;
    if (ctrlKey || altKey || metaKey) return;
    const folders = [...rows.keys()];
    const at = current ? folders.indexOf(current) : -1;
    // Stops at the ends: below the last row the index finds nothing and the last is taken again.
    // With no selection `at` is -1, so the first row is chosen.
    if (key === "ArrowDown") select(folders[at + 1] ?? folders.at(-1));
    else if (key === "ArrowUp") select(folders[at - 1] ?? folders[0]);
    else if (key === "Home") select(folders[0]);
    else if (key === "End") select(folders.at(-1));
    else if (key === "ArrowRight") current && goInto(current);
    else if (key === "ArrowLeft" || key === "Backspace") goUp();
    else if (key === "Enter") choose();
    else if (key.length === 1) find(key, event.timeStamp);
    else return;
    // Keys not handled above, such as Tab, have returned and keep their usual effect.
    event.preventDefault();
  }

  /** Selects the next folder whose name begins with what is being typed. */
  function find(letter: string, now: number): void {
    typed = (now - typedAt < TYPING_MS ? typed : "") + letter.toLocaleLowerCase();
    typedAt = now;
    const folders = [...rows.keys()];
    const at = current ? folders.indexOf(current) : -1;
    // A first letter searches after the current row, so repeating it slowly moves on; further
    // letters may keep the current row. With row 1 of four selected, "d" looks through 2, 3, 0, 1
    // and "do" through 1, 2, 3, 0.
    const from = typed.length === 1 ? at + 1 : Math.max(at, 0);
    const inOrder = [...folders.slice(from), ...folders.slice(0, from)];
    const found = inOrder.find(({ name }) => name.toLocaleLowerCase().startsWith(typed));
    if (found) select(found);
  }

  element.addEventListener("keydown", press);
  return { element, show, select };
}

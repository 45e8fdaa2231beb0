import type { PageMessage } from "../shell/page-messages";
import type { ChooserWords } from "../shell/shell";
import style from "./folder-chooser.css?inline";
import { make, makeIcon } from "./make-element";
import { openDialog } from "./open-dialog";
import type { Folder, FolderPlace } from "./wire";

const FOLDER =
  "M1.75 4.5A1.5 1.5 0 0 1 3.25 3h2.6a1.5 1.5 0 0 1 1.1.48l.95 1.02h4.85a1.5 1.5 0 0 1 1.5 1.5v5.5a1.5 1.5 0 0 1-1.5 1.5h-9.5a1.5 1.5 0 0 1-1.5-1.5z";
const NEW_FOLDER = `${FOLDER}M8 6.75v4M6 8.75h4`;
const HOUSE =
  "M2.75 7.15A1.5 1.5 0 0 1 3.28 6l3.75-3.2a1.5 1.5 0 0 1 1.94 0L12.72 6a1.5 1.5 0 0 1 .53 1.15v5.1a1.5 1.5 0 0 1-1.5 1.5h-7.5a1.5 1.5 0 0 1-1.5-1.5zM6.25 13.75v-3.5a1 1 0 0 1 1-1h1.5a1 1 0 0 1 1 1v3.5";
const LOCK =
  "M4.75 7h6.5A1.75 1.75 0 0 1 13 8.75v3.5A1.75 1.75 0 0 1 11.25 14h-6.5A1.75 1.75 0 0 1 3 12.25v-3.5A1.75 1.75 0 0 1 4.75 7zM5.25 7V4.75a2.75 2.75 0 0 1 5.5 0V7";
const UP = "M8 13.25V2.75M3.75 7 8 2.75 12.25 7";
const INTO = "M6 3.75 10.25 8 6 12.25";

/** Letters that follow one another this quickly are the beginning of one name. */
const TYPING_MS = 800;

export type FolderChooser = ReturnType<typeof drawFolderChooser>;

/** A list of folders over the page. What lies in a folder, the shell looks up. */
export function drawFolderChooser(
  words: ChooserWords,
  first: FolderPlace,
  tell: (message: PageMessage) => void,
) {
  let place = first;
  let selected: Folder | null = null;
  let typed = "";
  let typedAt = 0;

  const up = iconButton(UP, () => open(place.parent));
  const home = iconButton(HOUSE, () => open(place.home));
  const name = make("span", { className: "name" });
  const newFolder = iconButton(NEW_FOLDER, askForName);
  const list = make("div", { className: "list", role: "listbox", tabIndex: 0 });
  const path = make("bdi", {});
  const cancel = make("button", { className: "button", textContent: words.cancel });
  const choose = make("button", { className: "button primary", textContent: words.choose });
  const dialog = make(
    "dialog",
    { ariaLabel: words.title },
    make("h2", { textContent: words.title }),
    make("nav", {}, up, home, name, newFolder),
    list,
    make("footer", {}, make("span", { className: "name" }, path), cancel, choose),
  );

  function open(folder: Folder | null): void {
    if (folder) tell({ kind: "folder-opened", path: folder.path });
  }

  function show(next: FolderPlace): void {
    const cameFrom = place.folder.path;
    place = next;
    typed = "";
    const { folder, parent, folders } = place;
    name.textContent = folder.name;
    list.ariaLabel = folder.name;
    entitle(up, parent?.name ?? "");
    up.disabled = parent === null;

    list.replaceChildren(...(folders ?? []).map(draw));
    if (!folders?.length) list.append(makeIcon(folders ? FOLDER : LOCK));
    select(folders?.find((found) => found.path === (place.made ?? cameFrom)));
    list.focus();
  }

  function draw(folder: Folder): HTMLElement {
    const into = makeIcon(INTO, "into");
    into.addEventListener("click", () => open(folder));
    const row = make(
      "div",
      { className: "row", role: "option" },
      makeIcon(FOLDER),
      make("span", { className: "name", textContent: folder.name }),
      into,
    );
    row.addEventListener("pointerdown", () => select(folder));
    row.addEventListener("dblclick", () => open(folder));
    return row;
  }

  function select(folder: Folder | null = null): void {
    selected = folder;
    for (const [index, row] of [...list.querySelectorAll(".row")].entries()) {
      const isSelected = folder !== null && place.folders?.[index] === folder;
      row.ariaSelected = String(isSelected);
      row.id = isSelected ? "selected" : "";
      if (isSelected) row.scrollIntoView({ block: "nearest" });
    }
    list.setAttribute("aria-activedescendant", "selected");
    path.textContent = chosen();
    choose.disabled = chosen() === null;
  }

  /** Without a selection, the folder that the owner has gone into. Nobody's home is meant so. */
  function chosen(): string | null {
    if (selected) return selected.path;
    return place.folders && place.folder.path !== place.home.path ? place.folder.path : null;
  }

  function finish(answer: string | null): void {
    close();
    tell({ kind: "folder-chosen", path: answer });
  }

  function press(event: KeyboardEvent): void {
    const { key, ctrlKey, altKey, metaKey } = event;
    if (ctrlKey || altKey || metaKey) return;
    const folders = place.folders ?? [];
    const at = selected ? folders.indexOf(selected) : -1;
    if (key === "ArrowDown") select(folders[at + 1] ?? folders.at(-1));
    else if (key === "ArrowUp") select(folders[at - 1] ?? folders[0]);
    else if (key === "Home") select(folders[0]);
    else if (key === "End") select(folders.at(-1));
    else if (key === "ArrowRight") open(selected);
    else if (key === "ArrowLeft" || key === "Backspace") open(place.parent);
    else if (key === "Enter") choose.click();
    else if (key.length === 1) {
      typed = event.timeStamp - typedAt < TYPING_MS ? typed + key : key;
      typedAt = event.timeStamp;
      // The first letter again leads on to the next folder.
      const from = typed.length === 1 ? at + 1 : Math.max(at, 0);
      const inOrder = [...folders.slice(from), ...folders.slice(0, from)];
      select(inOrder.find(({ name }) => startsWith(name, typed)) ?? selected);
    } else return;
    event.preventDefault();
  }

  function askForName(): void {
    const field = make("input", { ariaLabel: words.newFolder, autocomplete: "off" });
    const row = make("label", { className: "row" }, makeIcon(NEW_FOLDER), field);
    field.addEventListener("keydown", (event) => {
      event.stopPropagation();
      if (event.isComposing) return;
      if (event.key === "Enter") tell({ kind: "folder-named", name: field.value });
      if (event.key !== "Escape") return;
      // Otherwise the whole dialog would go.
      event.preventDefault();
      list.focus();
    });
    field.addEventListener("blur", () => row.remove());
    list.prepend(row);
    field.focus();
  }

  function refuseName(): void {
    const field = list.querySelector("input");
    field?.setAttribute("aria-invalid", "true");
    field?.select();
  }

  list.addEventListener("keydown", press);
  cancel.addEventListener("click", () => finish(null));
  choose.addEventListener("click", () => finish(chosen()));
  const close = openDialog({ dialog, style, leave: () => finish(null) });
  entitle(home, place.home.name);
  entitle(newFolder, words.newFolder);
  show(first);

  return { show, refuseName };
}

function iconButton(path: string, press: () => void): HTMLButtonElement {
  const button = make("button", { className: "icon" }, makeIcon(path));
  button.addEventListener("click", press);
  return button;
}

function entitle(button: HTMLElement, words: string): void {
  button.title = words;
  button.ariaLabel = words;
}

function startsWith(name: string, beginning: string): boolean {
  return name.toLocaleLowerCase().startsWith(beginning.toLocaleLowerCase());
}

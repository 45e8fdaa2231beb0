/*
 * Builds a dialog in which the owner walks through folders and picks one. Going into a folder, up
 * or home only sends a message; the view changes when `show` is called with the next place.
 * `place` holds what is shown and `chosen` the path that the primary button would send. Each
 * selection in the list comes back through `hasSelected`, which keeps `chosen` and that button in
 * step.
 */
import type { PageMessage } from "../shell/page-messages";
import type { ChooserWords } from "../shell/shell";
import style from "./folder-chooser.css?inline";
import { HOUSE, NEW_FOLDER, UP } from "./folder-icons";
import { createFolderList } from "./folder-list";
import { make, makeIcon } from "./make-element";
import { openDialog } from "./open-dialog";
import type { Folder, FolderPlace } from "./wire";

export type FolderChooser = ReturnType<typeof drawFolderChooser>;

/** Shows folders over the page. What lies in them, the shell looks up. */
export function drawFolderChooser(
  words: ChooserWords,
  first: FolderPlace,
  tell: (message: PageMessage) => void,
) {
  let place = first;
  let chosen: string | null = null;

  const list = createFolderList({
    goInto: open,
    // The keyboard reaches this even while the `up` button is disabled, so a missing parent is
    // checked here as well.
    goUp: () => place.parent && open(place.parent),
    selected: hasSelected,
    // A disabled button ignores `click()`, so Enter does nothing while there is nothing to choose.
    choose: () => choose.click(),
  });
  const up = iconButton(UP, () => place.parent && open(place.parent));
  const home = iconButton(HOUSE, () => open(place.home));
  const name = make("span", { className: "name" });
  const newFolder = iconButton(NEW_FOLDER, askForName);
  const path = make("bdi", {});
  const cancel = make("button", { className: "button", textContent: words.cancel });
  const choose = make("button", { className: "button primary", textContent: words.choose });
  const dialog = make(
    "dialog",
    { ariaLabel: words.title },
    make("h2", { textContent: words.title }),
    make("nav", {}, up, home, name, newFolder),
    list.element,
    make("footer", {}, make("span", { className: "name" }, path), cancel, choose),
  );

  function open(folder: Folder): void {
    tell({ kind: "folder-opened", path: folder.path });
  }

  function show(next: FolderPlace): void {
    // Read before `place` is replaced. Going up from "/a/b" to "/a" thus selects "/a/b" in the new
    // list, unless the place names a `made` folder. Going into a folder finds no match and selects
    // nothing.
    const cameFrom = place.folder.path;
    place = next;
    const { folder, parent, folders, made = cameFrom } = place;
    name.textContent = folder.name;
    list.element.ariaLabel = folder.name;
    up.disabled = parent === null;
    newFolder.disabled = folder.path === "";
    entitle(up, parent?.name ?? "");
    list.show(folders);
    list.select(folders?.find((found) => found.path === made));
  }

  /** Without a selection it is the folder that the owner has gone into. Nobody's home is meant so. */
  function hasSelected(folder: Folder | null): void {
    // With the home "/h" and no selection, "/h/docs" is itself the choice, while in "/h" `chosen`
    // is null and the button is disabled. The same holds for a place whose folders are null.
    const isInside = place.folders !== null && !["", place.home.path].includes(place.folder.path);
    chosen = folder?.path ?? (isInside ? place.folder.path : null);
    path.textContent = chosen;
    choose.disabled = chosen === null;
  }

  function askForName(): void {
    const field = make("input", { ariaLabel: words.newFolder, autocomplete: "off" });
    const row = make("label", { className: "row" }, makeIcon(NEW_FOLDER), field);
    field.addEventListener("keydown", (event) => {
      // The field lies inside the list, whose own key handler would otherwise take letters,
      // Backspace and Enter.
      event.stopPropagation();
      // Enter may only be confirming a composed character here.
      if (event.isComposing) return;
      // The row stays until `show` replaces the list's content or `refuseName` marks the field for
      // another try.
      if (event.key === "Enter") tell({ kind: "folder-named", name: field.value });
      if (event.key !== "Escape") return;
      // Otherwise the whole dialog would go.
      event.preventDefault();
      list.element.focus();
    });
    // Any loss of focus drops the unfinished name; Escape relies on this by focusing the list.
    field.addEventListener("blur", () => row.remove());
    list.element.prepend(row);
    field.focus();
  }

  function refuseName(): void {
    const field = list.element.querySelector("input");
    field?.setAttribute("aria-invalid", "true");
    field?.select();
  }

  function finish(answer: string | null): void {
    close();
    tell({ kind: "folder-chosen", path: answer });
  }

  cancel.addEventListener("click", () => finish(null));
  choose.addEventListener("click", () => finish(chosen));
  const close = openDialog({ dialog, style, leave: () => finish(null) });
  entitle(home, place.home.name);
  entitle(newFolder, words.newFolder);
  // Comes after `openDialog`, because it ends in focusing the list, which must be in the document
  // by then.
  show(first);

  return { show, refuseName, close };
}

function iconButton(path: string, press: () => void): HTMLButtonElement {
  const button = make("button", { className: "icon" }, makeIcon(path));
  button.addEventListener("click", press);
  return button;
}

/**
 * The icon buttons hold no text, so this gives them both their tooltip and their accessible name.
 */
function entitle(button: HTMLElement, words: string): void {
  button.title = words;
  button.ariaLabel = words;
}

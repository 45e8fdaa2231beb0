import type { FieldChange, PageField } from "../shell/web-views/page-field";
import type { ViewMessage, ViewOrder } from "../shell/web-views/view-messages";

type Needs = {
  /** Where the page is drawn. */
  host: HTMLElement;
  addressesOf: (files: File[]) => Promise<string[]>;
  tell: (message: ViewMessage) => void;
};

/**
 * Opens the browser's own list, calendar or chooser for a field that the window shows only as a
 * picture. An unseen copy of the field lies over it until that is closed.
 */
export function createNativeFields({ host, addressesOf, tell }: Needs) {
  let close = () => {};

  function open({ field, bounds }: ViewOrder & { kind: "field" }): void {
    close();
    // In a page out of sight it was not the owner who pressed.
    if (!host.checkVisibility()) {
      tell({ kind: "field-changed", event: "cancel", value: "" });
      return;
    }
    const copy = copyOf(field);
    for (const event of ["input", "change", "cancel"] as const) {
      copy.addEventListener(event, () => hear(copy, event));
    }
    Object.assign(copy.style, {
      display: "block",
      position: "absolute",
      inset: `${bounds.y}px auto auto ${bounds.x}px`,
      boxSizing: "border-box",
      margin: "0",
      border: "0",
      padding: "0",
      width: `${bounds.width}px`,
      height: `${bounds.height}px`,
      opacity: "0",
    });

    const layer = document.createElement("div");
    const { left, top, zoom } = host.style;
    Object.assign(layer.style, { position: "fixed", left, top, zoom });
    layer.attachShadow({ mode: "open" }).append(copy);
    document.documentElement.append(layer);
    const gone = new AbortController();
    close = () => {
      gone.abort();
      layer.remove();
    };

    // A calendar opens where the field was laid out last.
    copy.getBoundingClientRect();
    copy.showPicker();
    closeAfterwards(copy, gone.signal);
  }

  function hear(copy: HTMLSelectElement | HTMLInputElement, event: FieldChange["event"]): void {
    const files = copy instanceof HTMLInputElement ? [...(copy.files ?? [])] : [];
    const value = copy instanceof HTMLInputElement ? copy.value : String(copy.selectedIndex);
    if (files.length === 0) tell({ kind: "field-changed", event, value });
    else if (event === "change") giveFiles(files);
  }

  async function giveFiles(files: File[]): Promise<void> {
    const inFolder = files.find(({ webkitRelativePath }) => webkitRelativePath !== "");
    const addresses = await addressesOf(inFolder ? [inFolder] : files);
    tell({
      kind: "files-chosen",
      addresses: inFolder ? addresses.map((address) => folderOf(inFolder, address)) : addresses,
    });
  }

  /** The press that closes a list must not reach the field below, which would open it again. */
  function closeAfterwards(copy: HTMLElement, signal: AbortSignal): void {
    const early = { capture: true, signal };
    const closeAfterList = () => {
      if (!copy.matches(":open")) close();
    };
    const closeUnlessWriting = ({ key }: KeyboardEvent) => {
      if (key.length > 1) close();
    };
    addEventListener("pointerdown", () => close(), early);
    if (copy.matches(":open")) {
      addEventListener("pointermove", closeAfterList, early);
      addEventListener("keyup", closeAfterList, early);
    } else {
      // The owner goes on writing in the field while it suggests something.
      copy.style.pointerEvents = "none";
      addEventListener("keydown", closeUnlessWriting, early);
    }
  }

  return { open };
}

/** The chosen one, which may hold the file in a folder of its own. */
function folderOf({ webkitRelativePath }: File, address: string): string {
  const [, , ...deeper] = webkitRelativePath.split("/");
  return new URL(`./${deeper.map(() => "..").join("/")}`, address).href;
}

function copyOf({ kind, attributes, looks, lines, value }: PageField) {
  const copy = document.createElement(kind);
  for (const [name, text] of Object.entries(attributes)) copy.setAttribute(name, text);
  Object.assign(copy.style, looks);
  if (copy instanceof HTMLSelectElement) {
    copy.append(...copiesOf(lines));
    copy.selectedIndex = Number(value);
  } else {
    copy.value = value;
    if (lines.length > 0) {
      const suggestions = document.createElement("datalist");
      suggestions.id = "suggestions";
      suggestions.append(...copiesOf(lines));
      copy.append(suggestions);
      copy.setAttribute("list", suggestions.id);
    }
  }
  return copy;
}

function copiesOf(lines: PageField["lines"]): HTMLElement[] {
  const copies: HTMLElement[] = [];
  for (const { kind, isInGroup, isDisabled, label, value, looks } of lines) {
    const line = document.createElement(kind);
    Object.assign(line, { label, value, disabled: isDisabled });
    Object.assign(line.style, looks);
    if (isInGroup) copies.at(-1)?.append(line);
    else copies.push(line);
  }
  return copies;
}

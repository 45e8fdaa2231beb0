import type { Bounds } from "../shell/shell";
import type { FieldChange, PageField } from "../shell/web-views/page-field";
import type { ViewMessage, ViewOrder } from "../shell/web-views/view-messages";
import { copyLines } from "./copy-lines";
import { make } from "./make-element";
import { openPageList } from "./page-list";

/** Any other field has a list, or suggests something. */
const HAS_PICKER = /^(?:date|datetime-local|month|week|time|color|file)$/i;
/** The browser's calendars, clocks and colours are no larger. */
const PICKER = { width: 240, height: 290 };
const DAY_AND_TIME_WIDTH = 400;

type Needs = {
  /** Where the page is drawn. */
  host: HTMLElement;
  root: ShadowRoot;
  focusPage: () => void;
  addressesOf: (files: File[]) => Promise<string[]>;
  tell: (message: ViewMessage) => void;
};

/** Opens the list, calendar or chooser of a field that the window shows only as a picture. */
export function createNativeFields({ host, root, focusPage, addressesOf, tell }: Needs) {
  let close = () => {};

  function open({ id, field, bounds }: ViewOrder & { kind: "field" }): void {
    close();
    const change = (event: FieldChange["event"], value: string) =>
      tell({ kind: "field-changed", field: id, event, value });

    // The owner has not pressed there, or is somewhere else by now.
    if (!root.activeElement) change("cancel", "");
    else if (!HAS_PICKER.test(field.attributes.type ?? "")) {
      const choose = (value: string) => {
        change("input", value);
        change("change", value);
      };
      close = openPageList({ root, field, bounds, focusPage, choose });
    } else {
      const copy = copyOf(field);
      copy.addEventListener("input", () => copy.files || change("input", copy.value));
      copy.addEventListener("cancel", () => change("cancel", ""));
      copy.addEventListener("change", () => {
        if (copy.files) giveFiles(id, [...copy.files]);
        else change("change", copy.value);
      });
      close = openPicker(copy, host, bounds);
    }
  }

  async function giveFiles(field: string, files: File[]): Promise<void> {
    const inFolder = files.find(({ webkitRelativePath }) => webkitRelativePath !== "");
    const addresses = await addressesOf(inFolder ? [inFolder] : files);
    tell({
      kind: "files-chosen",
      field,
      addresses: inFolder ? addresses.map((address) => folderOf(inFolder, address)) : addresses,
    });
  }

  return { open };
}

function copyOf({ attributes, looks, lines, value }: PageField): HTMLInputElement {
  const copy = make("input", {});
  for (const [name, text] of Object.entries(attributes)) copy.setAttribute(name, text);
  Object.assign(copy.style, looks);
  copy.value = value;
  if (lines.length > 0) {
    copy.append(make("datalist", { id: "suggestions" }, ...copyLines(lines)));
    copy.setAttribute("list", "suggestions");
  }
  return copy;
}

/** The browser opens its own for an unseen copy of the field. */
function openPicker(copy: HTMLInputElement, host: HTMLElement, field: Bounds): () => void {
  const { x, y, width, height } = placeFor(copy, host, field);
  Object.assign(copy.style, {
    display: "block",
    position: "absolute",
    inset: `${y}px auto auto ${x}px`,
    boxSizing: "border-box",
    margin: "0",
    border: "0",
    padding: "0",
    width: `${width}px`,
    height: `${height}px`,
    opacity: "0",
  });
  const layer = make("div", {});
  const { left, top, zoom } = host.style;
  Object.assign(layer.style, { position: "fixed", left, top, zoom });
  layer.attachShadow({ mode: "open" }).append(copy);
  document.documentElement.append(layer);
  const gone = new AbortController();
  const close = () => {
    gone.abort();
    layer.remove();
  };

  // A calendar opens where the field was laid out last.
  copy.getBoundingClientRect();
  copy.showPicker();

  // The press that closes a calendar must not reach the field below, which would open it again.
  const closeAfterwards = () => copy.matches(":open") || close();
  const early = { capture: true, signal: gone.signal };
  addEventListener("pointerdown", close, early);
  for (const name of ["pointermove", "keyup"]) addEventListener(name, closeAfterwards, early);
  return close;
}

/** Where what opens below the copy stays inside the page's box, as far as there is room. */
function placeFor({ type }: HTMLInputElement, host: HTMLElement, field: Bounds): Bounds {
  const { clientWidth, clientHeight } = host;
  const pickerWidth = type === "datetime-local" ? DAY_AND_TIME_WIDTH : PICKER.width;
  const x = Math.max(0, Math.min(field.x, clientWidth - pickerWidth));
  const below = field.y + field.height;
  if (field.y >= 0 && below + PICKER.height <= clientHeight) return { ...field, x };
  const y = Math.max(0, Math.min(field.y, clientHeight) - PICKER.height);
  return { x, y, width: field.width, height: 0 };
}

/** The chosen one, which may hold the file in a folder of its own. */
function folderOf({ webkitRelativePath }: File, address: string): string {
  const [, , ...deeper] = webkitRelativePath.split("/");
  return new URL(`./${deeper.map(() => "..").join("/")}`, address).href;
}

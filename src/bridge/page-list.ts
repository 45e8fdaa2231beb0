import type { Bounds } from "../shell/shell";
import type { PageField } from "../shell/web-views/page-field";
import { copyLines } from "./copy-lines";
import { make } from "./make-element";

/** What is done in a list is not meant for the page under it. */
const KEPT = ["pointerdown", "mousedown", "mouseup", "mousemove", "wheel", "contextmenu"];
const MOST_HEIGHT = 480;
const BORDERS = 2;

type Needs = {
  /** Where the page is drawn. What is in there ends at the edge of the page's box. */
  root: ShadowRoot;
  field: PageField;
  bounds: Bounds;
  focusPage: () => void;
  choose: (value: string) => void;
};

/**
 * Shows the list of a field over the picture of its page. The browser's own one would leave the
 * page's box and cover the window with whatever a page likes.
 */
export function openPageList(needs: Needs): () => void {
  const { root, field, bounds, focusPage, choose } = needs;
  // The owner goes on writing in any other field, and the list only offers something.
  const isSuggesting = field.kind === "input";
  const list = isSuggesting ? listOf(suggestionsIn(field)) : listOf(field);
  if (list.length === 0) return () => {};
  const layer = make("div", { className: isSuggesting ? "list suggesting" : "list" }, list);
  const before = list.selectedIndex;
  const gone = new AbortController();
  const { signal } = gone;

  function close(): void {
    if (signal.aborted) return;
    const hadFocus = root.activeElement === list;
    gone.abort();
    layer.remove();
    if (hadFocus) focusPage();
  }

  function take(): void {
    close();
    if (list.selectedIndex === before) return;
    choose(isSuggesting ? list.value : String(list.selectedIndex));
  }

  /** The browser itself leads through a list that has the keys. */
  function pressInList(event: KeyboardEvent): void {
    event.stopPropagation();
    if (event.key === "Escape") close();
    if (event.key !== "Enter" && event.key !== "Tab") return;
    event.preventDefault();
    take();
  }

  function pressInField(event: KeyboardEvent): void {
    const { key, isComposing } = event;
    if (isComposing) return;
    const step = { ArrowDown: 1, ArrowUp: -1 }[key];
    const next = step ? list.item(list.selectedIndex + step) : null;
    const isTaken = key === "Enter" && list.selectedIndex >= 0;
    if (next) next.selected = true;
    else if (isTaken) take();
    else if (["Escape", "Enter", "Tab"].includes(key)) close();
    if (!step && !isTaken && key !== "Escape") return;
    event.preventDefault();
    event.stopPropagation();
  }

  function optionAt({ target }: Event): HTMLOptionElement | null {
    return target instanceof HTMLOptionElement && !target.matches(":disabled") ? target : null;
  }

  for (const name of KEPT) layer.addEventListener(name, (event) => event.stopPropagation());
  // The field keeps the focus while the list only suggests something.
  list.addEventListener("mousedown", (event) => isSuggesting && event.preventDefault());
  layer.addEventListener("mousemove", (event) => {
    const option = optionAt(event);
    if (option) list.selectedIndex = option.index;
  });
  layer.addEventListener("click", (event) => {
    if (optionAt(event)) take();
    else if (event.target === layer) close();
  });

  root.append(layer);
  place(list, layer, bounds);
  if (!isSuggesting) list.focus({ preventScroll: true });
  const press = isSuggesting ? pressInField : pressInList;
  root.addEventListener("keydown", (event) => event instanceof KeyboardEvent && press(event), {
    capture: true,
    signal,
  });
  // The page has scrolled, or the owner is somewhere else in it or in the window.
  for (const name of ["focusout", "wheel", "pointerdown"]) {
    root.addEventListener(name, close, { signal });
  }
  return close;
}

function listOf({ lines, looks, value }: PageField): HTMLSelectElement {
  const list = make("select", { size: 2 }, ...copyLines(lines));
  list.selectedIndex = Number(value);
  Object.assign(list.style, looks);
  // A field may be seen through.
  list.style.background = `linear-gradient(${looks.backgroundColor} 0 100%) Field`;
  return list;
}

/** What fits to the text so far, as browsers judge it. */
function suggestionsIn({ lines, value: text, ...field }: PageField): PageField {
  const fits = (words: string) => words.toLowerCase().includes(text.toLowerCase());
  const fitting = lines.filter(
    ({ value, label }) => value !== text && (fits(value) || fits(label)),
  );
  const whole = fitting.map((line) => ({
    ...line,
    label: line.label === line.value ? line.value : `${line.value}  ${line.label}`,
  }));
  return { ...field, lines: whole, value: "-1" };
}

/** Below the field, or above it where there is more room. */
function place(list: HTMLSelectElement, layer: HTMLElement, { x, y, width, height }: Bounds): void {
  const [below, above] = [layer.clientHeight - y - height, y];
  Object.assign(list.style, { display: "block", minWidth: `${width}px`, height: "0" });
  const wanted = Math.min(list.scrollHeight + BORDERS, MOST_HEIGHT);
  const isBelow = wanted <= below || below >= above;
  const itsHeight = Math.min(wanted, isBelow ? below : above);
  const most = layer.clientWidth - list.offsetWidth;
  list.style.height = `${itsHeight}px`;
  list.style.top = `${isBelow ? y + height : y - itsHeight}px`;
  list.style.left = `${Math.max(0, Math.min(x, most))}px`;
}

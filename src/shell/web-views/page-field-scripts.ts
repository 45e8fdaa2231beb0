import { ATTRIBUTES, type FieldChange, LOOKS } from "./page-field";

type Field = HTMLSelectElement | HTMLInputElement;

/** For every frame of a page, in a world that the page's own scripts do not see. */
export const watchFieldsSource = (binding: string) => `(${watchFields})(${binding})`;
/** The field that was told of last. */
export const TOLD_FIELD = "toldField";
export const DESCRIBE_FIELD = `function () {
  return (${describeField})(this, ${JSON.stringify(ATTRIBUTES)}, ${JSON.stringify(LOOKS)});
}`;
export const CHANGE_FIELD = `function (change) { (${changeField})(this, change); }`;

// The rest runs in the page, where nothing of this module exists but the function's own text.

/** Tells of the lists, calendars and menus that the browser opens and nobody sees there. */
function watchFields(tell: (kind: "opened" | "suggesting" | "menu") => void): void {
  const textTypes = ["text", "search", "url", "tel", "email", "number", "password"];

  function look(event: Event): void {
    // A page can write into its fields itself, and every other trusted event is the owner's press.
    const isPress = event.type !== "input" || navigator.userActivation.isActive;
    if (!event.isTrusted || !isPress) return;
    const [target, ...path] = event.composedPath();
    if (target instanceof HTMLInputElement && asksForSuggestions(event, target)) {
      report("suggesting", target);
      return;
    }
    // A click may open any field of the page, and everything else only the one that it goes to.
    const trees = path.filter((node) => node instanceof Document || node instanceof ShadowRoot);
    const fields = () =>
      event.type === "click"
        ? trees.flatMap((tree) => [...tree.querySelectorAll("select, input")])
        : [target];
    // It opens after the page's own listeners, and an app may open it a moment later still.
    for (const wait of [0, 100]) setTimeout(() => reportOpened(fields()), wait);
  }

  function reportOpened(fields: (EventTarget | undefined)[]): void {
    const field = fields
      .filter((field) => field instanceof HTMLSelectElement || field instanceof HTMLInputElement)
      .find((field) => field.matches(":open") && !isDrawnInPage(field));
    if (field) report("opened", field);
  }

  /** A page can have its lists drawn as a part of itself. */
  function isDrawnInPage(field: Field): boolean {
    return getComputedStyle(field, "::picker(select)").appearance === "base-select";
  }

  function asksForSuggestions(event: Event, { type, list }: HTMLInputElement): boolean {
    if (!list || !textTypes.includes(type)) return false;
    return event instanceof KeyboardEvent
      ? event.key === "ArrowDown"
      : event.type === "input" || event.type === "click";
  }

  function report(kind: "opened" | "suggesting", field: Field): void {
    Object.assign(globalThis, { toldField: field });
    tell(kind);
  }

  function offerMenu(event: Event): void {
    if (event.defaultPrevented || !event.isTrusted) return;
    event.preventDefault();
    const [target] = event.composedPath();
    if (isText(target) || getSelection()?.type === "Range") tell("menu");
  }

  function isText(target: EventTarget | undefined): boolean {
    if (target instanceof HTMLInputElement) return textTypes.includes(target.type);
    return (
      target instanceof HTMLTextAreaElement ||
      (target instanceof HTMLElement && target.isContentEditable)
    );
  }

  for (const name of ["mousedown", "click", "keydown", "input"]) {
    addEventListener(name, look, { capture: true });
  }
  // Added at the last moment it comes after all listeners of the page, which may have a menu.
  const offerMenuLast = () => addEventListener("contextmenu", offerMenu, { once: true });
  addEventListener("contextmenu", offerMenuLast, { capture: true });
}

function describeField(field: Field, attributes: typeof ATTRIBUTES, looks: typeof LOOKS): unknown {
  type Line = HTMLElement & Partial<Pick<HTMLOptionElement, "label" | "value" | "disabled">>;
  const isList = field instanceof HTMLSelectElement;
  const style = getComputedStyle(field);
  const lines = (isList ? field : field.list)?.querySelectorAll<Line>("option, optgroup, hr") ?? [];

  function describeLine(line: Line) {
    const ownStyle = getComputedStyle(line);
    const ownLooks = isList ? looks.filter((name) => ownStyle[name] !== style[name]) : [];
    return {
      kind: line.localName,
      isInGroup: line.parentElement?.closest("optgroup") !== null,
      isDisabled: line.disabled ?? false,
      label: line.label ?? "",
      value: line.value ?? "",
      looks: Object.fromEntries(ownLooks.map((name) => [name, ownStyle[name]])),
    };
  }

  return {
    kind: isList ? "select" : "input",
    attributes: Object.fromEntries(
      attributes
        .filter((name) => field.hasAttribute(name))
        .map((name) => [name, field.getAttribute(name)]),
    ),
    looks: Object.fromEntries(looks.map((name) => [name, style[name]])),
    // The name of a chosen file can be read but not set.
    value: isList ? String(field.selectedIndex) : field.files ? "" : field.value,
    lines: [...lines].map(describeLine),
  };
}

/** Changes the field as a choice in the browser's own list would. */
function changeField(field: Field, { event, value }: FieldChange): void {
  if (event === "input") {
    if (field instanceof HTMLSelectElement) field.selectedIndex = Number(value);
    else field.value = value;
  }
  field.dispatchEvent(new Event(event, { bubbles: true, composed: event === "input" }));
}

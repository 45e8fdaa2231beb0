import type { ViewMessage, ViewOrder } from "../shell/web-views/view-messages";
import { macCommandOf } from "./mac-command";
import { modifiersOf } from "./modifiers";
import { codesOf } from "./shortcuts";
import type { BridgeSetup } from "./wire";

/** What these type shows only in the field: an input method has taken the key, or it has no code. */
const UNTOLD = [229, 0];
/** Minimise and quit belong to the window, whatever has the focus in it. */
const OF_THE_WINDOW = codesOf("MQ");
/** R and W are about the page's tab. */
const OF_THE_TAB: { [keyCode: number]: "reload" | "close" } = { 82: "reload", 87: "close" };
const PASTING = codesOf("V");

type Needs = { setup: BridgeSetup; signal: AbortSignal; tell: (message: ViewMessage) => void };

/**
 * A field that nobody sees, with the focus for as long as the page in the picture has it. Input
 * methods write into it, and the browser pastes into it.
 */
export function createViewKeys({ setup: { isMac }, signal, tell }: Needs) {
  const field = document.createElement("textarea");
  field.autocapitalize = "off";
  field.spellcheck = false;
  let isPressed = false;
  let tab: "forwards" | "backwards" | null = null;

  // The key that leads here is pressed elsewhere.
  addEventListener(
    "keydown",
    ({ key, shiftKey }) => {
      tab = key === "Tab" ? (shiftKey ? "backwards" : "forwards") : null;
    },
    { capture: true, signal },
  );
  field.addEventListener("focus", () => {
    takeName();
    tell({ kind: "focus", hasFocus: true, tab: isPressed ? null : tab });
  });
  field.addEventListener("blur", ({ relatedTarget }) => {
    // A list or a question of the page's own lies over its picture.
    const isInPage = relatedTarget instanceof Node && field.getRootNode().contains(relatedTarget);
    if (!isInPage) tell({ kind: "focus", hasFocus: false, tab: null });
  });

  function takeName(): void {
    field.ariaLabel = nameOfBox(field);
  }

  function focus(): void {
    isPressed = true;
    field.focus({ preventScroll: true });
    isPressed = false;
  }

  function hear(event: KeyboardEvent): void {
    const { key, code, keyCode, location, repeat, shiftKey } = event;
    const hasCommand = isMac ? event.metaKey : event.ctrlKey;
    if (event.isComposing || UNTOLD.includes(keyCode) || key === "Dead") return;
    if (key === "F11" || key === "F10") return;
    if (hasCommand && !shiftKey && OF_THE_WINDOW.includes(keyCode)) return;
    event.stopPropagation();
    // What it pastes follows.
    if ((hasCommand && PASTING.includes(keyCode)) || (shiftKey && key === "Insert")) return;
    event.preventDefault();
    const isDown = event.type === "keydown";
    const ofTheTab = hasCommand && !shiftKey ? OF_THE_TAB[keyCode] : undefined;
    const asked = key === "F5" ? "reload" : ofTheTab;
    if (asked) {
      if (isDown && !repeat) tell({ kind: asked });
      return;
    }
    tell({
      kind: "key",
      type: isDown ? "down" : "up",
      key,
      code,
      keyCode,
      location,
      isRepeat: repeat,
      modifiers: modifiersOf(event),
      text: isDown ? textOf(event, isMac) : "",
      command: isDown && isMac ? macCommandOf(event) : null,
    });
  }
  field.addEventListener("keydown", hear);
  field.addEventListener("keyup", hear);

  field.addEventListener("input", (event) => {
    const text = field.value;
    if (event instanceof InputEvent && event.isComposing) {
      const { selectionStart, selectionEnd } = field;
      tell({ kind: "composing", text, start: selectionStart, end: selectionEnd });
    } else {
      field.value = "";
      if (text) tell({ kind: "text", text });
    }
  });
  field.addEventListener("compositionend", ({ data }) => {
    field.value = "";
    if (data) tell({ kind: "text", text: data });
    else tell({ kind: "composing", text: "", start: 0, end: 0 });
  });

  function obey(order: ViewOrder): void {
    if (order.kind === "caret") {
      field.style.left = `${order.spot.x}px`;
      field.style.top = `${order.spot.y}px`;
    } else if (order.kind === "left") leave(order.isBackwards);
  }

  function leave(isBackwards: boolean): void {
    const others = [
      ...document.querySelectorAll<HTMLElement>("a, button, input, select, textarea, [tabindex]"),
    ].filter(
      (element) =>
        element.tabIndex >= 0 && element.checkVisibility() && !element.matches(":disabled"),
    );
    others.at(isBackwards ? -1 : 0)?.focus();
  }

  return { field, focus, obey, takeName };
}

/** The window's page has a name for the box under the picture. */
function nameOfBox(field: HTMLElement): string | null {
  const root = field.getRootNode();
  if (!(root instanceof ShadowRoot)) return null;
  const { x, y } = root.host.getBoundingClientRect();
  const names = document
    .elementsFromPoint(x + 1, y + 1)
    .map((element) => element.closest("[aria-label]")?.ariaLabel);
  return names.find(Boolean) ?? null;
}

function textOf(event: KeyboardEvent, isMac: boolean): string {
  const { key, ctrlKey, altKey, metaKey } = event;
  if (key === "Enter") return "\r";
  const isCommand = metaKey || ctrlKey || (altKey && !isMac);
  const types = [...key].length === 1 && (!isCommand || event.getModifierState("AltGraph"));
  return types ? key : "";
}

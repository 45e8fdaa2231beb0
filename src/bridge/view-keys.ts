import type { ViewMessage, ViewOrder } from "../shell/web-views/view-messages";
import { macCommandOf } from "./mac-command";
import { modifiersOf } from "./modifiers";
import type { BridgeSetup } from "./wire";

/** What these type shows only in the field: an input method has taken the key, or it has no code. */
const UNTOLD = [229, 0];
/** Reload, close, minimise and quit belong to the window, whatever has the focus in it. */
const OF_THE_WINDOW = ["KeyR", "KeyW", "KeyM", "KeyQ"];

/**
 * A field that nobody sees, with the focus for as long as the page in the picture has it. Input
 * methods write into it, and the browser pastes into it.
 */
export function createViewKeys({ isMac }: BridgeSetup, tell: (message: ViewMessage) => void) {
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
    { capture: true },
  );
  field.addEventListener("focus", () => {
    field.ariaLabel = nameOfBox(field);
    tell({ kind: "focus", hasFocus: true, tab: isPressed ? null : tab });
  });
  field.addEventListener("blur", () => tell({ kind: "focus", hasFocus: false, tab: null }));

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
    if (hasCommand && !shiftKey && OF_THE_WINDOW.includes(code)) return;
    event.stopPropagation();
    // What it pastes follows.
    if ((hasCommand && code === "KeyV") || (shiftKey && key === "Insert")) return;
    event.preventDefault();
    const isDown = event.type === "keydown";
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

  field.addEventListener("paste", async (event) => {
    event.preventDefault();
    const { clipboardData } = event;
    const clipping = {
      text: clipboardData?.getData("text/plain") ?? "",
      html: clipboardData?.getData("text/html") ?? "",
    };
    const file = [...(clipboardData?.files ?? [])].find(({ type }) => type.startsWith("image/"));
    tell({
      kind: "pasted",
      clipping,
      picture: file ? await addressOf(file) : null,
      key: {
        kind: "key",
        type: "down",
        key: "v",
        code: "KeyV",
        keyCode: 86,
        location: 0,
        isRepeat: false,
        modifiers: isMac ? 4 : 2,
        text: "",
        command: "paste",
      },
    });
  });

  function obey(order: ViewOrder): void {
    if (order.kind === "caret") {
      field.style.left = `${order.spot.x}px`;
      field.style.top = `${order.spot.y}px`;
    } else if (order.kind === "copied") copy(order.clipping);
    else if (order.kind === "left") leave(order.isBackwards);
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

  return { field, focus, obey };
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

function copy({ text, html }: { text: string; html: string }): void {
  const fill = (event: ClipboardEvent) => {
    event.preventDefault();
    event.stopImmediatePropagation();
    event.clipboardData?.setData("text/plain", text);
    if (html) event.clipboardData?.setData("text/html", html);
  };
  addEventListener("copy", fill, { capture: true, once: true });
  document.execCommand("copy");
  removeEventListener("copy", fill, { capture: true });
}

function textOf(event: KeyboardEvent, isMac: boolean): string {
  const { key, ctrlKey, altKey, metaKey } = event;
  if (key === "Enter") return "\r";
  const isCommand = metaKey || ctrlKey || (altKey && !isMac);
  const types = [...key].length === 1 && (!isCommand || event.getModifierState("AltGraph"));
  return types ? key : "";
}

function addressOf(file: File): Promise<string> {
  const reader = new FileReader();
  return new Promise((resolve, reject) => {
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(file);
  });
}

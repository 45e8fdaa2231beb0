import type { Terminal } from "@xterm/xterm";
import { getPlatform } from "../../../../shared/texts/lookup";

/** Line feed: assistants take it for a new line, and shells for Enter. */
const NEW_LINE = "\n";
/** Ctrl+W, by which shells and assistants delete the word before the cursor. */
const DELETE_WORD = "\x17";

type Needs = {
  terminal: Terminal;
  /** An assistant is in front of the terminal. */
  hasAssistant: () => boolean;
};

/** Lets the keys do what people expect of them, where the widget would hand them to the program. */
export function handleKeys({ terminal, hasAssistant }: Needs): void {
  terminal.attachCustomKeyEventHandler((event) => {
    if (event.type !== "keydown" || event.isComposing) return true;
    const press = pressOf(event);

    if (press === "Shift+Enter") return taken(event, () => terminal.input(NEW_LINE));
    // Leads out of the terminal, where the Tab key alone belongs to the program.
    if (press === "Ctrl+Tab") return false;
    // There the Command key copies and pastes, and Ctrl belongs to the program.
    if (getPlatform() === "darwin") return true;

    if (press === "Ctrl+Backspace") return taken(event, () => terminal.input(DELETE_WORD));
    if (press === "Ctrl+Shift+C" || (press === "Ctrl+C" && terminal.hasSelection())) {
      return taken(event, () => copySelection(terminal));
    }
    // The browser pastes by itself what the widget leaves alone.
    const isPaste =
      press === "Ctrl+Shift+V" ||
      (press === "Ctrl+V" && (hasAssistant() || !isFullScreen(terminal)));
    return !isPaste;
  });
}

function taken(event: KeyboardEvent, act: () => void): false {
  event.preventDefault();
  act();
  return false;
}

function pressOf({ ctrlKey, shiftKey, altKey, metaKey, key }: KeyboardEvent): string {
  const held = [ctrlKey && "Ctrl", shiftKey && "Shift", altKey && "Alt", metaKey && "Meta"];
  return [...held.filter(Boolean), key.length === 1 ? key.toUpperCase() : key].join("+");
}

/** Editors and the like, which have a use of their own for Ctrl+V. */
function isFullScreen(terminal: Terminal): boolean {
  return terminal.buffer.active.type === "alternate";
}

/** The page knows nothing of what is selected here, so the widget answers when it asks what to copy. */
function copySelection(terminal: Terminal): void {
  document.execCommand("copy");
  // The next Ctrl+C goes to the program again.
  terminal.clearSelection();
}

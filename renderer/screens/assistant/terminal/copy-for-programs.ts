import type { Terminal } from "@xterm/xterm";

const CLIPBOARD = 52;

/**
 * Lets the program that the owner works in copy for them: assistants take the mouse, and copy what is
 * selected with it. No program is told what stands in the clipboard.
 */
export function copyForPrograms(terminal: Terminal): void {
  terminal.parser.registerOscHandler(CLIPBOARD, (request) => {
    const text = textIn(request.slice(request.indexOf(";") + 1));
    if (text && terminal.textarea === document.activeElement) {
      navigator.clipboard.writeText(text).catch((error) => {
        console.error("[korvel] could not copy for a program", error);
      });
    }
    return true;
  });
}

/** Null for a question or for what is no text. */
function textIn(base64: string): string | null {
  try {
    const bytes = Uint8Array.from(atob(base64), (byte) => byte.charCodeAt(0));
    return new TextDecoder("utf-8", { fatal: true }).decode(bytes);
  } catch {
    return null;
  }
}

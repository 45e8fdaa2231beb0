import type { Terminal } from "@xterm/xterm";
import { getPlatform } from "../../../../shared/texts/lookup";
import { droppedPaths } from "./dropped-paths";

/** Ctrl+V, by which assistants fetch a picture from the clipboard themselves. */
const FETCH_PICTURE = "\x16";

type Needs = {
  terminal: Terminal;
  element: HTMLElement;
  /** An assistant is in front of the terminal. */
  hasAssistant: () => boolean;
};

/** Types what is pasted or dropped: texts as they are, and files by their paths. */
export function takePastes({ terminal, element, hasAssistant }: Needs): void {
  element.addEventListener(
    "paste",
    (event) => {
      // Before the widget, which would type everything that the text holds.
      event.stopPropagation();
      event.preventDefault();
      const text = event.clipboardData?.getData("text/plain");
      if (text) terminal.paste(withoutKeys(text));
      else if (hasAssistant()) terminal.input(FETCH_PICTURE);
    },
    { capture: true },
  );

  element.addEventListener("dragover", (event) => event.preventDefault());
  element.addEventListener("drop", (event) => {
    // Otherwise the window would leave for what was dropped.
    event.preventDefault();
    const addresses = event.dataTransfer?.getData("text/uri-list") ?? "";
    const paths = droppedPaths(addresses, getPlatform() === "win32");
    const text =
      paths.length > 0 ? `${paths.join(" ")} ` : event.dataTransfer?.getData("text/plain");
    if (!text) return;
    terminal.paste(withoutKeys(text));
    terminal.focus();
  });
}

/** A page can hide characters in what it lets people copy that end the paste and press Enter. */
function withoutKeys(text: string): string {
  return text.replace(/(?![\t\r\n])\p{Cc}/gu, "");
}

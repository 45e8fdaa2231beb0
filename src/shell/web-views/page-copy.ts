import type { Session } from "../pipe-client";

/** The page's "Copy" buttons reach the owner's clipboard as the owner's own copying does. */
export function letPageCopy(session: Session): void {
  session.tell("Page.addScriptToEvaluateOnNewDocument", { source: `(${offerCopying})()` });
}

/**
 * Runs among the page's own scripts, where nothing of this module exists but the function's own text.
 * The browser copies only after a press.
 */
function offerCopying(): void {
  // Pages that came over an open line have none.
  const offered = globalThis.Clipboard?.prototype;
  if (!offered) return;

  async function writeText(text: string): Promise<void> {
    const fill = (event: Event) => {
      event.preventDefault();
      if (event instanceof ClipboardEvent) event.clipboardData?.setData("text/plain", text);
    };
    // Before the page's own listeners, and after those that choose something else.
    for (const capture of [true, false]) {
      for (const name of ["beforecopy", "copy"]) addEventListener(name, fill, { capture });
    }
    const isCopied = document.execCommand("copy");
    for (const capture of [true, false]) {
      for (const name of ["beforecopy", "copy"]) removeEventListener(name, fill, { capture });
    }
    if (!isCopied) throw new DOMException("Write permission denied.", "NotAllowedError");
  }
  offered.writeText = writeText;
}

import type { PageMessage } from "../shell/page-messages";

/**
 * A browser does not tell a page where a dropped file lies. The shell looks it up, and the drop then
 * goes on with the files' addresses, as every other application gets them.
 */
export function createDroppedFiles(tell: (message: PageMessage) => void) {
  let held: { files: File[]; goOn: (addresses: string[]) => void } | null = null;

  function hold(event: DragEvent): void {
    const { target, clientX, clientY, dataTransfer } = event;
    const files = [...(dataTransfer?.files ?? [])];
    if (!event.isTrusted || files.length === 0) return;
    event.preventDefault();
    event.stopImmediatePropagation();

    function goOn(addresses: string[]): void {
      const list = new DataTransfer();
      list.setData("text/uri-list", addresses.join("\r\n"));
      const place = { clientX, clientY, bubbles: true, cancelable: true };
      target?.dispatchEvent(new DragEvent("drop", { ...place, dataTransfer: list }));
    }
    held = { files, goOn };
    tell({ kind: "files-dropped" });
  }
  addEventListener("drop", hold, { capture: true });

  return {
    files: () => held?.files ?? [],
    goOn(addresses: string[]): void {
      held?.goOn(addresses);
      held = null;
    },
  };
}

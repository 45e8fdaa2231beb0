import type { PageMessage } from "../shell/page-messages";

/**
 * A browser does not tell a page where a dropped file lies. The shell looks it up, and the drop then
 * goes on with the files' addresses, as every other application gets them.
 */
export function createDroppedFiles(tell: (message: PageMessage) => void) {
  let asked: { files: File[]; answer: (addresses: string[]) => void } | null = null;

  function addressesOf(files: File[]): Promise<string[]> {
    return new Promise((answer) => {
      asked = { files, answer };
      tell({ kind: "files-dropped" });
    });
  }

  async function hold(event: DragEvent): Promise<void> {
    const { target, clientX, clientY, dataTransfer } = event;
    const files = [...(dataTransfer?.files ?? [])];
    if (!event.isTrusted || files.length === 0) return;
    event.preventDefault();
    event.stopImmediatePropagation();

    const list = new DataTransfer();
    list.setData("text/uri-list", (await addressesOf(files)).join("\r\n"));
    const place = { clientX, clientY, bubbles: true, cancelable: true };
    target?.dispatchEvent(new DragEvent("drop", { ...place, dataTransfer: list }));
  }
  addEventListener("drop", hold, { capture: true });

  return {
    addressesOf,
    files: () => asked?.files ?? [],
    goOn(addresses: string[]): void {
      asked?.answer(addresses);
      asked = null;
    },
  };
}

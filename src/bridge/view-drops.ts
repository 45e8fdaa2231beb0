import type { Spot, ViewMessage } from "../shell/web-views/view-messages";
import { modifiersOf } from "./modifiers";

type Needs = {
  host: HTMLElement;
  placeOf: (event: MouseEvent) => Spot;
  tell: (message: ViewMessage) => void;
};

/** Tells of files that the owner drags over a page, and where they lie once they are dropped. */
export function followDraggedFiles({ host, placeOf, tell }: Needs): void {
  function hear(event: DragEvent): void {
    const { type, dataTransfer } = event;
    const isDrop = type === "drop";
    if (!isDrop && !dataTransfer?.types.includes("Files")) return;
    event.preventDefault();
    tell({
      kind: "files-dragged",
      type: isDrop ? "drop" : type === "dragenter" ? "dragEnter" : "dragOver",
      ...(type === "dragleave" ? { x: -1, y: -1 } : placeOf(event)),
      modifiers: modifiersOf(event),
      addresses: isDrop ? (dataTransfer?.getData("text/uri-list").split("\r\n") ?? []) : [],
    });
  }
  for (const name of ["dragenter", "dragover", "dragleave", "drop"] as const) {
    host.addEventListener(name, hear);
  }
}

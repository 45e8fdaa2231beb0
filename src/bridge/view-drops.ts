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
    if (type !== "drop" && !dataTransfer?.types.includes("Files")) return;
    event.preventDefault();
    // Only a drop tells them, and what lies nowhere has none.
    const addresses = dataTransfer?.getData("text/uri-list").split("\r\n").filter(Boolean) ?? [];
    const isDropped = addresses.length > 0;
    const isInside = isDropped || type === "dragenter" || type === "dragover";
    tell({
      kind: "files-dragged",
      type: isDropped ? "drop" : type === "dragenter" ? "dragEnter" : "dragOver",
      ...(isInside ? placeOf(event) : { x: -1, y: -1 }),
      modifiers: modifiersOf(event),
      addresses,
    });
  }
  for (const name of ["dragenter", "dragover", "dragleave", "drop"] as const) {
    host.addEventListener(name, hear);
  }
}

import { fileURLToPath } from "node:url";
import type { Protocol } from "devtools-protocol";
import type { Session } from "../pipe-client";
import type { ViewMessage } from "./view-messages";

type Mouse = ViewMessage & { kind: "mouse" };
type Files = ViewMessage & { kind: "files-dragged" };

/**
 * What is dragged over a page: files from elsewhere, and its own things, which come back to it as if
 * from another program.
 */
export function createPageDrags(session: Session) {
  let dragged: Protocol.Input.DragData | null = null;
  let isNew = false;

  session.on("Input.dragIntercepted", ({ data }) => {
    dragged = data;
    isNew = true;
  });
  session.tell("Input.setInterceptDrags", { enabled: true });

  async function move({ type, x, y, modifiers }: Mouse): Promise<void> {
    if (!dragged) return;
    const place = { x, y, modifiers, data: dragged };
    if (isNew) await session.ask("Input.dispatchDragEvent", { type: "dragEnter", ...place });
    isNew = false;
    await session.ask("Input.dispatchDragEvent", { type: "dragOver", ...place });
    if (type !== "mouseReleased") return;
    dragged = null;
    await session.ask("Input.dispatchDragEvent", { type: "drop", ...place });
  }

  async function cancel(): Promise<void> {
    if (!dragged) return;
    const place = { x: 0, y: 0, data: dragged };
    dragged = null;
    await session.ask("Input.dispatchDragEvent", { type: "dragCancel", ...place });
  }

  async function moveFiles({ type, x, y, modifiers, addresses }: Files): Promise<void> {
    // A page sees that there are files, and which ones only when they are dropped.
    const files = type === "drop" ? addresses.map((address) => fileURLToPath(address)) : ["file"];
    const data = { items: [], files, dragOperationsMask: 1 };
    await session.ask("Input.dispatchDragEvent", { type, x, y, modifiers, data });
  }

  return { isOn: () => dragged !== null, move, cancel, moveFiles };
}

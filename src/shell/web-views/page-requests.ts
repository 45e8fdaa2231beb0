import { createListeners } from "../../../shared/listeners";
import type { PageFrames } from "../page-frames";
import type { Session } from "../pipe-client";
import type { PageRequest } from "../shell";

/** Any other address names something within the page or the browser. */
const ASKS_SOMEBODY = /^https?:/;

/** What a page asks for, and how it ends. An answer may come in another session than the question. */
export function createPageRequests(frames: PageFrames) {
  const asked = createListeners<[PageRequest]>();
  const ended = createListeners<[{ id: string; status: number | null }]>();
  /** The browser calls every hop of a redirect by the same name, and here each has its own. */
  const open = new Map<string, string>();
  let count = 0;

  /** A worker's requests are those of the frame that it belongs to. */
  function follow(session: Session, owner: string): void {
    session.on("Network.requestWillBeSent", (sent) => {
      const { requestId, request, type, frameId = owner, redirectResponse } = sent;
      if (redirectResponse) end(requestId, redirectResponse.status);
      if (!ASKS_SOMEBODY.test(request.url)) return;
      count += 1;
      const id = String(count);
      open.set(requestId, id);
      asked.tell({
        id,
        method: request.method,
        address: request.url + (request.urlFragment ?? ""),
        isNavigation: type === "Document",
        frameAddress: frames.get(frameId)?.address ?? "",
      });
    });
    session.on("Network.responseReceived", ({ requestId, response }) => {
      end(requestId, response.status);
    });
    // A page may also drop an answer that it has begun to read.
    session.on("Network.loadingFailed", ({ requestId }) => end(requestId, null));
    session.tell("Network.enable");
  }

  function end(requestId: string, status: number | null): void {
    const id = open.get(requestId);
    if (id === undefined) return;
    open.delete(requestId);
    ended.tell({ id, status });
  }

  return { follow, onAsked: asked.add, onEnded: ended.add };
}

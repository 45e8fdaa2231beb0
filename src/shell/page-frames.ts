import type { Session } from "./pipe-client";

export type PageFrame = {
  address: string;
  /** The site that its scripts act for. Without a page of its own that is the one around it. */
  origin: string;
  isTop: boolean;
};
export type PageFrames = ReturnType<typeof createPageFrames>;

/** The frames of one page. Those of other sites have sessions of their own. */
export function createPageFrames() {
  const frames = new Map<string, PageFrame>();

  /** Gives the means to find the frame that a script of this session runs in. */
  function follow(session: Session) {
    const frameOfContext = new Map<number, string>();

    session.on("Page.frameAttached", ({ frameId, parentFrameId }) => {
      const origin = frames.get(parentFrameId)?.origin ?? "";
      if (!frames.has(frameId)) frames.set(frameId, { address: "", origin, isTop: false });
    });
    session.on("Page.frameNavigated", ({ frame }) => {
      const isTop = frame.parentId === undefined;
      if (isTop) frames.clear();
      const address = frame.url + (frame.urlFragment ?? "");
      frames.set(frame.id, { address, origin: frame.securityOrigin, isTop });
    });
    session.on("Page.navigatedWithinDocument", ({ frameId, url }) => {
      const frame = frames.get(frameId);
      if (frame) frame.address = url;
    });
    session.on("Page.frameDetached", ({ frameId, reason }) => {
      // A frame that leaves for another site goes on in another session.
      if (reason !== "swap") frames.delete(frameId);
    });

    session.on("Runtime.executionContextCreated", ({ context }) => {
      frameOfContext.set(context.id, context.auxData?.frameId);
    });
    session.on("Runtime.executionContextDestroyed", ({ executionContextId }) => {
      frameOfContext.delete(executionContextId);
    });
    session.on("Runtime.executionContextsCleared", () => frameOfContext.clear());

    return (context: number) => frames.get(frameOfContext.get(context) ?? "");
  }

  return { follow, get: (id: string) => frames.get(id) };
}

import type { Session } from "../pipe-client";

export type PageRest = ReturnType<typeof createPageRest>;

/**
 * A page that nobody sees rests in a minimised window of its own browser, as any page in the
 * background does. There it is not drawn, not even for a picture.
 */
export function createPageRest(session: Session) {
  let isSeen = false;
  let pictures = 0;

  async function settle(): Promise<void> {
    const { windowId } = await session.ask("Browser.getWindowForTarget");
    const windowState = isSeen || pictures > 0 ? "normal" : "minimized";
    session.tell("Browser.setWindowBounds", { windowId, bounds: { windowState } });
  }

  return {
    async setSeen(next: boolean): Promise<void> {
      isSeen = next;
      await settle();
    },
    async takePicture(): Promise<Uint8Array> {
      pictures++;
      await settle();
      const picture = session.ask("Page.captureScreenshot");
      const { data } = await picture.finally(() => {
        pictures--;
        // The page may have gone.
        settle().catch(() => {});
      });
      return Buffer.from(data, "base64");
    },
  };
}

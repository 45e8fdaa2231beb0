import type { Session } from "../pipe-client";

/** A sharp picture of this size, in Base64, takes too long to make for a page that moves. */
const MOST_SHARP = 400_000;
/** Pictures that follow one another faster are a movement. */
const MOVEMENT_MS = 150;

const NOTHING = { r: 0, g: 0, b: 0, a: 0 };

type Needs = {
  session: Session;
  /** Resolves when the window is free for another one. */
  show: (picture: string) => Promise<void>;
};

export type ViewPicture = ReturnType<typeof createViewPicture>;

/** Follows what a page looks like. It is sharp while it rests, and may be coarser while it moves. */
export function createViewPicture({ session, show }: Needs) {
  let isOn = false;
  let isCoarse = false;
  let lastAt = 0;
  let rest: NodeJS.Timeout | undefined;

  // Until the first page has come one looks through to the window, and not at a browser's white.
  session.tell("Emulation.setDefaultBackgroundColorOverride", { color: NOTHING });
  const stopWaiting = session.on("Page.frameNavigated", () => {
    stopWaiting();
    session.tell("Emulation.setDefaultBackgroundColorOverride", {});
  });

  session.on("Page.screencastFrame", async ({ data, sessionId }) => {
    const now = performance.now();
    const isMoving = now - lastAt < MOVEMENT_MS;
    lastAt = now;
    clearTimeout(rest);
    if (isCoarse) rest = setTimeout(follow, MOVEMENT_MS, false);
    else if (isMoving && data.length > MOST_SHARP) follow(true);
    await show(data);
    session.tell("Page.screencastFrameAck", { sessionId });
  });

  /** Begins with the picture of this moment, also when the page rests. */
  function follow(coarse: boolean): void {
    if (!isOn) return;
    isCoarse = coarse;
    // One that runs already would go on as it is.
    session.tell("Page.stopScreencast");
    session.tell("Page.startScreencast", {
      format: coarse ? "jpeg" : "png",
      quality: 80,
      // Without it the last picture of a movement could be left out.
      sendLastFrame: true,
    });
  }

  return {
    start(): void {
      isOn = true;
      follow(false);
    },
    stop(): void {
      isOn = false;
      clearTimeout(rest);
      session.tell("Page.stopScreencast");
    },
  };
}

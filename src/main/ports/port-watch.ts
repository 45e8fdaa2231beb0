import { isPortInUse } from "./is-port-in-use";

const LOOK_EVERY_MS = 2000;

/** Tells when nothing answers any more on the port that a terminal announced last, and when it does again. */
export function createPortWatch(tell: (sessionId: string) => void) {
  const watched = new Map<string, { port: number; answers: boolean }>();
  let isLooking = false;

  /** The announcement itself counts until the first look. */
  function watch(sessionId: string, port: number): void {
    watched.set(sessionId, { port, answers: true });
    if (!isLooking) lookLater();
  }

  function lookLater(): void {
    isLooking = watched.size > 0;
    if (isLooking) setTimeout(() => look().then(lookLater), LOOK_EVERY_MS).unref();
  }

  async function look(): Promise<void> {
    for (const [sessionId, seen] of watched) {
      const answers = await isPortInUse(seen.port);
      if (watched.get(sessionId) !== seen || answers === seen.answers) continue;
      watched.set(sessionId, { ...seen, answers });
      tell(sessionId);
    }
  }

  return {
    watch,
    isSilent: (sessionId: string) => watched.get(sessionId)?.answers === false,
    forget: (sessionId: string) => void watched.delete(sessionId),
  };
}

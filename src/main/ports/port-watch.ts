import { isPortInUse } from "./is-port-in-use";
import { showsPage } from "./shows-page";

const LOOK_EVERY_MS = 1000;
/** A terminal may name any number of ports in its life. */
const MOST_NAMED = 8;

export type PortWatch = ReturnType<typeof createPortWatch>;

/**
 * Finds out where one app is: at the port that it was given, or else at one that it named. A port
 * that answered with a page stays its own until it falls silent.
 */
export function createPortWatch(given: number | null, changed: () => void) {
  let named: number[] = [];
  let answering: number[] = [];
  let own = given;
  let next: NodeJS.Timeout | undefined;
  let isLooking = false;
  let isOver = false;

  async function look(): Promise<void> {
    isLooking = true;
    const ports = [...new Set([given, ...named, own])].filter((port) => port !== null);
    const answers = await Promise.all(ports.map(isPortInUse));
    const found = ports.filter((_, place) => answers[place]);
    if (found.join() !== answering.join()) await settle(found);
    isLooking = false;
    if (!isOver) next = setTimeout(look, LOOK_EVERY_MS).unref();
  }

  async function settle(found: number[]): Promise<void> {
    const inOrder = found.toSorted((a, b) => Number(b === own) - Number(a === own));
    // With one there is no choice, and each question for a page is a line in the app's own output.
    const port = found.length > 1 ? await firstWithPage(inOrder) : undefined;
    const before = answeringPort();
    answering = found;
    own = port ?? inOrder[0] ?? own;
    if (!isOver && answeringPort() !== before) changed();
  }

  function answeringPort(): number | null {
    return answering.length > 0 ? own : null;
  }

  function name(ports: readonly number[]): void {
    const news = ports.filter((port) => !named.includes(port));
    if (news.length === 0) return;
    named = [...new Set([...news.reverse(), ...named])].slice(0, MOST_NAMED);
    if (!isLooking) lookNow();
  }

  function lookNow(): void {
    clearTimeout(next);
    look();
  }

  function stop(): void {
    isOver = true;
    clearTimeout(next);
  }

  look();
  return {
    name,
    stop,
    /** Where the app is, or was before it fell silent. */
    port: () => own,
    answers: () => answering.length > 0,
  };
}

async function firstWithPage(ports: number[]): Promise<number | undefined> {
  for (const port of ports) {
    if (await showsPage(port)) return port;
  }
}

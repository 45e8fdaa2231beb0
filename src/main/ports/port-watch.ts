import { showsPage } from "./shows-page";

const LOOK_EVERY_MS = 1000;
/** A terminal may name any number of ports in its life. */
const MOST_NAMED = 8;

export type PortWatch = ReturnType<typeof createPortWatch>;

type Needs = {
  given: number | null;
  /** Whether the app may be what answers there. It may have named other ports than that one. */
  mayBeApp: (port: number, hasNamedOthers: boolean) => Promise<boolean>;
  changed: () => void;
};

/** Finds out where one app is: at the port that it was given, or else at one that it named. */
export function createPortWatch({ given, mayBeApp, changed }: Needs) {
  let named: number[] = [];
  let inUse: number[] = [];
  /** Where the app is, or was before it fell silent. */
  let own = given;
  let answers = false;
  /** It has sent a page there, when others answered too that might have been the app. */
  let isPage = false;
  let next: NodeJS.Timeout | undefined;
  let isLooking = false;
  let isOver = false;

  async function look(): Promise<void> {
    isLooking = true;
    const ports = [...new Set([given, ...named, own])].filter((port) => port !== null);
    const answered = await Promise.all(
      ports.map((port) =>
        mayBeApp(
          port,
          named.some((other) => other !== port),
        ),
      ),
    );
    const found = ports.filter((_, place) => answered[place]);
    if (found.join() !== inUse.join()) settleAt(await choose(found));
    inUse = found;
    isLooking = false;
    if (!isOver) next = setTimeout(look, LOOK_EVERY_MS).unref();
  }

  /** Of the ports that answer. Null when none of them is the app. */
  async function choose(found: number[]): Promise<number | null> {
    const inOrder = found.toSorted((a, b) => Number(b === own) - Number(a === own));
    const [first = null] = inOrder;
    const isThere = first !== null && first === own;
    // Each question for a page is a line in the app's own output.
    if (found.length < 2 && (isThere || !isPage)) return first;

    const page = await firstWithPage(inOrder);
    isPage ||= page !== null;
    // The backend may go on while the app itself restarts.
    return page ?? (isThere || !isPage ? first : null);
  }

  function settleAt(port: number | null): void {
    const before = answers ? own : null;
    answers = port !== null;
    own = port ?? own;
    if (port !== before && !isOver) changed();
  }

  function name(ports: readonly number[]): void {
    const news = ports.filter((port) => !named.includes(port));
    if (news.length === 0) return;
    named = [...new Set([...news.reverse(), ...named])].slice(0, MOST_NAMED);
    if (isLooking) return;
    clearTimeout(next);
    look();
  }

  function stop(): void {
    isOver = true;
    clearTimeout(next);
  }

  look();
  return { name, stop, port: () => own, answers: () => answers };
}

async function firstWithPage(ports: number[]): Promise<number | null> {
  for (const port of ports) {
    if (await showsPage(port)) return port;
  }
  return null;
}

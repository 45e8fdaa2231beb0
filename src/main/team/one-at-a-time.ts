import type { Checkpoints } from "../history/checkpoints";
import { createTurns } from "../turns";

export type OneAtATime = ReturnType<typeof createOneAtATime>;

/**
 * Lets one work with the team's versions run at a time in a repository, which several projects can
 * share. Whoever presses a button never waits for a look at GitHub that nobody asked for.
 */
export function createOneAtATime(repository: Checkpoints["repository"]) {
  const inTurn = createTurns();
  const working = new Map<string, number>();
  const looks = new Map<string, Set<AbortController>>();

  /** A folder without versions has its own turns. */
  async function placeOf(folder: string): Promise<string> {
    return (await repository(folder).catch(() => null))?.commonDir ?? folder;
  }

  /** For what the owner or their assistant asks for. */
  async function oneAtATime<Result>(folder: string, work: () => Promise<Result>): Promise<Result> {
    const place = await placeOf(folder);
    working.set(place, (working.get(place) ?? 0) + 1);
    endLooks(place);
    try {
      return await inTurn(place, work);
    } finally {
      working.set(place, (working.get(place) ?? 0) - 1);
    }
  }

  /** Runs while nothing else does. False when it did not run to its end. */
  async function inTheBackground(
    folder: string,
    look: (signal: AbortSignal) => Promise<void>,
  ): Promise<boolean> {
    const place = await placeOf(folder);
    if (working.get(place)) return false;

    const ending = new AbortController();
    const { signal } = ending;
    const others = looks.get(place) ?? new Set();
    looks.set(place, others.add(ending));
    try {
      await inTurn(place, async () => {
        if (!signal.aborted) await look(signal);
      });
    } catch (cause) {
      if (!signal.aborted) throw cause;
    } finally {
      others.delete(ending);
    }
    return !signal.aborted;
  }

  function endLooks(place: string): void {
    for (const look of looks.get(place) ?? []) look.abort();
  }

  return {
    oneAtATime,
    inTheBackground,
    quit() {
      for (const place of looks.keys()) endLooks(place);
    },
  };
}

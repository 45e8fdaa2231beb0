/** Knows the work that must not be cut short when Korvel quits. */
export function createUnfinishedWork() {
  const works = new Set<Promise<unknown>>();

  function toItsEnd<Result>(work: Promise<Result>): Promise<Result> {
    const unfinished = work.finally(() => works.delete(unfinished));
    works.add(unfinished);
    return unfinished;
  }

  /** Resolves when nothing is under way any more, also of what has begun meanwhile. */
  async function whenDone(): Promise<void> {
    while (works.size > 0) await Promise.allSettled(works);
  }

  return { toItsEnd, whenDone };
}

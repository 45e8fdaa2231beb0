export type Listeners<Arguments extends unknown[]> = ReturnType<typeof createListeners<Arguments>>;

/** Callbacks that are told one after another, in the order in which they were added. */
export function createListeners<Arguments extends unknown[] = []>() {
  const listeners = new Set<{ hear: (...values: Arguments) => void }>();

  /** Gives back the operation that removes exactly this listener again. */
  function add(hear: (...values: Arguments) => void): () => void {
    const listener = { hear };
    listeners.add(listener);
    return () => listeners.delete(listener);
  }

  function tell(...values: Arguments): void {
    for (const { hear } of [...listeners]) hear(...values);
  }

  return { add, tell };
}

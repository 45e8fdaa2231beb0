const AT_ONCE = 16;

/**
 * Gives what is read of each item, in their order, while the next ones are being read. Items may be
 * added meanwhile. `read` may not fail: nobody waits yet for what was read ahead.
 */
export async function* readAhead<Item, Answer>(
  items: readonly Item[],
  read: (item: Item) => Promise<Answer>,
): AsyncGenerator<Answer> {
  const underWay: Promise<Answer>[] = [];
  let next = 0;
  while (true) {
    for (const item of items.slice(next, next + AT_ONCE - underWay.length)) {
      underWay.push(read(item));
      next += 1;
    }
    const first = underWay.shift();
    if (!first) return;
    yield await first;
  }
}

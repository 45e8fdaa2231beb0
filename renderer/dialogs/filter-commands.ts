/**
 * Ranks command titles against a typed query and drops those that do not match; a blank query
 * returns a copy in the given order.
 */
export type Command = { id: string; title: string; run: () => void };

/** Lower is better; null when the title does not hold the query's letters in their order. */
export function score(title: string, query: string): number | null {
  const letters = title.toLowerCase();
  const wanted = query.toLowerCase();
  const whole = letters.indexOf(wanted);
  if (whole >= 0) return whole;

  let first: number | null = null;
  let from = 0;
  for (const letter of wanted) {
    const at = letters.indexOf(letter, from);
    if (at < 0) return null;
    first ??= at;
    from = at + letter.length;
  }
  // The 1000 puts scattered letters behind whole matches, whose rank is their position: “proj” in
  // “Add project” gives 4.
  return 1000 + (first ?? 0);
}

export function filterCommands(commands: readonly Command[], query: string): Command[] {
  const wanted = query.trim();
  if (wanted === "") return [...commands];
  return commands
    .flatMap((command) => {
      const rank = score(command.title, wanted);
      return rank === null ? [] : { command, rank };
    })
    .sort((a, b) => a.rank - b.rank)
    .map(({ command }) => command);
}

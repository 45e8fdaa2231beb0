/** Where each bracket is closed. Round ones don't see square ones, and none sees what a backslash escapes. */
export function matchBrackets(text: string): ReadonlyMap<number, number> {
  const closings = new Map<number, number>();
  if (!text.includes("](")) return closings;
  const square: number[] = [];
  const round: number[] = [];
  const close = (opening: number | undefined, at: number) => {
    if (opening !== undefined) closings.set(opening, at);
  };
  for (let at = 0; at < text.length; at++) {
    const mark = text[at];
    if (mark === "\\") at++;
    else if (mark === "[") square.push(at);
    else if (mark === "(") round.push(at);
    else if (mark === "]") close(square.pop(), at);
    else if (mark === ")") close(round.pop(), at);
  }
  return closings;
}

type Run = { start: number; length: number; longer: Run | null };

/** Finds where, after the end of a run of backticks, at least as many follow one another again. */
export function createTickSearch(text: string) {
  const nextAfter = new Map<number, Run | null>();
  let next: Run | null = null;
  for (const { 0: ticks, index } of [...text.matchAll(/`+/g)].reverse()) {
    nextAfter.set(index + ticks.length, next);
    next = { start: index, length: ticks.length, longer: firstOfLength(next, ticks.length + 1) };
  }

  return (end: number, length: number): number | null =>
    firstOfLength(nextAfter.get(end) ?? null, length)?.start ?? null;
}

/** Goes from run to ever longer run, so it takes fewer steps than the length that it looks for. */
function firstOfLength(run: Run | null, length: number): Run | null {
  let found = run;
  while (found && found.length < length) found = found.longer;
  return found;
}

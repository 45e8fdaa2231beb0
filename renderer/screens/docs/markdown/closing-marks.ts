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

type Run = { start: number; length: number; longer: Run | null; next: Run | null };

/**
 * Finds where as many backticks follow one another again. Each search has to begin behind the one
 * before it.
 */
export function createTickSearch(text: string) {
  let next = runsOf(text);

  return (from: number, length: number): number | null => {
    while (next && next.start < from) next = next.next;
    return firstOfLength(next, length)?.start ?? null;
  };
}

function runsOf(text: string): Run | null {
  let next: Run | null = null;
  let end = text.lastIndexOf("`");
  while (end >= 0) {
    let start = end;
    while (text[start - 1] === "`") start--;
    const length = end - start + 1;
    next = { start, length, longer: firstOfLength(next, length + 1), next };
    end = start > 0 ? text.lastIndexOf("`", start - 1) : -1;
  }
  return next;
}

/** Goes from run to ever longer run, so it takes fewer steps than the length that it looks for. */
function firstOfLength(run: Run | null, length: number): Run | null {
  let found = run;
  while (found && found.length < length) found = found.longer;
  return found;
}

/** Git has rules for the names of its references: none of them leads out of its folder. */
const REFERENCE =
  /^(?!.*(?:\.\.|@\{))refs(?:\/(?!\.)(?![^/]*\.lock(?:\/|$))[^\p{Cc} ~^:?*[\\/]+)+(?<!\.)$/u;
/** What stands there when git keeps its references in tables. */
const IN_TABLES = "refs/heads/.invalid";

export function isReferenceName(name: string): boolean {
  return REFERENCE.test(name);
}

/** What a HEAD file says: the branch that git is on, or null where it is on none. */
export function branchIn(head: string): string | null {
  const name = referenceIn(head);
  return name !== null && isReferenceName(name) ? name : null;
}

/** Whether git can have written such a HEAD file, or a power failure have emptied it. */
export function isOrdinaryHead(head: string): boolean {
  const name = referenceIn(head);
  return name === null || name === IN_TABLES || isReferenceName(name);
}

function referenceIn(head: string): string | null {
  return head.startsWith("ref:") ? head.slice("ref:".length).trim() : null;
}

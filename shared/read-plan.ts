/** Nothing to do, only something to make or change, something to remove, or no plan that can be read. */
type Plan = "nothing" | "adds" | "removes" | "unreadable";

/** What Railway's plan, as its tool prints it, would do. */
export function readPlan(text: string): Plan {
  const [, toAdd, toChange, toDestroy] =
    /Plan:\s*(\d+)\s+to add,\s*(\d+)\s+to change,\s*(\d+)\s+to destroy/.exec(text) ?? [];
  if (toDestroy === undefined) return /already up to date/i.test(text) ? "nothing" : "unreadable";
  if (Number(toDestroy) > 0) return "removes";
  return Number(toAdd) + Number(toChange) === 0 ? "nothing" : "adds";
}

/** Anything else Korvel refuses to apply. */
export function planIsSafeForOneClick(text: string): boolean {
  return ["nothing", "adds"].includes(readPlan(text));
}

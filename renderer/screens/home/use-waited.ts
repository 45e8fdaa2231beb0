/*
 * Gives the largest step that has passed since a moment, and keeps one timer for the next step, so
 * a component renders again when a step is crossed and not on every tick.
 */
import { useEffect, useState } from "react";

type Waited = { since: number | null; ms: number };

/** How long something lasts already, counted only in the steps that matter, which come in order. */
export function useWaited(since: number | null, steps: readonly number[]): number {
  const [waited, setWaited] = useState<Waited>(() => ({ since, ms: lastStep(since, steps) }));
  if (waited.since !== since) setWaited({ since, ms: lastStep(since, steps) });

  useEffect(() => {
    if (since === null) return;
    const next = steps.find((step) => step > waited.ms);
    if (next === undefined) return;
    // With steps 1000 and 5000 and `waited.ms` at 1000, this fires 5000 ms after `since`, however
    // late the effect ran.
    const timer = setTimeout(() => setWaited({ since, ms: next }), since + next - Date.now());
    return () => clearTimeout(timer);
  }, [since, steps, waited.ms]);

  return waited.ms;
}

function lastStep(since: number | null, steps: readonly number[]): number {
  const ms = since === null ? 0 : Date.now() - since;
  return steps.findLast((step) => step <= ms) ?? 0;
}

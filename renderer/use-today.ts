import { useSyncExternalStore } from "react";
import { startOfDay } from "./when";

const LOOK_MS = 5000;

/** The start of the owner's day. A timer until midnight would be late when the computer sleeps. */
export function useToday(): number {
  return useSyncExternalStore(lookNowAndThen, () => startOfDay(new Date()));
}

function lookNowAndThen(look: () => void) {
  const timer = setInterval(look, LOOK_MS);
  return () => clearInterval(timer);
}

import { useEffect, useState } from "react";

/** The time as far as it matters: it moves on when `moment` has come. */
export function useTimeAfter(moment: number | null): number {
  const [now, setNow] = useState(Date.now);

  useEffect(() => {
    if (moment === null) return;
    const timer = setTimeout(() => setNow(moment), moment - Date.now());
    return () => clearTimeout(timer);
  }, [moment]);

  return now;
}

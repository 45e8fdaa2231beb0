import { useEffect, useState } from "react";

const WORTH_A_WORD_MS = 200;

/** Whether something is under way for so long that a sign of it is no mere flash. */
export function useLasting(isUnderWay: boolean, ms = WORTH_A_WORD_MS): boolean {
  const [isLasting, setLasting] = useState(false);

  useEffect(() => {
    if (!isUnderWay) return;
    const timer = setTimeout(() => setLasting(true), ms);
    return () => {
      clearTimeout(timer);
      setLasting(false);
    };
  }, [isUnderWay, ms]);

  return isUnderWay && isLasting;
}

import { useEffect, useState } from "react";

const WORTH_A_WORD_MS = 200;

/** Whether something is under way for so long that a sign of it is no mere flash. */
export function useLasting(isUnderWay: boolean): boolean {
  const [isLasting, setLasting] = useState(false);

  useEffect(() => {
    if (!isUnderWay) return;
    const timer = setTimeout(() => setLasting(true), WORTH_A_WORD_MS);
    return () => {
      clearTimeout(timer);
      setLasting(false);
    };
  }, [isUnderWay]);

  return isUnderWay && isLasting;
}

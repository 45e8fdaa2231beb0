import { useState } from "react";
import { useLasting } from "../../widgets/use-lasting";

/** Answers that take longer show one after the other. */
const WAIT_MS = 500;

/** Answers to what is asked at the same time, shown at the same time: each would move the other aside. */
export function useReadTogether<Answers extends object>(
  newest: Answers,
  isReading: boolean,
): Answers {
  const [shown, show] = useState(newest);
  const isLate = useLasting(isReading, WAIT_MS);
  const isNew = Object.entries(newest).some(
    ([name, answer]) => Reflect.get(shown, name) !== answer,
  );
  if (isNew && (!isReading || isLate)) show(newest);
  return shown;
}

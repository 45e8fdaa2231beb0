import { useMutation } from "@tanstack/react-query";
import { useRef } from "react";

/**
 * Lets the same work run once at a time, however quickly it is asked for, and holds how it ended.
 * `onDone` is not called for a part of the window that has gone meanwhile.
 */
export function useOneAtATime<Args extends unknown[]>(
  work: (...args: Args) => Promise<void>,
  onDone?: () => void,
) {
  const isUnderWay = useRef(false);
  const { mutate, isPending, error, reset, variables } = useMutation({
    mutationFn: (args: Args) => work(...args),
    onSettled() {
      isUnderWay.current = false;
    },
  });

  function start(...args: Args): void {
    if (isUnderWay.current) return;
    isUnderWay.current = true;
    mutate(args, { onSuccess: onDone });
  }

  /** How it ended. What is under way stays known, or nobody could tell why nothing else starts. */
  function forget(): void {
    if (!isUnderWay.current) reset();
  }

  return { start, isPending, asked: variables, failure: error?.message, forget };
}

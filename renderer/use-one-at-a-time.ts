import {
  type Mutation,
  type MutationKey,
  useMutation,
  useMutationState,
  useQueryClient,
} from "@tanstack/react-query";
import { useEffect, useEffectEvent, useId } from "react";

type Options = {
  /** Not called for a part of the window that has gone meanwhile. */
  onDone?: () => void;
  /** Who comes back from looking at something else finds the work, or how it ended, under it. */
  key?: MutationKey;
};

/** Lets the same work run once at a time, however quickly it is asked for, and holds how it ended. */
export function useOneAtATime<Args extends unknown[]>(
  work: (...args: Args) => Promise<void>,
  { onDone, key }: Options = {},
) {
  const ownKey = useId();
  const mutationKey = key ?? [ownKey];
  const runs = useQueryClient().getMutationCache();
  const { mutate } = useMutation({
    mutationKey,
    mutationFn: (args: Args) => work(...args),
    gcTime: key && Number.POSITIVE_INFINITY,
  });
  const [last] = useMutationState({
    filters: { mutationKey, exact: true },
    select: ({ state }: Mutation<void, Error, Args>) => state,
  }).slice(-1);

  function start(...args: Args): void {
    forget();
    if (!runs.find({ mutationKey })) mutate(args, { onSuccess: onDone });
  }

  /** How it ended. What is under way stays known, or nobody could tell why nothing else starts. */
  function forget(): void {
    for (const run of runs.findAll({ mutationKey, exact: true })) {
      if (run.state.status !== "pending") runs.remove(run);
    }
  }

  const forgetWhatWasSeen = useEffectEvent(forget);
  useEffect(() => () => forgetWhatWasSeen(), []);

  return {
    start,
    isPending: last?.status === "pending",
    asked: last?.variables,
    failure: last?.error?.message,
    forget,
  };
}

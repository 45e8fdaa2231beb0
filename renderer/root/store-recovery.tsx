import { type QueryKey, useMutation, useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import { RecoveryPanel } from "../dialogs/recovery-panel";
import { Screen } from "../widgets/screen";

type Props = {
  words: { title: string; explanation: string; actionLabel: string };
  /** Why it could not be read; null while it is read once more. */
  failure: Error | null;
  reset: () => Promise<unknown>;
  /** What is read again once it is cleared. */
  queryKey: QueryKey;
  onClose?: () => void;
  closeLabel?: string;
};

/** Offers to clear one of the core's files that cannot be read. */
export function StoreRecovery({ words, failure, reset, queryKey, onClose, closeLabel }: Props) {
  const queryClient = useQueryClient();
  const [lastFailure, setLastFailure] = useState(failure);
  if (failure && failure !== lastFailure) setLastFailure(failure);

  const clearing = useMutation({
    mutationFn: reset,
    onSuccess: () => queryClient.invalidateQueries({ queryKey }),
  });

  return (
    <Screen>
      <RecoveryPanel
        {...words}
        detail={lastFailure?.message}
        pending={clearing.isPending}
        error={clearing.error?.message}
        onReset={() => clearing.mutate()}
        onClose={onClose}
        closeLabel={closeLabel}
      />
    </Screen>
  );
}

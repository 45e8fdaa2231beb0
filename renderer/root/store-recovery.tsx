import { useMutation, useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import { vaultResetChannel } from "../../shared/contract/accounts";
import { projectsResetChannel } from "../../shared/contract/projects";
import { call } from "../core";
import { projectsRecovery, RecoveryPanel, vaultRecovery } from "../dialogs/recovery-panel";
import { projectsQuery, vaultStatusKey } from "../queries";
import { Screen } from "../widgets/screen";

/** Each with what is read again once it is cleared. */
const STORES = {
  vault: {
    words: vaultRecovery,
    reset: () => call(vaultResetChannel, {}),
    queryKey: vaultStatusKey,
  },
  projects: {
    words: projectsRecovery,
    reset: () => call(projectsResetChannel, {}),
    queryKey: projectsQuery.queryKey,
  },
};

type Props = {
  store: keyof typeof STORES;
  /** Why it could not be read; null while it is read once more. */
  failure: Error | null;
  onClose?: () => void;
  closeLabel?: string;
};

/** Offers to clear one of the core's files that cannot be read. */
export function StoreRecovery({ store, failure, onClose, closeLabel }: Props) {
  const { words, reset, queryKey } = STORES[store];
  const queryClient = useQueryClient();
  const [lastFailure, setLastFailure] = useState(failure);
  if (failure && failure !== lastFailure) setLastFailure(failure);

  const clearing = useMutation({
    mutationFn: () => reset(),
    onSuccess: () => queryClient.invalidateQueries({ queryKey }),
  });

  return (
    <Screen>
      <RecoveryPanel
        {...words()}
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

import { useMutation } from "@tanstack/react-query";
import { vaultStatusChannel } from "../../shared/contract/accounts";
import { call } from "../core";
import { useConnectionsChanged } from "./use-connections-changed";

/** For owners who may have refused to unlock the saved keys, and want to be asked once more. */
export function useReadKeysAgain(projectId: string | null) {
  const connectionsChanged = useConnectionsChanged();
  return useMutation({
    mutationFn: () => call(vaultStatusChannel, { projectId, askAgain: true }),
    onSettled: connectionsChanged,
  });
}

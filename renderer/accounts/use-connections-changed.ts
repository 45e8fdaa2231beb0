import { useQueryClient } from "@tanstack/react-query";
import { useCallback } from "react";
import { connectionKeys, liveStatusKey } from "../queries";

/** To be called when an account was connected or disconnected. Resolves once that shows. */
export function useConnectionsChanged() {
  const queryClient = useQueryClient();
  return useCallback(() => {
    // What a key had opened was closed with it, and without one nobody can ask.
    void queryClient.resetQueries({ queryKey: liveStatusKey });
    return Promise.all(
      connectionKeys.map((queryKey) => queryClient.invalidateQueries({ queryKey })),
    );
  }, [queryClient]);
}

import { useQueryClient } from "@tanstack/react-query";
import { useCallback } from "react";
import { connectionKeys } from "../queries";

/** To be called when an account was connected or disconnected. Resolves once that shows. */
export function useConnectionsChanged() {
  const queryClient = useQueryClient();
  return useCallback(
    () =>
      Promise.all(connectionKeys.map((queryKey) => queryClient.invalidateQueries({ queryKey }))),
    [queryClient],
  );
}

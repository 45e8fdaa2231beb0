import { useQueryClient } from "@tanstack/react-query";
import { useEffect, useEffectEvent } from "react";
import { historyChangedEvent } from "../../../shared/contract/history";
import { subscribe } from "../../core";
import { historyKeys, placeVersionsQuery } from "../../queries";

/** Reads all that the screen shows again. Happens by itself when the assistant has added a version. */
export function useReadAgain(projectId: string): () => Promise<void> {
  const queryClient = useQueryClient();

  async function readAgain() {
    const keys = [...historyKeys(projectId), placeVersionsQuery(projectId).queryKey];
    await Promise.all(keys.map((queryKey) => queryClient.invalidateQueries({ queryKey })));
  }

  const hear = useEffectEvent(readAgain);
  useEffect(
    () =>
      subscribe(historyChangedEvent, (changed) => {
        if (changed.projectId === projectId) void hear();
      }),
    [projectId],
  );
  return readAgain;
}

import { type QueryKey, useQueryClient } from "@tanstack/react-query";
import { useEffect, useEffectEvent, useRef } from "react";
import { historyKeys, placeVersionsQuery, teamKeys, teamStateQuery } from "../../queries";

/**
 * Reads all that the screen shows again.
 * `standing` tells the branch and its newest version; undefined until they are known.
 */
export function useReadAgain(projectId: string, standing: string | undefined): () => Promise<void> {
  const queryClient = useQueryClient();

  async function readAgain() {
    // Whoever waits for the screen does not wait for Railway.
    void read([placeVersionsQuery(projectId).queryKey]);
    await read([...historyKeys(projectId), ...teamKeys(projectId)]);
  }
  const read = (keys: readonly QueryKey[]) =>
    Promise.all(keys.map((queryKey) => queryClient.invalidateQueries({ queryKey })));

  // An assistant moves to another branch and merges without telling Korvel.
  const stood = useRef(standing);
  const lookAtTeam = useEffectEvent(() => {
    const filters = { queryKey: teamStateQuery(projectId).queryKey };
    void queryClient.invalidateQueries(filters, { cancelRefetch: false });
  });
  useEffect(() => {
    if (stood.current !== undefined && standing !== stood.current) lookAtTeam();
    stood.current = standing;
  }, [standing]);
  return readAgain;
}

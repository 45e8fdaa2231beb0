import { useQuery, useQueryClient } from "@tanstack/react-query";
import type { ShareState } from "../../../shared/contract/share";
import { shareStateQuery } from "../../queries";

const NO_LINK: ShareState = { state: "no-link" };

/** The open project's share link, and what its own press has made of it. */
export function useShareState(projectId: string) {
  const queryClient = useQueryClient();
  const { data: shareState = NO_LINK } = useQuery(shareStateQuery(projectId));
  const tell = (state: ShareState) =>
    queryClient.setQueryData(shareStateQuery(projectId).queryKey, state);
  return [shareState, tell] as const;
}

import { useQueryClient } from "@tanstack/react-query";
import { useEffect } from "react";
import { versionsChangedEvent } from "../../../shared/contract/place-versions";
import { subscribe } from "../../core";
import { placesQuery, placeVersionsQuery } from "../../queries";

/** Several screens show what Dev and Live run, and the assistant can send a version at any time. */
export function useSendNews(): void {
  const queryClient = useQueryClient();
  useEffect(
    () =>
      subscribe(versionsChangedEvent, ({ projectId }) => {
        void queryClient.invalidateQueries(placesQuery(projectId));
        void queryClient.invalidateQueries(placeVersionsQuery(projectId));
      }),
    [queryClient],
  );
}

import { useQuery } from "@tanstack/react-query";
import { NOWHERE, type PaneState } from "../../../shared/contract/pane";
import { paneStateQuery } from "../../queries";

/** What the browser pane shows, and what the core knows of the app in it. */
export function usePaneState(): PaneState {
  return useQuery(paneStateQuery).data ?? NOWHERE;
}

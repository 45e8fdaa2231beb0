import { useEffect } from "react";
import {
  type ShareState,
  shareProgressEvent,
  shareStatusChannel,
} from "../../../shared/contract/share";
import { call, follow, subscribe } from "../../core";
import { useProjectState } from "../../projects/use-project-state";

const NO_LINK: ShareState = { state: "no-link" };

/** The open project's share link. */
export function useShareState(projectId: string) {
  const [shareState, setShareState] = useProjectState(projectId, () => NO_LINK);

  useEffect(
    () =>
      follow({
        ask: () => call(shareStatusChannel, { projectId }),
        listen: (tell) =>
          subscribe(shareProgressEvent, (progress) => {
            if (progress.projectId === projectId) tell(progress.state);
          }),
        tell: setShareState,
      }),
    [projectId, setShareState],
  );

  return [shareState, setShareState] as const;
}

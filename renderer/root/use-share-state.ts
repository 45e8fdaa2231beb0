/*
 * Holds one project's share state, which begins as "no-link" and is then filled by the core's
 * answer and its progress events.
 */
import { useEffect } from "react";
import {
  type ShareState,
  shareProgressEvent,
  shareStatusChannel,
} from "../../shared/contract/share";
import { call, subscribe } from "../core";
import { useProjectState } from "./use-project-state";

const NO_LINK: ShareState = { state: "no-link" };

/** The open project's share link. */
export function useShareState(projectId: string) {
  const [shareState, setShareState] = useProjectState(projectId, () => NO_LINK);

  useEffect(() => {
    let isOutdated = false;
    // Subscribed before the question is sent, so no change can fall between the two.
    const unsubscribe = subscribe(shareProgressEvent, (progress) => {
      if (progress.projectId !== projectId) return;
      // An event is newer than the answer still under way, which is dropped from here on.
      isOutdated = true;
      setShareState(progress.state);
    });
    call(shareStatusChannel, { projectId }).then(
      (state) => {
        if (!isOutdated) setShareState(state);
      },
      () => {}, // Without an answer there is no link to tell of.
    );
    return () => {
      isOutdated = true;
      unsubscribe();
    };
  }, [projectId, setShareState]);

  return [shareState, setShareState] as const;
}

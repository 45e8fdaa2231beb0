import { useEffect } from "react";
import { paneFollowChannel } from "../../../shared/contract/pane";
import { call } from "../../core";

/**
 * Has the core look after the project's app, and load it into the pane as soon as it answers. It knows
 * by itself where the apps in its terminals are.
 */
export function useFollowedApp(projectId: string): void {
  useEffect(() => {
    const follow = (followed: string | null) =>
      call(paneFollowChannel, { projectId: followed, address: null }).catch(() => {});
    void follow(projectId);
    return () => void follow(null);
  }, [projectId]);
}

import { useQueryClient } from "@tanstack/react-query";
import { useEffect, useState } from "react";
import type { KorvelProject } from "../../../shared/contract/projects";
import { runInstallDepsChannel } from "../../../shared/contract/run";
import { t } from "../../../shared/texts/lookup";
import { call } from "../../core";
import { scriptsQuery } from "../../queries";
import { bringToScreen } from "../assistant/bring-to-screen";
import { closeSession } from "../assistant/close-session";
import { layoutStore } from "../assistant/layout-store";
import { SESSION_COLS, SESSION_ROWS } from "../assistant/open-session";
import { sessionStore, useSessions, type WindowSession } from "../assistant/session-store";

/** Gets the packages that an app needs, in a terminal where the owner can follow it. */
export function useInstall({ id: projectId, localPath }: KorvelProject) {
  const queryClient = useQueryClient();
  const [isRequested, setRequested] = useState(false);
  // One may be under way from before the page was loaded anew.
  const [setupSession, setSetupSession] = useState<Pick<WindowSession, "id" | "projectId"> | null>(
    () => sessionStore.getState().sessions.findLast(({ isInstall }) => isInstall) ?? null,
  );
  const isSettingUp = useSessions(({ sessions }) =>
    sessions.some(({ id, status }) => id === setupSession?.id && status === "running"),
  );

  useEffect(() => {
    if (!setupSession || isSettingUp) return;
    const { sessions } = sessionStore.getState();
    const { id: setupId, projectId } = setupSession;
    const isDone = sessions.some(({ id, exitCode }) => id === setupId && exitCode === 0);
    if (isDone) {
      // What they printed is of use only until it went well, and stands where assistants are started.
      const installs = sessions.filter((one) => one.isInstall && one.projectId === projectId);
      for (const { id } of installs) closeSession(id);
    }
    // Over only once it is known whether anything is still missing.
    const again = queryClient.invalidateQueries(scriptsQuery(projectId));
    void again.then(() => setSetupSession(null));
  }, [queryClient, setupSession, isSettingUp]);

  async function install(): Promise<void> {
    setRequested(true);
    try {
      const { session } = await call(runInstallDepsChannel, {
        projectId,
        cols: SESSION_COLS,
        rows: SESSION_ROWS,
      });
      sessionStore.getState().addSession({
        id: session.id,
        projectId,
        cwd: localPath,
        title: t("screens-main.home.setupTitle"),
        startedAt: session.createdAt,
        isInstall: true,
      });
      layoutStore.getState().addPane(session.id);
      bringToScreen(session.id);
      setSetupSession({ id: session.id, projectId });
    } finally {
      setRequested(false);
    }
  }

  return {
    install,
    /** In whichever project: two at once would disturb each other. */
    isInstalling: isRequested || setupSession !== null,
    isSettingUpHere: setupSession?.projectId === projectId,
  };
}

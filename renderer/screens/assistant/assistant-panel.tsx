/*
 * Shows the assistant's side of one project: a heading with the last asked command and a status
 * pill, then either the launcher or the terminals, and a button for one more session. Whether the
 * project has sessions decides between launcher and workspace. Launcher and button start sessions
 * through the same mutation, so one pending start disables both and a failure from either appears
 * in the same notice. Commands arrive as events and are folded into the mark that feeds both the
 * badge and the text for screen readers.
 */
import { useMutation } from "@tanstack/react-query";
import { useEffect, useState } from "react";
import { assistantAskedEvent } from "../../../shared/contract/assistant";
import type { KorvelProject } from "../../../shared/contract/projects";
import type { AgentName } from "../../../shared/contract/terminals";
import { t } from "../../../shared/texts/lookup";
import { subscribe } from "../../core";
import { Button } from "../../widgets/button";
import { Unseen } from "../../widgets/unseen";
import { AskedBadge } from "./asked-badge";
import { type AskedMark, describeMark, markAfterAsk } from "./asked-mark";
import styles from "./assistant-panel.module.css";
import { AssistantPill } from "./assistant-pill";
import { Launcher } from "./launcher";
import { Notice } from "./notice";
import { openSession } from "./open-session";
import { SessionWorkspace } from "./session-workspace";
import { useTerminalSessions } from "./use-terminal-sessions";

type Props = { project: Pick<KorvelProject, "id" | "localPath"> };

/** The side panel: the owner's assistant for the open project. */
export function AssistantPanel({ project }: Props) {
  // Nothing that was said about one project is left when another opens.
  return <ProjectAssistant key={project.id} project={project} />;
}

/**
 * Holds the state that belongs to one project, the mark and the outcome of the last start. It has
 * to sit below the keyed element, because a change of key remounts only what is under it.
 */
function ProjectAssistant({ project: { id: projectId, localPath: cwd } }: Props) {
  const { sessions } = useTerminalSessions(projectId);
  const opening = useMutation({
    // The assistant may be left out: mutate() without an argument, as the button at the foot calls
    // it, opens a plain shell.
    mutationFn: (assistant?: AgentName) => openSession({ projectId, cwd, assistant }),
  });
  // Null until the first command arrives, and until then neither the badge nor its words are
  // rendered.
  const [mark, setMark] = useState<AskedMark | null>(null);

  // What subscribe returns is handed to React as the cleanup. The updater gets the current mark
  // from React, so the effect can run once and still count on; reading mark from the closure would
  // see null each time.
  useEffect(
    () =>
      subscribe(assistantAskedEvent, ({ command }) =>
        setMark((current) => markAfterAsk(current, command)),
      ),
    [],
  );

  return (
    <div className={styles.panel}>
      <div className={styles.heading}>
        <div className={styles.name}>
          <h2>{t("home.assistant.heading")}</h2>
          {mark && <AskedBadge mark={mark} />}
          {/* There before the first words, or they would not be read out. */}
          <div aria-live="polite">
            <Unseen>{mark && describeMark(mark)}</Unseen>
          </div>
        </div>
        <AssistantPill projectId={projectId} />
      </div>
      {opening.error && (
        <Notice role="alert" dismissLabel={t("home.assistant.dismiss")} onDismiss={opening.reset}>
          {opening.error.message}
        </Notice>
      )}
      {sessions.length === 0 ? (
        <Launcher isStarting={opening.isPending} onStart={opening.mutate} />
      ) : (
        <SessionWorkspace projectId={projectId} cwd={cwd} />
      )}
      <div className={styles.foot}>
        <Button
          variant={sessions.length === 0 ? "secondary" : "quiet"}
          size="small"
          icon="plus"
          disabled={opening.isPending}
          onClick={() => opening.mutate()}
        >
          {t("home.assistant.newSession")}
        </Button>
      </div>
    </div>
  );
}

/*
 * Draws the tabs and terminals of one project and keeps three things in step: the active session,
 * the focused column and the keyboard focus. Sessions and their recent order come from the session
 * store, columns from the layout store. A pressed tab sets the active session and then focuses its
 * terminal; focus that lands in a terminal by any other way is noted back into both stores. Below
 * the terminals stands how the described session ended, with a button for a failed install.
 */
import { useMutation } from "@tanstack/react-query";
import { type FocusEvent, type KeyboardEvent, useEffect, useEffectEvent, useRef } from "react";
import { t } from "../../../shared/texts/lookup";
import { placeOfTheOwner } from "../../widgets/use-kept-focus";
import { closeSession } from "./close-session";
import { FixButton } from "./fix-button";
import { layoutStore, scopeColumns, useLayout } from "./layout-store";
import { noteOpenStore, useNoteOpen } from "./note-open-store";
import { Notice } from "./notice";
import { openSession } from "./open-session";
import { endingOf, sessionEndedNote, sessionStatusLabel } from "./session-ending";
import { latestOf, sessionStore, useSessions } from "./session-store";
import { SessionTabs } from "./session-tabs";
import styles from "./session-workspace.module.css";
import { TerminalView } from "./terminal/terminal-view";
import { useTerminalSessions } from "./use-terminal-sessions";

/** The terminals of the open project, up to four side by side. */
export function SessionWorkspace({ projectId, cwd }: { projectId: string; cwd: string }) {
  const { sessions, active } = useTerminalSessions(projectId);
  const recentIds = useSessions((state) => state.recentIds);
  const { columns: allColumns, focusedColumn } = useLayout((state) => state);
  const trouble = useNoteOpen((state) => state.trouble);
  const opening = useMutation({
    mutationFn: () => openSession({ projectId, cwd }),
  });
  const workspace = useRef<HTMLDivElement>(null);

  // Each column shows one of its sessions: the one latest on screen, or else its first. With
  // recentIds b, x, a, a column of a and b shows b.
  const columns = scopeColumns(allColumns, new Set(sessions.map(({ id }) => id))).map((column) => ({
    ...column,
    shownId: latestOf(column.ids, recentIds),
  }));
  const focusedId = columns.find(({ index }) => index === focusedColumn)?.shownId;
  // The ending told below belongs to the focused column, and to the active session only when that
  // column shows none.
  const described = sessions.find(({ id }) => id === focusedId) ?? active;
  const ending = described ? endingOf(described) : "running";

  // It is about a note of the project that was open then.
  useEffect(() => () => noteOpenStore.getState().troubleSeen(), []);

  const activeId = active?.id;
  // As an effect event it reads the latest render without being a dependency, so the effect runs
  // when the active session changes and not at each redraw.
  const bringToFront = useEffectEvent((sessionId: string) => {
    currentTab()?.scrollIntoView({ block: "nearest" });
    if (!isOwnerElsewhere(workspace.current)) focusTerminal(sessionId);
  });
  useEffect(() => {
    if (activeId) bringToFront(activeId);
  }, [activeId]);

  function currentTab() {
    return workspace.current?.querySelector<HTMLElement>("button[aria-current=true]");
  }

  function focusTerminal(sessionId: string) {
    // The textarea is where xterm takes its keys, so focusing it is what lets the owner type.
    const keys = `[data-session="${sessionId}"] textarea`;
    workspace.current?.querySelector<HTMLElement>(keys)?.focus();
  }

  function select(sessionId: string) {
    sessionStore.getState().setActive(sessionId);
    // Needed besides the effect: a press on the tab that is already current changes no activeId,
    // so the effect would not bring the focus back.
    focusTerminal(sessionId);
  }

  function openBeside(sessionId: string) {
    const { columns: before, splitRight } = layoutStore.getState();
    splitRight(sessionId);
    // Compared by identity: if the split left the same columns in the store, the selection stays
    // as it was too.
    if (layoutStore.getState().columns !== before) select(sessionId);
  }

  // When the active session itself is closed, focus goes to the surrounding aside.
  // isOwnerElsewhere counts that as here, so the terminal that becomes active next may take the
  // focus.
  function close(sessionId: string) {
    // The pressed button goes with its tab, and the owner types on.
    if (activeId && activeId !== sessionId) focusTerminal(activeId);
    else workspace.current?.closest("aside")?.focus();
    closeSession(sessionId);
  }

  /** Where the owner types is what the tabs and the next request to the assistant go by. */
  function noteFocus({ target }: FocusEvent) {
    // React's focus events bubble, so one handler on the columns hears of all terminals; the
    // nearest data-session tells which one it was.
    const sessionId = target.closest<HTMLElement>("[data-session]")?.dataset.session;
    const column = columns.find(({ ids }) => sessionId !== undefined && ids.includes(sessionId));
    if (!sessionId || !column) return;
    layoutStore.getState().focusColumn(column.index);
    // Setting the latest session again would only build a new recentIds array and redraw its
    // readers.
    if (sessionId !== recentIds[0]) sessionStore.getState().setActive(sessionId);
  }

  function leaveTerminal({ key, ctrlKey }: KeyboardEvent) {
    // Tab alone stays with the terminal, whose programs use it. Ctrl+Tab is the way out by
    // keyboard, to the current tab.
    if (key !== "Tab" || !ctrlKey) return;
    currentTab()?.focus();
  }

  return (
    <div ref={workspace} className={styles.workspace}>
      {opening.error && (
        <Notice
          role="alert"
          dismissLabel={t("components.common.dismiss")}
          onDismiss={opening.reset}
        >
          {opening.error.message}
        </Notice>
      )}
      {trouble && (
        <Notice
          role="status"
          dismissLabel={t("components.common.dismiss")}
          onDismiss={() => noteOpenStore.getState().troubleSeen()}
        >
          {trouble.sentence}
        </Notice>
      )}
      <div className={styles.terminals}>
        <SessionTabs
          sessions={sessions}
          activeId={activeId}
          onSelect={select}
          onOpenBeside={openBeside}
          onNewSession={() => opening.mutate()}
          isOpening={opening.isPending}
          onCloseSession={close}
        />
        {/* biome-ignore lint/a11y/noStaticElementInteractions: it hears of what it holds. */}
        <div className={styles.columns} onFocus={noteFocus} onKeyDown={leaveTerminal}>
          {/* In the order of the tabs, so that a terminal stays as it is when its column changes. */}
          {sessions.map((session) => {
            // A session in no column gives -1, finds no column and is not drawn. This is the
            // position among the columns drawn here, passed on counted from 1, whereas focusColumn
            // takes the column's own index.
            const place = columns.findIndex(({ ids }) => ids.includes(session.id));
            const column = columns[place];
            if (!column) return null;
            return (
              <TerminalView
                key={session.id}
                sessionId={session.id}
                visible={session.id === column.shownId}
                column={place + 1}
                endedNote={sessionEndedNote(endingOf(session), session.exitCode)}
              />
            );
          })}
        </div>
        {described && ending !== "running" && (
          <p
            role="status"
            className={ending === "closed-normally" ? styles.quiet : styles.attention}
          >
            {sessionStatusLabel(ending, described.exitCode)}
          </p>
        )}
        {described?.isInstall && ending === "stopped-with-error" && (
          <div className={styles.fix}>
            <FixButton
              key={described.id}
              project={{ id: projectId, localPath: cwd }}
              request={t("home.request.fix.packages", { code: described.exitCode ?? 0 })}
            />
          </div>
        )}
      </div>
    </div>
  );
}

/** At work in another part of the window, where a terminal must not take the keys away. */
function isOwnerElsewhere(workspace: HTMLElement | null): boolean {
  // The body stands for no particular place, so a terminal may take the focus then. Without a
  // workspace, any other place counts as elsewhere.
  const place = placeOfTheOwner();
  return place !== document.body && !workspace?.closest("aside")?.contains(place);
}

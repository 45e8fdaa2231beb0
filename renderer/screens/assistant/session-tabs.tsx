import { useRef } from "react";
import { joinTexts, t } from "../../../shared/texts/lookup";
import { endingOf, sessionTabSuffix } from "./session-ending";
import type { WindowSession } from "./session-store";
import styles from "./session-tabs.module.css";

/** As quickly as a double click, nobody can have aimed at what has just moved under the pointer. */
const AIMED_MS = 500;

type Control = { mark: string; name: string; hint: string };

/** The words of a tab. Its controls are named after the session, so that they can be told apart by ear. */
function sessionTab({ title, suffix }: { title: string; suffix: string | null }) {
  return {
    face: joinTexts([title, suffix]),
    sideBySide: {
      mark: "⇄",
      name: t("components.session.sideBySideName", { title }),
      hint: t("components.session.sideBySideHint"),
    },
    close: {
      mark: "×",
      name: t("components.session.closeName", { title }),
      hint: t("components.session.closeHint"),
    },
  };
}

type Props = {
  sessions: WindowSession[];
  activeId: string | undefined;
  onSelect: (sessionId: string) => void;
  onOpenBeside: (sessionId: string) => void;
  onNewSession: () => void;
  /** A new one is on its way. */
  isOpening: boolean;
  onCloseSession: (sessionId: string) => void;
};

export function SessionTabs({
  sessions,
  activeId,
  onSelect,
  onOpenBeside,
  onNewSession,
  isOpening,
  onCloseSession,
}: Props) {
  const lastClosedAt = useRef(Number.NEGATIVE_INFINITY);

  /** The other tabs move up, and a second press would end what runs in the next one. */
  function close(sessionId: string, pressedAt: number) {
    if (pressedAt - lastClosedAt.current < AIMED_MS) return;
    onCloseSession(sessionId);
    lastClosedAt.current = performance.now();
  }

  return (
    <div className={styles.bar}>
      <ul className={styles.tabs}>
        {sessions.map((session) => {
          const { id, title } = session;
          const tab = sessionTab({ title, suffix: sessionTabSuffix(endingOf(session)) });
          return (
            <li key={id} className={styles.tab} data-current={id === activeId}>
              <button
                type="button"
                className={styles.face}
                aria-current={id === activeId}
                onClick={() => onSelect(id)}
              >
                {tab.face}
              </button>
              <TabAction control={tab.sideBySide} onPress={() => onOpenBeside(id)} />
              <TabAction control={tab.close} onPress={(at) => close(id, at)} />
            </li>
          );
        })}
      </ul>
      <button type="button" className={styles.open} disabled={isOpening} onClick={onNewSession}>
        {t("components.session.new")}
      </button>
    </div>
  );
}

function TabAction({ control, onPress }: { control: Control; onPress: (at: number) => void }) {
  return (
    <button
      type="button"
      className={styles.action}
      aria-label={control.name}
      title={control.hint}
      onClick={({ timeStamp }) => onPress(timeStamp)}
    >
      {control.mark}
    </button>
  );
}

/*
 * Shows the one step that is due: its icon, its words, a problem if there is one, and its buttons.
 * The step comes ready from the caller, and a press goes back up through `onPress` by its name.
 * While a press is under way all the buttons are off, and the one that was pressed turns a sync
 * icon.
 */
import type { ReactNode } from "react";
import { t } from "../../../../shared/texts/lookup";
import { Button } from "../../../widgets/button";
import { Icon } from "../../../widgets/icon";
import type { IconName } from "../../../widgets/icon-paths";
import type { NextStep, TeamPress } from "./next-step";
import styles from "./next-step-box.module.css";

/**
 * A press without an entry, such as "abort-merge", simply gets a button without an icon.
 */
const BUTTON_ICON: Partial<Record<TeamPress, IconName>> = {
  "create-pr": "pr",
  "open-github": "ext",
  merge: "merge",
  "new-branch": "plus",
  "bring-main-in": "down",
  "put-on-github": "up",
  "connect-github": "plug",
};

type Props = {
  step: NextStep;
  problem: string | undefined;
  /** What the last press did, or who can help with the problem. */
  children: ReactNode;
  /** Something else on the screen is to be done first. */
  canWait: boolean;
  /** The press that is under way. */
  running: TeamPress | null;
  onPress: (press: TeamPress) => void;
};

export function NextStepBox({ step, problem, children, canWait, running, onPress }: Props) {
  // A step may have one primary action at most, since its button's key is the fixed word "primary"
  // and two would clash. `canWait` only makes that button look calmer; it can still be pressed.
  const { icon, say, small, actions } = step;
  return (
    <div className={styles.box}>
      <Icon name={icon} size={18} isTurning={icon === "sync"} />
      <div className={styles.words}>
        <strong>{say}</strong>
        {small && <p>{small}</p>}
        {problem && (
          <p role="alert" className={styles.problem}>
            {problem}
          </p>
        )}
        {children}
      </div>
      {actions.length > 0 && (
        <div className={styles.actions}>
          {actions.map(({ action, label, primary }) => (
            <Button
              // The next step takes the place of the one before, and the focus with it.
              key={primary ? "primary" : action}
              variant={primary ? (canWait ? "calm" : "primary") : "secondary"}
              size="small"
              icon={action === running ? undefined : BUTTON_ICON[action]}
              disabled={running !== null}
              onClick={() => onPress(action)}
            >
              {action === running && <Icon name="sync" isTurning />}
              {label}
            </Button>
          ))}
        </div>
      )}
    </div>
  );
}

/**
 * The path is the key of each row, so a file should be listed once.
 */
export function ConflictFiles({ files }: { files: readonly string[] }) {
  return (
    <ul className={styles.files} aria-label={t("screens-more.team.conflictFiles")}>
      {files.map((file) => (
        <li key={file}>
          <code>~ {file}</code>
        </li>
      ))}
    </ul>
  );
}

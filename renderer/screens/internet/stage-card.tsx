/*
 * Draws the card of one stage: a head with the button to open it, a row for the version there, a
 * chip for the app, and room for what the caller adds. It keeps no state and decides little
 * itself, since tones, words and the reason for a disabled button come in as props. Parts with
 * nothing to show are left out.
 */
import { type ReactNode, useId } from "react";
import { t } from "../../../shared/texts/lookup";
import { Button } from "../../widgets/button";
import { Dot } from "../../widgets/dot";
import { Icon } from "../../widgets/icon";
import type { IconName } from "../../widgets/icon-paths";
import type { Press, Sign } from "./place-state";
import styles from "./stage-card.module.css";

type Props = {
  name: string;
  /** Who sees the app there. */
  who: string;
  icon: IconName;
  /**
   * Colours the dot beside the version, and its tone "asleep" marks the whole card.
   */
  sign: Sign;
  /** The title of the version there, and the line under it. */
  title: string | null;
  /**
   * The version row goes only when this and the title are both null. An undefined line without a
   * title would leave an empty row.
   */
  line: ReactNode;
  /**
   * Stands apart from sign: the chip shows the label, and the longer says appears on hover.
   */
  app: Sign & { label: string };
  /**
   * A whyOff of null means that the button works. Any text disables it and serves as both hover
   * title and spoken description.
   */
  open: Press;
  onOpen: () => void;
  mark?: ReactNode;
  /** What brings a version there. */
  children?: ReactNode;
};

/** One stage of the app's way: what is there, how it does, and the ways to see it. */
export function StageCard(props: Props) {
  const { name, who, icon, sign, title, line, app, open, onOpen, mark, children } = props;
  // Several cards can be on one page, so each needs its own id for the hidden reason.
  const whyOffId = useId();
  // Compares translated text, so the label has to come from the same lookup in the same language.
  // On a match the button shows only an icon, and ariaLabel still names it; any other label is
  // written out.
  const isOpenButton = open.label === t("screens-main.card.open");
  return (
    <section className={styles.card} data-asleep={sign.tone === "asleep"} aria-label={name}>
      <header className={styles.head}>
        <span className={styles.tile} data-lit={icon === "cube"}>
          <Icon name={icon} size={20} />
        </span>
        <div>
          <h3>{name}</h3>
          <p>{who}</p>
        </div>
        <span title={open.whyOff ?? open.label}>
          <Button
            size="small"
            icon={isOpenButton ? "ext" : undefined}
            disabled={open.whyOff !== null}
            onClick={onOpen}
            ariaLabel={t("screens-main.oti.buttonName", { label: open.label, name })}
            ariaDescribedBy={open.whyOff === null ? undefined : whyOffId}
          >
            {isOpenButton ? null : open.label}
          </Button>
        </span>
        <span id={whyOffId} hidden>
          {open.whyOff}
        </span>
      </header>
      {(title ?? line) !== null && (
        <div className={styles.holds}>
          <span className={styles.sign} role="img" aria-label={sign.says} title={sign.says}>
            <Dot tone={sign.tone} />
          </span>
          <div>
            {title !== null && (
              <p className={styles.title} title={title}>
                {title}
              </p>
            )}
            <p className={title === null ? styles.alone : styles.line}>{line}</p>
          </div>
        </div>
      )}
      <div className={styles.facts}>
        <span className={styles.chip} title={app.says}>
          <Dot tone={app.tone} size={7} />
          {app.label}
        </span>
        {mark}
      </div>
      {children && <div className={styles.send}>{children}</div>}
    </section>
  );
}

import type { RefObject } from "react";
import { t } from "../../shared/texts/lookup";
import type { LiveLinkMark } from "../screens/internet/live-link-mark";
import { Icon } from "../widgets/icon";
import { moveInTabs } from "../widgets/move-in-tabs";
import { Unseen } from "../widgets/unseen";
import type { Arrangement } from "./arrange-single-line";
import { LiveMarkBadge } from "./live-mark-badge";
import styles from "./section-tabs.module.css";
import { type SectionKey, sections } from "./sections";

type Props = {
  active: SectionKey;
  onSelect: (section: SectionKey) => void;
  liveLink?: LiveLinkMark | null;
  /** How much room the single line has for them; without it they have a row of their own. */
  arrangement?: Arrangement;
  listRef?: RefObject<HTMLDivElement | null>;
};

export function SectionTabs({ active, onSelect, liveLink = null, arrangement, listRef }: Props) {
  const asPictures = arrangement === "narrow" || arrangement === "tight";

  return (
    <div
      ref={listRef}
      role="tablist"
      aria-label={t("components.top.sections")}
      onKeyDown={moveInTabs}
      className={`${styles.tabs} ${arrangement ? styles.line : styles.row} ${asPictures ? styles.pictures : ""}`}
    >
      {sections().map(({ key, icon, label }) => {
        const isActive = key === active;
        const isOnlyPicture = asPictures && !isActive;
        return (
          <button
            key={key}
            type="button"
            role="tab"
            aria-selected={isActive}
            tabIndex={isActive ? 0 : -1}
            className={styles.tab}
            title={isOnlyPicture ? label : undefined}
            onClick={() => onSelect(key)}
          >
            {asPictures && <Icon name={icon} size={15} />}
            {isOnlyPicture ? <Unseen>{label}</Unseen> : label}
            {key === "internet" && liveLink && (
              <LiveMarkBadge mark={liveLink} compact={asPictures} />
            )}
          </button>
        );
      })}
    </div>
  );
}

import type { ReactNode, RefObject } from "react";
import { t } from "../../shared/texts/lookup";
import {
  ACTION_ICONS,
  type ActionKey,
  type HeaderActions,
  shortActionLabel,
  tightIcon,
} from "../screens/home/app-actions";
import type { StatusPill } from "../screens/home/use-status-pill";
import type { LiveLinkMark } from "../screens/internet/live-link-mark";
import { Button } from "../widgets/button";
import { Mark } from "../widgets/logo";
import { ARRANGEMENTS, type Arrangement, singleLineActions } from "./arrange-single-line";
import type { RowData } from "./full-row";
import { LinePill, LongestPill } from "./line-pill";
import { MoreMenu } from "./more-menu";
import { ProjectChooser } from "./project-chooser";
import { SectionTabs } from "./section-tabs";
import { type SectionKey, sections } from "./sections";
import { TitleBar } from "./title-bar";
import styles from "./top-bar.module.css";
import { useArrangement } from "./use-arrangement";

/** What the full top shows under its first row. */
export type LineData = {
  section: SectionKey;
  onSection: (section: SectionKey) => void;
  liveLink: LiveLinkMark | null;
  pill: StatusPill | null;
  statusDetail: ReactNode;
  actions: HeaderActions;
  onAction: (action: ActionKey) => void;
  primaryBlocked: boolean;
};

const CHOOSER_WIDTH: Record<Arrangement, [least: number, greatest: number]> = {
  wide: [112, 240],
  narrow: [44, 180],
  tight: [30, 180],
};

type Props = RowData & { line: LineData; pillRef: RefObject<HTMLButtonElement | null> };

export function SingleLine({ line, pillRef, ...row }: Props) {
  const { level, rowRef, lastRef, tabsRef } = useArrangement(contentKey(line));
  const arrangement = ARRANGEMENTS[level];
  const { secondary, primary, menu } = singleLineActions(line.actions, level > 0);

  return (
    <TitleBar rowRef={rowRef} gap={level === 0 ? 12 : 8} arrangement={arrangement}>
      {row.foldButton}
      <span title="Korvel">
        <Mark />
      </span>
      {row.projects.length > 0 && (
        <ProjectChooser
          projects={row.projects}
          activeId={row.activeId}
          onSelect={row.onSelect}
          width={CHOOSER_WIDTH[arrangement]}
        />
      )}
      {line.pill && (
        <span className={styles.state}>
          {level === 0 && <LongestPill />}
          <LinePill pill={line.pill} narrow={level > 0} buttonRef={pillRef} />
        </span>
      )}
      <span className={styles.divider} />
      <SectionTabs
        active={line.section}
        onSelect={line.onSection}
        liveLink={line.liveLink}
        arrangement={arrangement}
        listRef={tabsRef}
      />
      <span className={styles.spacer} />
      {secondary.map(({ action, label }) => (
        <Button
          key={action}
          size="small"
          icon={ACTION_ICONS[action]}
          title={label}
          onClick={() => line.onAction(action)}
        >
          {shortActionLabel(action)}
        </Button>
      ))}
      {primary && <PrimaryAction {...line} {...primary} isTight={level === 2} />}
      <MoreMenu items={menu} onAction={line.onAction} onAdd={row.onAdd} />
      <div ref={lastRef} className={styles.last}>
        <Button
          variant="quiet"
          icon="gear"
          ariaLabel={t("components.common.settings")}
          title={t("components.common.settings")}
          onClick={row.onOpenSettings}
        />
      </div>
    </TitleBar>
  );
}

type PrimaryActionProps = Pick<LineData, "onAction" | "primaryBlocked"> & {
  action: ActionKey;
  label: string;
  isTight: boolean;
};

function PrimaryAction({ action, label, isTight, onAction, primaryBlocked }: PrimaryActionProps) {
  const short = shortActionLabel(action);
  return (
    <Button
      variant="primary"
      size="small"
      icon={isTight ? tightIcon(action) : ACTION_ICONS[action]}
      ariaLabel={isTight ? short : undefined}
      title={isTight ? short : label}
      blocked={primaryBlocked}
      onClick={() => onAction(action)}
    >
      {isTight ? null : short}
    </Button>
  );
}

/** All that can change how much room the line needs. */
function contentKey({ pill, actions, liveLink }: LineData): string {
  return [
    pill?.text ?? "",
    ...sections().map(({ label }) => label),
    ...actions.secondary.map(({ label }) => label),
    actions.primary?.label ?? "",
    liveLink?.short ?? "",
  ].join("|");
}

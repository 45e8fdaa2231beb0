import type { PaneTab } from "../../../shared/contract/pane";
import { t } from "../../../shared/texts/lookup";
import { returnFocus } from "../../widgets/auto-focus";
import { Button } from "../../widgets/button";
import { Dot } from "../../widgets/dot";
import { Icon } from "../../widgets/icon";
import { moveInTabs } from "../../widgets/move-in-tabs";
import { Spinner } from "../../widgets/spinner";
import { tabLabel } from "./tab-label";
import styles from "./tab-strip.module.css";

type Props = {
  tabs: PaneTab[];
  activeTab: string | null;
  onSelect: (id: string) => void;
  onClose: (id: string) => void;
  onNew: () => void;
};

export function TabStrip({ tabs, activeTab, onSelect, onClose, onNew }: Props) {
  return (
    <div className={styles.strip}>
      <div
        role="tablist"
        aria-label={t("components.browser.tabsLabel")}
        className={styles.tabs}
        onKeyDown={moveInTabs}
      >
        {tabs.map((tab) => {
          const { id, address, app } = tab;
          const label = tabLabel(tab);
          return (
            <div
              key={id}
              ref={returnFocus}
              role="presentation"
              className={styles.tab}
              data-active={id === activeTab}
            >
              <button
                type="button"
                role="tab"
                aria-selected={id === activeTab}
                tabIndex={id === activeTab ? 0 : -1}
                className={styles.name}
                title={address === "" ? label : `${label} — ${address}`}
                onClick={() => onSelect(id)}
              >
                <TabMark {...tab} />
                <span className={styles.label}>{label}</span>
              </button>
              {!app && (
                <button
                  type="button"
                  className={styles.close}
                  aria-label={t("components.browser.closeTab", { label })}
                  onClick={() => onClose(id)}
                >
                  <Icon name="close" size={12} />
                </button>
              )}
            </div>
          );
        })}
      </div>
      <Button
        variant="quiet"
        icon="plus"
        ariaLabel={t("components.browser.openNewTab")}
        title={t("components.browser.newTab")}
        onClick={onNew}
      />
    </div>
  );
}

function TabMark({ loading, app, hasPage }: PaneTab) {
  if (loading) return <Spinner />;
  if (app) return <Dot tone={hasPage ? "good" : "muted"} size={7} />;
  return <Icon name="globe" size={13} />;
}

import { type KeyboardEvent, type ReactNode, useSyncExternalStore } from "react";
import { t } from "../../shared/texts/lookup";
import { useWidthDrag } from "../widgets/use-width-drag";
import { clampPanel, DEFAULT_PANEL, MIN_PANEL, PANEL_STEP, widestPanel } from "./panel-width";
import styles from "./shell.module.css";

type Props = {
  top: ReactNode;
  header?: ReactNode;
  tabs?: ReactNode;
  main: ReactNode;
  side: ReactNode;
  panelWidth: number;
  onPanelWidth: (width: number) => void;
};

/** The window while a project is open. */
export function Shell({ top, header, tabs, main, side, panelWidth, onPanelWidth }: Props) {
  const windowWidth = useSyncExternalStore(onWindowResize, () => window.innerWidth);
  const width = clampPanel(panelWidth, windowWidth);
  const { dragged, handle } = useWidthDrag({
    width,
    edge: "left",
    clamp: (next) => clampPanel(next, windowWidth),
    onChange: onPanelWidth,
  });
  const drawnWidth = dragged ?? width;

  function change(next: number) {
    if (next !== drawnWidth) onPanelWidth(next);
  }

  function moveByKey(event: KeyboardEvent) {
    const step = { ArrowLeft: PANEL_STEP, ArrowRight: -PANEL_STEP }[event.key];
    if (!step) return;
    event.preventDefault();
    change(clampPanel(drawnWidth + step, windowWidth));
  }

  return (
    <div className={`${styles.shell} ${dragged === null ? "" : styles.dragging}`}>
      <header className={styles.head}>
        {top}
        {header}
        {tabs}
      </header>
      <div className={styles.body}>
        <main tabIndex={-1} className={styles.main}>
          {main}
        </main>
        {/* biome-ignore lint/a11y/useSemanticElements: a rule cannot be moved. */}
        <div
          role="separator"
          tabIndex={0}
          aria-orientation="vertical"
          aria-label={t("components.shell.panelLabel")}
          aria-valuenow={Math.round(drawnWidth)}
          aria-valuemin={MIN_PANEL}
          aria-valuemax={Math.round(widestPanel(windowWidth))}
          className={styles.separator}
          onKeyDown={moveByKey}
          onDoubleClick={() => change(DEFAULT_PANEL)}
          {...handle}
        />
        <aside tabIndex={-1} className={styles.side} style={{ width: drawnWidth }}>
          {side}
        </aside>
      </div>
    </div>
  );
}

function onWindowResize(hear: () => void) {
  window.addEventListener("resize", hear);
  return () => window.removeEventListener("resize", hear);
}

/*
 * Draws the checklist beside the app: a header with progress, the steps, and sometimes an install
 * button at the foot. The steps and counts arrive ready in home.checklist, and actionOf adds the
 * control that belongs to a step. Steps are drawn only up to the first whose words are not known
 * yet, so the list grows downwards as answers come in.
 */
import type { ReactNode } from "react";
import type { KorvelProject } from "../../../shared/contract/projects";
import { t } from "../../../shared/texts/lookup";
import { Button } from "../../widgets/button";
import { useKeptHeight } from "../../widgets/use-kept-height";
import { PatternCheckFailed } from "../pattern/pattern-check-failed";
import { PatternPanel } from "../pattern/pattern-panel";
import { InstallButton } from "../preview/install-button";
import { AskForPurpose } from "./ask-for-purpose";
import { type ChecklistStep, progressSummary } from "./checklist";
import styles from "./checklist-column.module.css";
import { ChecklistItem } from "./checklist-item";
import { ComputerSetupControl } from "./computer/computer-setup-control";
import type { HomeData } from "./use-home-data";

type Props = {
  project: KorvelProject;
  home: HomeData;
  hasFocus: boolean;
  onHide: () => void;
};

export function ChecklistColumn({ project, home, hasFocus, onHide }: Props) {
  const { steps, done, isCounted, total, openIndex } = home.checklist;
  const { pattern, computer, install, isFolderGone } = home;

  // The index of the first step without its words, or -1 when all have them. With words for steps
  // 0 and 1 only, it is 2 and three steps are drawn, the last still waiting.
  const untold = steps.findIndex(({ isTold }) => !isTold);
  // More words of a step would push away those below it.
  const drawn = untold < 0 ? steps : steps.slice(0, untold + 1);
  // True once the open step has its words: with untold at 2, an openIndex of 1 gives true and 2
  // gives false.
  const isNextTold = untold < 0 || untold > openIndex;
  // The key holds the project's id, so projects do not share a height.
  const column = useKeptHeight<HTMLElement>(`checklist.${project.id}`, isNextTold);

  // The computer step may already offer to install packages; the button at the foot is then left
  // out, so that it is not offered twice.
  const offersPackages = computer.card.button?.action === "install-packages";

  // The control under a step, or nothing. A step that is not the open one passes canWait to the
  // pattern controls.
  function actionOf(
    key: ChecklistStep["key"],
    status: ChecklistStep["status"],
    isNext: boolean,
  ): ReactNode {
    // Shown in every status, unlike the others.
    if (key === "computer") return <ComputerSetupControl {...computer} />;
    // The pattern is either a report or the Error that stopped the check, and may be missing. In
    // the last case the code runs on to canAsk, which is false for this key.
    if (key === "pattern" && pattern && status !== "done") {
      return pattern instanceof Error ? (
        <PatternCheckFailed project={project} error={pattern} canWait={!isNext} />
      ) : (
        <PatternPanel project={project} report={pattern} canWait={!isNext} />
      );
    }
    // Not offered once the folder is gone, as the request is about writing a file in it.
    const canAsk = key === "purpose" && status === "todo" && !isFolderGone;
    return canAsk && <AskForPurpose project={project} />;
  }

  // The bar fills by done out of total, so 2 of 5 is 40%. Numbers start at 1, and "last" means the
  // last step drawn, even if more will follow.
  return (
    <section ref={column} className={styles.column}>
      <header className={styles.head}>
        <h2 className={styles.title}>{t("screens-main.home.checklist.title")}</h2>
        <Button variant="quiet" autoFocus={hasFocus} onClick={onHide}>
          {t("screens-main.home.checklist.hide")}
        </Button>
        <p className={styles.progress} data-counted={isCounted}>
          {/* They keep their room, or the bar would change. */}
          {progressSummary(isCounted ? done : 1, total)}
        </p>
        <div className={styles.bar} aria-hidden="true">
          <span style={{ width: `${(100 * done) / total}%` }} />
        </div>
      </header>
      <ol className={styles.steps}>
        {drawn.map(({ key, ...step }, index) => (
          <ChecklistItem
            key={key}
            {...step}
            number={index + 1}
            open={index === openIndex}
            last={index === drawn.length - 1}
            action={actionOf(key, step.status, index === openIndex)}
            // How a setup ends, but not each megabyte of it.
            isNews={key === "computer" && computer.card.progressPercent === null}
            hasLongDetail={key === "computer" || key === "pattern"}
          />
        ))}
      </ol>
      {install && !offersPackages && (
        <div className={styles.foot}>
          <InstallButton {...install} />
        </div>
      )}
    </section>
  );
}

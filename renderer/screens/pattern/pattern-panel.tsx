import type { PatternReport } from "../../../shared/contract/pattern";
import type { KorvelProject } from "../../../shared/contract/projects";
import { t } from "../../../shared/texts/lookup";
import { Icon } from "../../widgets/icon";
import { Unseen } from "../../widgets/unseen";
import { useAskAssistant } from "../assistant/ask-assistant";
import { AskButton } from "../assistant/ask-button";
import styles from "./pattern-panel.module.css";
import { adaptRequest } from "./pattern-requests";

type Props = {
  project: KorvelProject;
  report: PatternReport;
  /** Whether something else is to be done first. */
  canWait?: boolean;
};

/** How the app stands to the Korvel pattern, part by part, and the way to have it adapted. */
export function PatternPanel({ project, report, canWait = false }: Props) {
  const { ask, running } = useAskAssistant(project);
  return (
    <div className={styles.panel}>
      <ul className={styles.parts}>
        {report.parts.map(({ id, ok, says }) => (
          <li key={id} className={styles.part} data-ok={ok}>
            <Icon name={ok ? "check" : "close"} size={14} className={styles.mark} />
            <span>
              {says}
              <Unseen>
                {" "}
                {ok ? t("screens-more.pattern.done") : t("screens-more.pattern.notYet")}
              </Unseen>
            </span>
          </li>
        ))}
      </ul>
      {report.data === "no-data" && <p>{t("screens-more.pattern.noData")}</p>}
      {!report.follows && (
        <div className={styles.adapt}>
          <AskButton
            size="small"
            variant={canWait ? "secondary" : "primary"}
            ask={() => ask(adaptRequest(report))}
            failed={(error) => t("screens-more.pattern.cannotReach", { error })}
          >
            {running
              ? t("screens-more.pattern.adaptRunning")
              : t("screens-more.pattern.adaptStart")}
          </AskButton>
        </div>
      )}
    </div>
  );
}
